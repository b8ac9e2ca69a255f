-- What the ships of the enemy have aboard is the player's when he sinks them. The server has promised it with the battle.
Wrecks = { beaten = {} }

-- All battles have this event.
BattleEventWrecks = Class("BattleEventWrecks", BattleEventLua)

function BattleEventWrecks:OnBattleStart() Wrecks.beaten = {} end

-- Whoever gets away is not beaten.
function BattleEventWrecks:OnUnitLeave(ship)
    if ship.isDie and ship.playerId ~= 0 and ship.isAssemblyUnit then Wrecks.beaten[ship.unitName] = true end
end

-- Gives what lies in the wrecks, of all chests the finest, and writes it into the request.
function Wrecks.Take(offer, beaten, body)
    local found, ships, list = RewardList.New(), {}, offer:get("wrecks")
    local function take(record)
        local reward = record and RewardFactory.CreateFromJson(record)
        if not reward then return false end
        reward:AS_ApplyAdd(body)
        found:Add(reward)
        return true
    end
    local hasChest = false
    for i = 0, list and list.count - 1 or -1 do
        local wreck = list:get(i)
        local ship = wreck:get("ship").asString
        if beaten[ship] then
            ships[#ships + 1] = ship
            hasChest = hasChest or take(wreck:get("chest"))
            take(wreck:get("blueprints"))
        end
    end
    if #ships > 0 then body:Set("wrecks", table.concat(ships, ",")) end
    return found
end
