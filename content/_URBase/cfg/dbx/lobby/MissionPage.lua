-- Before a battle: who waits, what it brings, and who goes. Template: GUI/Page/Mission.
require "lobby/Page"

MissionPage = Class("MissionPage", Page)

function MissionPage:Begin()
    local view = self.view
    view:OnTap("Fleet", function()
        -- The lesson about the order of ships is given on the page of the fleet, not in the window over this one.
        if not ZTWorldData.userState:HasTutorial("FleetOrder") then return GoTo("Fleet", "Main", 1) end
        MessageBoxFleetUseEditor.ShowWindowInPage("Main", 1, self.panel:GetLobbyWorldObject("FleetInUse"), true)
    end)
    view:OnTap("Short", function() BasePage.GoToShop() end)
    view:OnTap("Start", function() self:Fight() end)
    view:OnTap("Supplies", function() GoTo("Stores") end)
end

function MissionPage:Open(label, id)
    self.point = id and Missions.Find(math.tointeger(id)) or Missions.Next()
    Turns.Take("Scene", function()
        if not Missions.IsWon(self.point) then Scene.Play(ZTDialogCondition.MissionPrepare, self.mission.id) end
    end)
    local id = Missions.Of(self.point).id
    self:Choose(Session.levels[id] or math.max(0, Missions.Hardest(id)))
end

-- The way back leads to the star map, also for whoever came straight from the battle to try again.
function MissionPage:RestoreSubWindow()
    self.panel:ShowGoBackButton(function()
        local pages = LobbyPageManager.instance
        if LobbyPageManager.GetCallHistoryCount() > 1 then return pages:GoBack() end
        pages:Show("StarMap", "", self.point.id, 0, false, 1)
    end)
end

function MissionPage:Choose(difficulty)
    self.mission = Missions.Of(self.point):At(difficulty)
    Victories.chosen = self.mission     -- no advice takes away the drill that it asks for
    local id = self.mission.id
    Session.levels[id] = difficulty
    local rewards = RewardFactory.CreateByArray(ConfigDifficulty.GetRewards(Missions.Win(self.point).rewards, difficulty, false)):Join()
    rewards:DropHeld()
    if Victories.CountsForRecord(ZTWorldData.states, self.mission.id) then rewards:Add(RewardPassPoint.New(self.mission.id)) end

    -- Four have room side by side. A fifth one takes some of the room of the goal, and more of them are smaller.
    local cells, count = self.view:At("Reward/Cells"), #TableOf(rewards)
    local size, width = count > 4 and 4.5 / count or 1, count > 4 and 240 or 310
    cells.rect.sizeDelta = Vector2(160 * math.max(4, count) - 16, 192)
    cells.transform.localScale = Vector3(size, size, 1)
    self.view:At("Reward/Goal").rect.sizeDelta = Vector2(width, 46)
    self.view:At("Reward/GoalText").rect.sizeDelta = Vector2(width, 130)
    cells:GetComponent("RewardGridListPanel"):Show(rewards)
end

function MissionPage:Update()
    Page.Update(self)
    local minute = VaelNetworkTime.timeTS // 60000
    if minute == self.minute then return end
    self.minute = minute
    self:ShowSupplies()
end

function MissionPage:Refresh()
    local view, mission = self.view, self.mission
    view:Text("Head/Text", Missions.Name(self.point))

    -- At higher difficulties the level is that of a fleet which has a fair fight. Enemies may have more.
    local best, words = BestTimes.Get(mission.key), mission.difficulty > 0 and "ForLevel" or "Level"
    view:Text("Head/Note", best > 0 and VaelLocalization.FormatUI("Lobby", words .. "AndBest", mission.unitLevel, Settlement.Time(best))
        or VaelLocalization.FormatUI("Lobby", words, mission.unitLevel))
    view:Text("Reward/Goal", mission.quest.time > 0 and VaelLocalization.FormatUI("Lobby", "Goal", Missions.Limit(mission))
        or VaelLocalization.GetUI("Lobby", "GoalAtAnyTime"))
    view:Text("Reward/GoalText", Missions.Goal(mission))
    self:ShowLevels()

    -- Four stand side by side. More of them stand closer, and are smaller; so they are above the levels that can be chosen.
    local hasLevels = Victories.HighestOpen(ZTWorldData.states, mission.id) > 0
    local kinds, stage = table.move(Missions.Enemies(mission), 1, 5, 1, {}), Fleets.Stage(self, hasLevels and "FarEnemies" or "Enemies").transform
    local size = math.min(hasLevels and 0.9 or 1, 4 / #kinds)
    stage.localScale = Vector3(size, size, 1)
    stage.localPosition = Vector3((4 - #kinds) * 129 * size, hasLevels and 422 or 384, 0)
    view:List("Enemies", kinds, function(plate, kind)
        plate:Get("", GenericUnitGridButton):Show(kind.unit)
        plate:Show("Group", kind.group ~= nil)
        MissionPage.ShowChest(plate, kind.name, mission)
        if kind.group then return MissionPage.ShowGroup(plate, kind) end
        plate:Text("Level", VaelLocalization.FormatUI("Lobby", kind.count == 1 and "OneShip" or "ManyShips", kind.count))
        plate:OnTap("", function() end)     -- it may have been the plate of a group
    end)
    Fleets.Show(self, "Ships")
    self:ShowSupplies()

    -- A ship that is weaker than the star map recommends stands out.
    local needed = mission.difficulty == 0 and self.point.recommend or mission.unitLevel
    for place, id in ipairs(Fleets.Get()) do
        local ship = id > 0 and ZTWorldData.player.sourceList:GetCustomUnitSource(id)
        local level, isWeak = "Ships/Place" .. place .. "/Ship/Level", ship and ship.levelBase < needed
        view:TextColor(level, isWeak and Colors.paleRed or Colors.quiet)
        if isWeak then view:Text(level, VaelLocalization.FormatUI("Lobby", "KindAndLevel", ship.unitNameText, ship.levelBase .. "/" .. needed)) end
    end

    local price = Fuel.Price()
    local isShort = ZTWorldData.playerInfo.fuel < price
    view:Show("Start", not isShort)
    view:Text("Start/Cost", tostring(price))
    view:Show("Short", isShort)
    view:Text("Short/Text", VaelLocalization.FormatUI("Lobby", "FuelIn", Fuel.Time(Fuel.Minutes(price))))
end

-- Each difficulty has its level, and a gift for the first victory. There is a choice when all missions are won.
function MissionPage:ShowLevels()
    local view, mission, levels = self.view, self.mission, {}
    local won, open = Missions.Hardest(mission.id), Victories.HighestOpen(ZTWorldData.states, mission.id)
    view:Show("Levels", open > 0)
    if open == 0 then return end
    for difficulty = 0, ConfigDifficulty.GetCount() do levels[difficulty + 1] = Missions.Of(self.point):At(difficulty).unitLevel end
    view:List("Levels", levels, function(tab, level, number)
        local difficulty = number - 1
        tab:Text("Text", VaelLocalization.FormatUI("Lobby", "ShortLevel", level))
        tab:TextColor("Text", difficulty <= open and Colors.white or Colors.quiet)
        tab:Show("On", difficulty == mission.difficulty)
        tab:Show("Won", difficulty <= won)
        tab:Show("Lock", difficulty > open)
        local gifts = difficulty > won and difficulty <= open and TableOf(RewardFactory.CreateByArray(ConfigDifficulty.GetFirst(difficulty))) or {}
        tab:Show("Gift", #gifts > 0)
        tab:OnTap("", function()
            local text
            if difficulty > open then
                text = VaelLocalization.FormatUI("Lobby", "WinLevelFirst", levels[open + 1])
            elseif difficulty ~= mission.difficulty then
                self:Choose(difficulty)
                return self:Refresh()
            elseif difficulty > 0 then
                text = VaelLocalization.GetUI("Lobby", "LevelNote")
                for _, gift in ipairs(gifts) do
                    text = VaelLocalization.FormatUI("Lobby", "FirstVictory", gift.nameWithAmount) .. "\n" .. text
                end
            end
            if text then VaelPopupTextWindow.ShowBeside(text, tab.object.rect) end
        end)
    end)
end

-- What lies in the hold of such a ship.
function MissionPage.ShowChest(plate, ship, mission)
    local hasChest, chest = false, nil
    if ship then hasChest, chest = PrefabUnitDefine.GetChestType(ship) end
    plate:Show("Chest", hasChest)
    if not hasChest then return end
    local reward = RewardFactory.CreateFromAmountChange(AmountChange.Create(AmountClazz.PlayerItem, chest, 1))
    plate:Color("Chest/Icon", reward.qualityIconColor)
    plate:OnTap("Chest", function()
        local text = VaelLocalization.FormatUI("Lobby", "ChestAboard", reward.nameText)
        if mission.difficulty > 0 and ConfigChestList.Get(chest).goodLuckChest ~= "" then
            text = text .. " " .. VaelLocalization.FormatUI("Lobby", "FinerChest", ConfigCLevel.Get_MissionCLevel(mission.id, mission.difficulty))
        end
        VaelPopupTextWindow.ShowBeside(text, plate:At("Chest").rect)
    end)
end

-- Towers or mines, a "Row", "Bastion" or "Belt": how many, and what each kind of them does. A bastion is known by what stands in its middle.
function MissionPage.ShowGroup(plate, kind)
    local first, names, words, known = kind.units[kind.group == "Bastion" and (#kind.units + 1) // 2 or 1].unitName, {}, {}, {}
    for _, unit in ipairs(kind.units) do
        if not known[unit.unitName] then
            names[#names + 1], words[#words + 1] = SimpleUnitDefine.GetNameText(unit.unitName), SimpleUnitDefine.GetDescText(unit.unitName)
        end
        known[unit.unitName] = true
    end
    plate:Text("Text", kind.group == "Belt" and table.concat(names, " · ") or SimpleUnitDefine.GetNameText(first))
    plate:Text("Level", VaelLocalization.FormatUI("Lobby", kind.group, kind.count))
    plate:Picture("Group", View.FindPicture("GUI/UnitIcon/Enemy", first) or View.FindPicture("GUI/UnitIcon", first))
    plate:OnTap("", function()
        VaelPopupTextWindow.ShowMsg(table.concat(words, "\n"), VaelPopupWindowHelper.GetPopupScreenPoint(plate.object.rect, Vector2(0, 1), 0))
    end)
end

-- What helps the fleet for a while, below its ships, and the way to the stores. Until those are open the ships stand lower.
function MissionPage:ShowSupplies()
    local view, gains, shortest = self.view, {}, nil
    for _, formula in ipairs(Forge.List("Stores")) do
        local left = Stores.SecondsLeft(formula)
        if left then
            gains[#gains + 1] = { Stores.Icon(formula), Stores.Name(formula) }
            if left < math.huge then shortest = math.min(left, shortest or left) end
        elseif Stores.IsRest(formula) and Stores.Morale() >= Stores.LeastMorale() then
            gains[#gains + 1] = { Stores.Icon(formula), VaelLocalization.FormatUI("Stores", "Morale", Stores.Morale()) }
        end
    end
    local isSupplied = #gains > 0
    if not isSupplied and Forge.IsOpen("Stores") then gains[1] = { "HotMeals", VaelLocalization.GetUI("Stores", "Offer") } end
    view:Show("Supplies", #gains > 0)
    view:Color("Supplies", isSupplied and Colors.green or Colors.grey)
    view:At("Ships").rect.anchoredPosition = Vector2(0, #gains > 0 and 248 or 160)
    self.panel.goWorldObject.transform:Find("Fleet").localPosition = Vector3(0, #gains > 0 and 40 or 0, 0)
    view:List("Supplies/Gains", gains, function(row, gain)
        row:Picture("Icon", "GUI/ForgeIcon", gain[1])
        row:Text("Text", gain[2])
    end)
    view:Show("Supplies/Clock", shortest ~= nil)
    view:Text("Supplies/Time", shortest and MissionPage.Time(math.ceil(shortest / 60)) or "")
end

-- The row has room for one number.
function MissionPage.Time(minutes)
    return minutes < 60 and Fuel.Time(minutes) or VaelLocalization.FormatUI("Lobby", "HoursLeft", (minutes + 30) // 60)
end

function MissionPage:Fight()
    local ships, canMine, miner = {}, false, nil
    for _, id in ipairs(Fleets.Get()) do
        if id > 0 then
            ships[#ships + 1] = id
            local unit = ZTWorldData.player.sourceList:GetCustomUnitSource(id).unit
            canMine = canMine or unit.hasMineWeapon
            if not miner or unit.heavyWeapons.Count > miner.heavyWeapons.Count then miner = unit end
        end
    end
    if #ships == 0 then return GoTo("Fleet", "Main", 1) end

    -- Lost before it has begun, and the fuel with it.
    if self.mission.wantsOre and not canMine then
        return Page.Ask(VaelLocalization.FormatUI("Lobby", "AskNoMiner", miner.nickName), function()
            -- The lesson about the drill begins with the guns itself.
            GoTo("UnitEditor", Lessons.PageOf("Drill") and "" or "Weapon", miner.customUnitId)
        end, "Refit")
    end
    Battle.Begin(self.mission, ships)
end
