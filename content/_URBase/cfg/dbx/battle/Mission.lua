-- Turns a mission into what its battle brings.
Mission = {
    distance = 100,                 -- between the two fleets
    places = { 0, -16, 16, -8, 8 },  -- the first ship of a fleet stands in the middle, the fourth and the fifth behind the others
    behind = 24,
}

function Mission.Create(mission)
    local quest, fleet = mission.quest, mission.fleetCreator
    if quest.quest ~= "" then BattleFramework.CreateBattleResultCondition(quest.quest, quest.questParam) end
    if quest.loseQuest ~= "" then BattleFramework.CreateBattleResultCondition(quest.loseQuest, quest.loseQuestParam) end

    BattleFramework.CreateBattleEvent("Frigates", "", "", "")
    BattleFramework.CreateBattleEvent("Wrecks", "", "", "")
    BattleFramework.CreateBattleEvent("Deeds", "", "", "")

    local place = 0
    for _, ship in pairs(fleet and fleet.units or {}) do
        place = place + 1
        if ship then
            local param = ("%s,x=%d,y=%d,angle=180,lazy=false"):format(ship.name, Mission.X(place), Mission.distance + (place > 3 and Mission.behind or 0))
            if ship.level > 0 then param = param .. ",level=" .. ship.level end
            if ship.star >= 0 then param = param .. ",star=" .. ship.star end
            BattleFramework.CreateBattleEvent("PrefabUnit", param, "", "")
        end
    end
    for _, event in pairs(mission.extraEvents) do
        BattleFramework.CreateBattleEvent(event.clazz, event.param, event.id, event.pre)
    end
end

function Mission.X(place) return Mission.places[place] end

-- Where a ship of the player begins. Enemies go for the nearest one: a little ahead of its wings, the ship in the middle, which the player commands
-- first, has its share of them. Farther ahead it would draw them all.
function Mission.Start(place)
    return Vector3.New(Mission.X(place), place > 3 and -Mission.behind - 12 or place > 1 and 0 or 4, 0)
end
