-- Where the player comes home to. Template: GUI/Page/Base.
require "lobby/Page"

BasePage = Class("BasePage", Page)

function BasePage:Begin()
    local view = self.view
    self.marks, self.counts, self.kinds = {}, {}, {}
    for _, page in ipairs { "Ships", "Parts", "Craft", "Technology", "Shop" } do
        view:OnTap("Ways/" .. page, function() GoTo(page) end)
    end
    view:OnTap("Ways/Fleet", function() GoTo("Fleet", "Main", 1) end)
    view:OnTap("Ways/TechnologyClosed", function() self:Explain("TechnologyClosed", "TechnologyNote") end)
    view:OnTap("Ways/ShopClosed", function() self:Explain("ShopClosed", "ShopNote") end)
    view:OnTap("Mail", function() GoTo("Mail") end)
    view:OnTap("Quests", function() GoTo("Quests") end)
    view:OnTap("Settings", function() VaelModalDialogManager.ShowWindow("MessageBoxOption") end)
    view:OnTap("StarMap", function() GoTo("StarMap") end)
    view:OnTap("Income", function()
        if Income.Waiting() == 0 then
            local lowest = Quests.AreOpen() and "Quests" or "Income"    -- what hides a button takes its next press
            VaelPopupTextWindow.ShowBeside(Income.Note(), view:At(lowest).rect)
        elseif Income.Collect() then
            LobbyScreenController.frame:FlyCoins(view:At("Income/Icon").transform)
        end
    end)
end

-- The new parts and captains that were there when the player last went to look at them: what he has seen is no news, whether he touched it or not.
-- They are remembered on this computer, for each player.
local function notes() return DataFields.Load("SeenParts-" .. DataUser.instance.id) end

local function remember(seen)
    local fields = notes()
    fields:Set("ids", seen)
    fields:Save()
end

-- Captains are on a page of their own; nil is for both.
local function isOn(part, captains) return captains == nil or (part.sub == PartSub.ModuleHero) == captains end

function BasePage.SeeParts(captains)
    local before, seen = notes():GetStr("ids", " "), " "
    for id, part in pairs(ZTWorldData.parts.all) do
        if part.isNew and (isOn(part, captains) or before:find(" " .. id .. " ", 1, true)) then seen = seen .. id .. " " end
    end
    remember(seen)
end

-- Forgets parts that are gone, too: others get their numbers.
function BasePage.CountNewParts(captains)
    local before, seen, count = notes():GetStr("ids", " "), " ", 0
    for id, part in pairs(ZTWorldData.parts.all) do
        if part.isNew and before:find(" " .. id .. " ", 1, true) then
            seen = seen .. id .. " "
        elseif part.isNew and isOn(part, captains) then
            count = count + 1
        end
    end
    if seen ~= before then remember(seen) end
    return count
end

function BasePage:Open() self.income, self.second = nil, nil end

function BasePage:Update()
    Page.Update(self)

    -- These change by themselves, with time or by the server.
    local second = math.floor(EngineBridge.EngineTime.unscaledTime)
    if second == self.second then return end
    self.second = second
    local letters = #TableOf(ZTWorldData.mails.list, function(mail) return not mail.open or mail.attachments.Count > 0 and not mail.claim end)
    if letters > (self.letters or letters) then ZTAudioPlayer.PlayOneShot("Mail") end
    self.letters = letters
    self:ShowCount("Mail", letters, ToDoTipsType.Message)
    local income = Income.Waiting()
    if income ~= self.income then
        self.income = income
        self.view:Text("Income/Text", income > 0 and VaelLocalization.FormatUI("Lobby", "Collect", Amount(income))
            or VaelLocalization.GetUI("Lobby", "NoIncome"))
    end
end

-- Once he has won a little, his crew wants to know whom it follows. Nobody is asked twice, nor advised as well before the next battle.
BasePage.nameMission = 2
function BasePage.AskName()
    if LobbyPageManager.CurPage.name ~= "Base" then return false end
    local question = "CommanderName"
    if Missions.Passed() < BasePage.nameMission or ZTWorldData.user.nickNameFirstModified
        or ZTWorldData.userState.dialog:Contains(question) or not GameClient.isLoginOK then return end
    ZTMsgBoxUserNickNameModify.ShowWindow(0)     -- not by his own wish, which would be 1
    DataAPI.UserState_DialogAdd(question)
    Turns.Take("Advice", nil)
end

function BasePage:Refresh()
    local view = self.view
    Fleets.Show(self, "Ships")
    view:Show("Ways/Technology", BasePage.HasTechnology())
    view:Show("Ways/TechnologyClosed", not BasePage.HasTechnology())
    view:Text("Ways/TechnologyClosed/Condition", VaelLocalization.FormatUI("Lobby", "Level", BasePage.TechnologyLevel()))
    view:Show("Ways/Shop", BasePage.HasShop())
    view:Show("Ways/ShopClosed", not BasePage.HasShop())
    view:Text("Ways/ShopClosed/Condition", VaelLocalization.FormatUI("Lobby", "AfterMission", ConfigMisc._.ShopOpenMissionCondition))
    view:Text("StarMap/Next", Missions.AreAllWon() and VaelLocalization.GetUI("Lobby", "AllWon")
        or VaelLocalization.FormatUI("Lobby", "Next", Missions.Name(Missions.Next())))
    self:ShowCount("StarMap", Missions.Waiting(), ToDoTipsType.Normal)
    self:ShowCount("Ways/Fleet", ZTMsgBoxFleetSuggest.HasAdvice() and 1 or 0, ToDoTipsType.Normal)
    self:ShowCount("Ways/Ships", Fleets.CanImprove() and 1 or 0, ToDoTipsType.Normal)
    local parts = ZTWorldData.parts
    local isFull = parts.count >= ZTWorldData.totalPartCapacity or parts.heroCount >= ZTWorldData.totalHeroCapacity
    self:ShowCount("Ways/Parts", BasePage.CountNewParts(), isFull and ToDoTipsType.Warn or ToDoTipsType.New)
    self:ShowCount("Ways/Craft", #TableOf(ZTWorldData.units.allUnitArray, function(unit) return unit.isReadyForUnlock end), ToDoTipsType.New)
    self:ShowCount("Ways/Technology", BasePage.StepsWaiting(), ToDoTipsType.Normal)
    self:ShowCount("Ways/Shop", BasePage.ChestsWaiting(), ToDoTipsType.Shop)
    view:Show("Quests", Quests.AreOpen())
    self:ShowCount("Quests", Quests.Waiting(), ToDoTipsType.Normal)
end

-- These pages open as the player grows.
function BasePage.HasShop() return Missions.Passed() >= ConfigMisc._.ShopOpenMissionCondition end
function BasePage.GoToShop()
    if BasePage.HasShop() then return GoTo("Shop") end
    VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatUI("Lobby", "ShopNote", ConfigMisc._.ShopOpenMissionCondition))
end
function BasePage.TechnologyLevel() return math.floor(ConfigMisc._.TechOpenLevelCondition.value) end
function BasePage.HasTechnology() return ZTWorldData.playerBase.level >= BasePage.TechnologyLevel() end

-- No more than there are steps left to learn: beyond these, points are worth nothing.
function BasePage.StepsWaiting()
    local known, steps = ZTWorldData.talentTech, 0
    Each(ZTTalentTechDefine.inst.techs, function(tech) steps = steps + math.max(0, tech.maxLevel - known:GetTech(tech.type)) end)
    return math.min(known.techPointLeft, steps)
end

function BasePage.ChestsWaiting()
    local chests = 0
    for _, item in pairs(InfoPlayerItem.itemDict) do
        if item.category == "Chest" then chests = chests + ZTWorldData.items:GetAmount(item.name) end
    end
    return chests
end

-- What waits there, as a mark in its corner.
function BasePage:ShowCount(way, count, kind)
    local mark = self.marks[way]
    if not mark then
        mark = ZTUIUtils.CreateToDoTipsPoint(self.view:At(way).rect)
        self.marks[way] = mark
        mark:Show(function()
            local isSeen = self.counts[way] > 0 or self.kinds[way] == ToDoTipsType.Warn
            return isSeen and self.kinds[way] or ToDoTipsType.None
        end)
    end
    self.counts[way], self.kinds[way] = count, kind
    mark:ShowCount(math.floor(count))
end

function BasePage:Explain(way, note)
    local place = VaelPopupWindowHelper.GetPopupScreenPoint(self.view:At("Ways/" .. way).rect, Vector2(0, 1), 0)
    VaelPopupTextWindow.ShowMsg(VaelLocalization.FormatUI("Lobby", note, ConfigMisc._.ShopOpenMissionCondition), place)
end

-- The first page has no way back.
function BasePage:RestoreSubWindow() end
