-- Before a battle: who waits, what it brings, and who goes. Template: GUI/Page/Mission.
require "lobby/Page"

MissionPage = Class("MissionPage", Page)

function MissionPage:Begin()
    local view = self.view
    view:OnTap("Fleet", function() GoTo("Fleet", "Main", 1) end)
    view:OnTap("Short", function() GoTo("Shop") end)
    view:OnTap("Start", function() self:Fight() end)
end

function MissionPage:Open(label, id)
    self.point = id and Missions.Find(math.tointeger(id)) or Missions.Next()
    self.mission = Missions.Of(self.point)
    self.view:Get("Reward/Cells", "RewardGridListPanel"):Show(RewardFactory.CreateByArray(self.point.events[0]:GetResult("Win").rewards))
end

function MissionPage:Refresh()
    local view, mission = self.view, self.mission
    view:Text("Head/Text", Missions.Name(self.point))
    view:Text("Head/Note", VaelLocalization.FormatUI("Lobby", "Level", mission.unitLevel))
    view:Text("Reward/GoalText", Missions.Goal(mission))

    local kinds, stage = table.move(Missions.Enemies(mission), 1, 4, 1, {}), Fleets.Stage(self, "Enemies")
    stage.transform.localPosition = Vector3((4 - #kinds) * 129, 0, 0)
    view:List("Enemies", kinds, function(plate, kind)
        plate:Get("", GenericUnitGridButton):Show(kind.unit)
        plate:Text("Level", VaelLocalization.FormatUI("Lobby", kind.count == 1 and "OneShip" or "ManyShips", kind.count))
    end)
    Fleets.Show(self, "Ships")

    local price = Fuel.Price()
    local isShort = ZTWorldData.playerInfo.fuel < price
    view:Show("Start", not isShort)
    view:Text("Start/Cost", tostring(price))
    view:Show("Short", isShort)
    view:Text("Short/Text", VaelLocalization.FormatUI("Lobby", "FuelIn", Fuel.Time(Fuel.Minutes(price))))
end

function MissionPage:Fight()
    local ships, canMine = {}, false
    for _, id in ipairs(Fleets.Get()) do
        if id > 0 then
            ships[#ships + 1] = id
            canMine = canMine or ZTWorldData.player.sourceList:GetCustomUnitSource(id).unit.hasMineWeapon
        end
    end
    if #ships == 0 then return GoTo("Fleet", "Main", 1) end

    local function go() Battle.Begin(self.mission, ships) end
    -- Lost before it has begun, and the fuel with it.
    if self.mission.quest.loseQuest == "MineDefeat" and not canMine then return Page.Ask(VaelLocalization.GetUI("Lobby", "AskNoMiner"), go) end
    go()
end
