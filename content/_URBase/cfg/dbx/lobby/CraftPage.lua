-- The types of craft: blueprints unlock them, money raises them, pilots fly them. Template: GUI/Page/Craft.
require "lobby/Page"
require "lobby/PilotSeats"
require "windows/Answers"

CraftPage = Class("CraftPage", Page)

local gold, cyan = VaelColor.HexStrToColor("a87020ff"), VaelColor.HexStrToColor("2f7ca8ff")

function CraftPage:Begin()
    self.view:OnTap("Pilots/Actions/LevelUp", function() self:LevelUp(1) end)
    self.view:OnTap("Pilots/Actions/LevelUp10", function() self:LevelUp(self.batch) end)
end

-- The name of a type may come with the call.
function CraftPage:Open(label)
    self.chosen = label ~= "" and label or self.chosen
end

function CraftPage:Refresh()
    local units = SortBy(TableOf(ZTWorldData.units.allUnitArray), function(unit) return unit.research.sort end)
    local chosen = units[1]
    for _, unit in ipairs(units) do
        if unit.name == self.chosen then chosen = unit end
    end
    self.chosen = chosen.name
    self.view:List("List/Types", units, function(tab, unit) self:ShowTab(tab, unit) end)
    self:ShowUnit(chosen)
end

function CraftPage:ShowTab(tab, unit)
    local research = unit.research
    tab.object.name = unit.name
    tab:Text("Text", SimpleUnitDefine.GetNameText(unit.name))
    tab:Picture("Icon", "GUI/UnitIcon", unit.name)
    tab:Color("Icon", Color(1, 1, 1, unit.isUnlock and 1 or 0.5))
    tab:Show("On", unit.name == self.chosen)
    tab:Show("Level", unit.isUnlock)
    tab:Text("Level", VaelLocalization.FormatUI("Craft", "Level", unit.level))
    tab:Show("Blueprints", not unit.isUnlock)
    tab:Show("Ready", unit.isReadyForUnlock)
    CraftPage.ShowBlueprints(tab, "Blueprints/Bar", unit, research)
    tab:OnTap("", function()
        self.chosen = unit.name
        self:Refresh()
    end)
end

function CraftPage.ShowBlueprints(view, path, unit, research)
    view:Fill(path, math.min(1, unit.blueprint / research.unlockCount))
    view:Color(path, unit.isReadyForUnlock and gold or cyan)
    view:Text(path .. "/Text", unit.blueprint .. " / " .. research.unlockCount)
end

function CraftPage:ShowUnit(unit)
    local view, research = self.view, unit.research
    view:Picture("Stage/Icon", "GUI/UnitIcon", unit.name)
    view:Show("Stage/Plan", not unit.isUnlock)
    view:Text("Stage/Name", SimpleUnitDefine.GetNameText(unit.name))
    view:Text("Stage/Kind", VaelLocalization.GetCore("DefenceType", tostring(SimpleUnitDefine.GetDefenceType(unit.name)))
        .. "\n" .. CraftPage.PlaceOf(unit))
    view:Show("Stage/ScoreLabel", unit.isUnlock)
    view:Text("Stage/Score", unit.isUnlock and Amount(unit:GetScore()) or "")
    view:Text("About", InfoGenericUnitResearch.GetInfoDesc(unit.name))
    view:Show("Values", true, function() self:ShowValues(unit) end)
    view:Show("Pilots", unit.isUnlock)
    view:Show("Plans", not unit.isUnlock)
    if unit.isUnlock then return self:ShowUnlocked(unit) end

    CraftPage.ShowBlueprints(view, "Plans/Blueprints/Bar", unit, research)
    view:Text("Plans/Blueprints/Note", VaelLocalization.GetUI("Craft", unit.isReadyForUnlock and "Complete" or "Incomplete"))
    view:OnTapUnless("Plans/Unlock", not unit.isReadyForUnlock and VaelLocalization.GetUI("Craft", "NoPlans") or nil, function() self:Unlock() end)
    CraftPage.ShowCost(view, "Plans/Unlock/Cost", research.cost)
    if not unit.isReadyForUnlock then view:TextColor("Plans/Unlock/Cost", Colors.quiet) end     -- the plate is dark then
end

local function launches(part, craft)
    for _, name in pairs(PartDefine.GetAllCreateUnitName(part.name) or {}) do
        if name == craft then return true end
    end
end

-- Where the player has one. Craft come as parts, and fly from the ship that carries them.
function CraftPage.PlaceOf(unit)
    local place = "Missing"
    for _, part in pairs(ZTWorldData.parts.all) do
        if launches(part, unit.name) then
            local ship = ZTWorldData.player.sourceList:GetCustomUnitSource(part.installOn)
            if ship then
                return VaelLocalization.FormatUI("Craft", "Aboard", ship.unitAgentNameText)
            end
            place = "Stored"
        end
    end
    return VaelLocalization.GetUI("Craft", place)
end

-- One is built to be asked. Before it is unlocked it says what it will be.
function CraftPage:ShowValues(unit)
    Sides.CountBonuses()
    local craft = UnitManager.CreateSimpleUnitNoReg(ZTWorldData.player, unit.name, math.max(1, unit.level), unit.star)
    self.view:At("Values"):Broadcast("Show", craft)
    craft.sceneObject:Destroy()
end

function CraftPage.ShowCost(view, path, money)
    view:Text(path, Amount(money))
    view:TextColor(path, money <= ZTWorldData.account.money and Colors.dark or Colors.darkRed)
end

function CraftPage:ShowUnlocked(unit)
    local view, left = self.view, CraftPage.LevelsLeft(unit)
    PilotSeats.Show(view, "Pilots/Seats", unit)
    CraftPage.ShowCost(view, "Pilots/Actions/LevelUp/Cost", CraftPage.Cost(unit, 1))
    view:Show("Pilots/Actions/LevelUp", left > 0)
    local isFull = unit.level >= ConfigCommon._.GenericUnitMaxLevel
    view:Text("Pilots/Rest", left > 0 and "" or isFull and VaelLocalization.GetUI("Craft", "Full")
        or VaelLocalization.FormatUI("Craft", "Waits", unit.level + 1))

    -- As many as the money reaches for. If that is not even two, the button tells what all of them would cost.
    self.batch = math.min(10, left)
    while self.batch > 1 and CraftPage.Cost(unit, self.batch) > ZTWorldData.account.money do self.batch = self.batch - 1 end
    if self.batch < 2 then self.batch = math.min(10, left) end
    view:Show("Pilots/Actions/LevelUp10", self.batch > 1)
    view:Text("Pilots/Actions/LevelUp10/Text", VaelLocalization.FormatUI("Craft", "Levels", self.batch))
    local price = AmountChange.Create(AmountClazz.Account, "Money", CraftPage.Cost(unit, self.batch))
    view:Text("Pilots/Actions/LevelUp10/Tips", price:ToString(VaelAmount.Format.ThousandSeparated))
end

-- No type of craft is of a higher level than its commander.
function CraftPage.LevelsLeft(unit)
    return math.min(ZTWorldData.playerBase.level, ConfigCommon._.GenericUnitMaxLevel) - unit.level
end

function CraftPage.Cost(unit, levels)
    local money = 0
    for level = unit.level, unit.level + levels - 1 do
        money = money + ConfigPrice.GetUnitLevelUpMoneyCost(level, unit.research.levelCostFactor)
    end
    return money
end

function CraftPage:LevelUp(levels)
    local unit = ZTWorldData.units:Get(self.chosen)
    local cost = AccountChange.New(AccountType.Money, CraftPage.Cost(unit, levels))
    if not CraftPage.CanPay(cost.amount) then return end
    DataAPI.GenericUnits_LevelUp(unit.name, levels, cost)
    ZTAudioPlayer.PlayOneShot("LevelUp")
    self:Refresh()
    self.view:Swell("List/Types/" .. unit.name .. "/Level", 1.6)
end

function CraftPage:Unlock()
    local unit = ZTWorldData.units:Get(self.chosen)
    local research = unit.research
    if not CraftPage.CanPay(research.cost) then return end
    local request = DataAPI.GenericUnits_Unlock(unit.name, research.unlockCount, AccountChange.New(AccountType.Money, research.cost))
    ZTAudioPlayer.PlayOneShot("UIUnlock")
    self:Refresh()
    self.view:Swell("Stage/Icon", 1.3)
    if not request then return end

    -- The first ones come with it.
    StartCoroutine(function()
        local offer = Offer.Await(request)
        if not offer or not offer:get("offerId") then return end
        Answers.Take(offer)
        self:Refresh()
    end)
end

function CraftPage.CanPay(money)
    if money <= ZTWorldData.account.money then return true end
    VaelMsgScrollManager.ShowMsg(VaelLocalization.GetScene("Msg", "NoEnoughMoney"))
    return false
end
