-- Where parts of sets are built from blueprints, a set in each row. Template: GUI/Page/Build.
require "lobby/Page"
require "windows/Answers"
require "windows/Rewards"

BuildPage = Class("BuildPage", Page)

local function word(key, ...) return VaelLocalization.FormatUI("Build", key, ...) end

function BuildPage:Begin()
    self.parts = {}     -- what formulas build; each belongs to a set
    Each(Forge.List("Build"), function(formula)
        if not InfoPartSet.Get(formula.type) then error(formula.name .. " belongs to no set: " .. formula.type) end
        self.parts[formula] = RewardFactory.CreateByArray(formula.rewards)[0]
    end)
    self.view:OnTap("Chosen/Make", function() self:Make() end)
end

-- Begins with what can be built, or with what is nearest to it.
function BuildPage:Open()
    local most, sets = -math.huge, {}
    self.sets, self.chosen = {}, nil
    for _, formula in ipairs(TableOf(Forge.Shown("Build"), function(formula) return self.parts[formula] end)) do
        local set = sets[formula.type]
        if not set then
            set = { name = formula.type, formulas = {} }
            sets[formula.type] = set
            self.sets[#self.sets + 1] = set
        end
        set.formulas[#set.formulas + 1] = formula
        local share = BuildPage.Share(formula) - (Forge.IsOwned(formula) and 1 or 0)
        if share > most and Forge.CanMake(formula) then self.chosen, most = formula, share end
    end
end

-- Or what else it costs; nil for a part that is free.
function BuildPage.Blueprints(formula)
    local costs = TableOf(Forge.Costs(formula))
    return TableOf(costs, function(cost) return cost.clazz == RewardClazz.PlayerCollection end)[1] or costs[1]
end

function BuildPage.Share(formula)
    local cost = BuildPage.Blueprints(formula)
    return cost and math.min(1, cost.balance / cost.amount) or 1
end

-- Different parts of a set on the ship that has most of them.
function BuildPage:Fitted(set)
    local ships, counted, most = {}, {}, 0
    for _, formula in ipairs(set.formulas) do
        local name = self.parts[formula].name
        local known = counted[name] or {}
        counted[name] = known
        for _, part in pairs(ZTWorldData.parts.all) do
            local ship = part.installOn
            if part.name == name and part.quality == Forge.setQuality and part.isInstalled and not known[ship] then
                known[ship], ships[ship] = true, (ships[ship] or 0) + 1
                most = math.max(most, ships[ship])
            end
        end
    end
    return most
end

function BuildPage:Refresh()
    self.view:List("List/Sets", self.sets, function(row, set) self:ShowSet(row, set) end)
    self.view:Show("Chosen", self.chosen ~= nil, function() self:ShowChosen() end)
end

function BuildPage:ShowSet(row, set)
    local fitted, color = self:Fitted(set), self.parts[set.formulas[1]].qualityIconColor
    row.object.name = set.name
    row:Color("", color)
    row:Text("Words/Text", VaelLocalization.GetCore("PartSet", set.name))
    row:Text("Words/From", word(set.name))
    row:List("Words/Gains", TableOf(InfoPartSet.Get(set.name).charList), function(line, gain)
        line:Text("", word("Gain", gain.count, gain.text))
        line:TextColor("", fitted >= gain.count and color or Colors.quiet)
    end)
    row:List("Parts", set.formulas, function(cell, formula)
        local cost, isOwned, isOpen = BuildPage.Blueprints(formula), Forge.IsOwned(formula), Forge.CanMake(formula)
        cell.object.name = formula.name
        cell:Picture("Icon", self.parts[formula].image)
        cell:Color("Frame", (isOwned or isOpen and BuildPage.Share(formula) == 1) and color or Colors.grey)
        cell:Show("On", formula == self.chosen)
        cell:Show("Have", isOwned)
        cell:Show("Lock", not isOpen)
        cell:Fill("Blueprints", BuildPage.Share(formula))
        cell:Text("Blueprints/Text", cost and AmountOf(cost.balance, cost.amount) or "")
        cell:OnTap("", function()
            self.chosen = formula
            self:Refresh()
        end)
    end)
end

function BuildPage:ShowChosen()
    local view, formula = self.view, self.chosen
    local reward, costs = self.parts[formula], Forge.Costs(formula)
    local color = reward.qualityIconColor
    view:Color("Chosen", color)
    view:Color("Chosen/Light", Color(color.r, color.g, color.b, 0.5))
    view:Color("Chosen/Ring", Color(color.r, color.g, color.b, 0.6))
    view:Get("Chosen/Part", "RewardGridPanel"):Show(reward)
    view:Text("Chosen/Name", reward.nameText)
    view:TextColor("Chosen/Name", color)
    view:Text("Chosen/Kind", PartDefine.GetSubNameText(reward.name))
    view:Text("Chosen/Fits", self:Advice(formula))
    view:List("Chosen/Costs", TableOf(costs), function(cell, cost)
        cell:OnTap("Cell", function() VaelPopupTextWindow.ShowBeside(cost.longDesc, cell.object.rect) end)
        cell:Picture("Cell/Icon", cost.image)
        cell:Color("Cell/Frame", cost.qualityIconColor)
        cell:Text("Text", cost.isNeedPick and Amount(cost.amount) or AmountOf(cost.balance, cost.amount))
        cell:TextColor("Text", cost.isBalanceEnoughOrHasPickable and Colors.white or Colors.unpaid)
    end)
    local isOpen, isPaid, why = Forge.CanMake(formula), costs:CheckBalanceOrHasPickable()
    view:Show("Chosen/Make", isOpen and isPaid)
    view:Show("Chosen/Missing", not (isOpen and isPaid))
    view:Text("Chosen/Missing/Text", isOpen and why or Forge.Condition(formula))
    view:OnTap("Chosen/Missing", function()
        if isOpen then VaelPopupTextWindow.ShowBeside(word("Missing"), view:At("Chosen/Missing").rect) end
    end)
end

-- What this part would do beside the others of its set.
function BuildPage:Advice(formula)
    if Forge.IsOwned(formula) then return word("Again") end
    local count = 1
    for _, other in ipairs(Forge.List("Build")) do
        if other.type == formula.type and Forge.IsOwned(other) then count = count + 1 end
    end
    for _, gain in pairs(InfoPartSet.Get(formula.type).charList) do
        if gain.count == count then return word("Next", count, gain.text) end
    end
    return word("First")
end

function BuildPage:Make()
    local formula = self.chosen
    local isFull, why = RewardFactory.CreateByArray(formula.rewards):IsAnyOverMaxLimit()
    if isFull then return VaelMsgScrollManager.ShowMsg(why) end
    local costs = Forge.Costs(formula)
    local function make()
        local isReady = false
        ZTAudioPlayer.PlayOneShot("ForgeWork")
        self.view:Get("Chosen/Make", "ProgressButton"):Show(formula.createWaitTime, function() isReady = true end)
        Until(function() return isReady end)
        local rewards = Forge.Make(formula, costs)
        if not rewards then return end
        ZTAudioPlayer.PlayOneShot("ForgeDone")
        Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
    end
    Answers.Pick(costs, function() StartCoroutine(make) end)
end
