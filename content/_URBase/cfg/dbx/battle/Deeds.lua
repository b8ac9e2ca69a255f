-- What the player does in a battle, for the quests that ask for it. The server hears of it with the victory.
Deeds = { done = {}, lost = 0 }

-- All battles have this event.
BattleEventDeeds = Class("BattleEventDeeds", BattleEventLua)

function BattleEventDeeds:OnBattleStart() Deeds.done, Deeds.lost = {}, 0 end

function BattleEventDeeds:OnUnitLeave(unit)
    if not unit.isDie then return end
    if unit.playerId == 0 then
        Deeds.lost = Deeds.lost + (unit.isAssemblyUnit and 1 or 0)
    elseif not unit.isMine then
        local kind = unit.isAssemblyUnit and "Ship" or unit.isBuilding and "Tower" or "Craft"
        Deeds.done[kind] = (Deeds.done[kind] or 0) + 1
    end
end

-- As one text, "Ship=3 Card=12".
function Deeds.Text()
    local battle, words = BattleFramework.statistics, {}
    Deeds.done.Card, Deeds.done.Ore = battle.cardsPlayed, math.floor(battle.mineCollect)
    Deeds.done.Whole = Deeds.lost == 0 and 1 or 0
    for kind, times in pairs(Deeds.done) do
        if times > 0 then words[#words + 1] = ("%s=%d"):format(kind, times) end
    end
    table.sort(words)
    return table.concat(words, " ")
end
