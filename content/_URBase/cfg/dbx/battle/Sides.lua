-- What the sides of a battle are made of. The driver calls the functions of this table by name.
BattleFrameworkLua = {}

-- Its bonuses so far are those of permissions. What the player has learned, and the pilots of his craft, come on top.
function BattleFrameworkLua.SetPlayer(player)
    if not player then return end
    if player.talentTech then player.talentTech:SetGlobal(player.globalChars) end
    if player.units then player.units:SetGlobal(player.globalChars) end
end

Sides = {}

-- For ships that tell their values outside of a battle. Those of a running battle keep what they began with.
function Sides.CountBonuses()
    if GameState.isInBattle then return end
    ZTWorldData.player:CalcGlobal()
    BattleFrameworkLua.SetPlayer(ZTWorldData.player)
end

-- The same when one of them has changed: the ships that are shown have other values now.
function Sides.Recount()
    Sides.CountBonuses()
    if not GameState.isInBattle then ZTWorldData.player.sourceList:Recalc() end
end

-- The player against one enemy. What belongs to nobody, such as ore, has a side of its own.
function Sides.Set(enemyFaction)
    local enemy, others = PlayerData.New(), PlayerData.New()
    enemy:LoadDefaultComputer(1, enemyFaction)
    others:LoadDefaultComputer(4, 0)
    ZTWorldData.player:ClearPrefab()
    BattleFramework.SetPlayer(ZTWorldData.player, 0)
    BattleFramework.SetPlayer(enemy, 1)
    BattleFramework.SetPlayer(others, 4)
end
