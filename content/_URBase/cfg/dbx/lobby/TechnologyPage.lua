-- Technologies make all ships of a class better, a point for each step.
-- Template: GUI/Page/Technology.
require "lobby/Page"

TechnologyPage = Class("TechnologyPage", Page)

-- Of steps that are not taken.
local closed = VaelColor.HexStrToColor("3a465aff")

-- All else is in percent.
local points = { MiddleCrit1 = true }

function TechnologyPage:Begin()
    -- Those that have no place here are left out.
    self.list = ZTWorldData.talentTech
    self.table = TableOf(ZTTalentTechDefine.inst.techs, function(tech) return self:Has(tostring(tech.type)) end)

    -- What helps all classes comes first.
    self.chosen = TableOf(self.table, function(tech) return tostring(tech.classify) == "Common" end)[1] or self.table[1]
    for _, tech in ipairs(self.table) do
        local name = tostring(tech.type)
        self.view:Text("Tree/" .. name .. "/Text", VaelLocalization.GetCore("TalentTech", name))
        self.view:OnTap("Tree/" .. name, function()
            self.chosen = tech
            self:Refresh()
        end)
    end
end

function TechnologyPage:Has(node) return self.view.object.transform:Find("Tree/" .. node) ~= nil end

function TechnologyPage:Close()
    self.list:LazyPush()
    Sides.Recount()
end

function TechnologyPage:Refresh()
    self.view:Text("Head/Points/Value", tostring(self.list.techPointLeft))
    for _, tech in ipairs(self.table) do self:ShowNode(tech) end
    self.view:Show("Chosen", self.chosen ~= nil, function() self:ShowChosen(self.chosen) end)
end

function TechnologyPage:ShowNode(tech)
    local view, name, level, isOpen = self.view, tostring(tech.type), self.list:GetTech(tech.type), self.list:IsTechEnable(tech.type)
    local node = "Tree/" .. name
    local steps = {}
    for step = 1, tech.maxLevel do steps[step] = step <= level and Colors.gold or closed end
    view:List(node .. "/Steps", steps, function(mark, color, step)
        mark.object.name = tostring(step)
        mark:Color("", color)
    end)

    -- More than six would stand over the edge.
    local size = math.min(1, 6 / tech.maxLevel)
    view:At(node .. "/Steps").transform.localScale = Vector3(size, size, 1)
    view:Show(node .. "/Lock", not isOpen)
    view:Show(node .. "/On", tech == self.chosen)
    view:Color(node .. "/Frame", level >= tech.maxLevel and Colors.gold or isOpen and Colors.blue or Colors.grey)
    view:TextColor(node .. "/Text", isOpen and Colors.white or Colors.quiet)
    if self:Has("To" .. name) then view:Get("Tree/To" .. name, EngineBridge.CanvasGroup).alpha = isOpen and 1 or 0.25 end
    if tech.front == "ClassifyAll" then view:Text("Tree/AllNeeds", isOpen and "" or TechnologyPage.Needs(tech)) end
end

function TechnologyPage:ShowChosen(tech)
    local view, name, level = self.view, tostring(tech.type), self.list:GetTech(tech.type)
    view:Text("Chosen/Name", VaelLocalization.GetCore("TalentTech", name))
    view:Text("Chosen/Level", VaelLocalization.FormatUI("Technology", "Level", level, tech.maxLevel))

    local gains = {}
    for i = 1, 2 do
        local what = VaelLocalization.GetEmptyIfNull(VaelLocalization.UI, "Technology", name .. i)
        local function gain(at) return TechnologyPage.Gain(tech, i, at) end
        if what ~= "" then
            local words = VaelLocalization.FormatUI("Technology", "UpTo", what, gain(tech.maxLevel))
            gains[i] = { what = what, words = words, old = gain(level), new = gain(level + 1) }
        end
    end
    local isFull = level >= tech.maxLevel
    view:List("Chosen/Gains", gains, function(row, gain)
        row:Text("Text", isFull and gain.what or gain.words)
        row:Text("Old", isFull and "" or gain.old)
        row:Show("Arrow", not isFull)
        row:Text("Value", isFull and gain.old or gain.new)
    end)

    local isOpen, opens = self.list:IsTechEnable(tech.type), nil
    for _, other in ipairs(self.table) do
        if other.front == name and level < other.frontParam then opens = other end
    end
    view:Show("Chosen/Opens", not isOpen or opens ~= nil)
    if not isOpen then
        view:Text("Chosen/Opens/Text", TechnologyPage.Needs(tech))
    elseif opens then
        local opened = VaelLocalization.GetCore("TalentTech", tostring(opens.type))
        view:Text("Chosen/Opens/Text", VaelLocalization.FormatUI("Technology", "Opens", opens.frontParam, opened))
    end
    local function word(key) return VaelLocalization.GetUI("Technology", key) end
    view:Text("Chosen/Actions/Raise/Text", word(isFull and "Full" or "Raise"))
    local isToldAlready = isFull or not isOpen      -- on the button, or above it
    local why = isToldAlready and "" or self.list.techPointLeft == 0 and word("NoPoints") or nil
    view:OnTapUnless("Chosen/Actions/Raise", why, function() self:Raise() end)
    view:OnTapUnless("Chosen/Actions/Reset", self.list:GetTechPointUsed() == 0 and word("NothingRaised") or nil, function() self:Reset() end)
    view:Text("Chosen/Actions/Reset/Tips", TechnologyPage.ResetCost():ToString())
end

-- The first bonus begins high and grows by one a level, the second by its own value.
function TechnologyPage.Gain(tech, number, level)
    local value = level == 0 and 0 or number == 1 and tech.value + level + tech.valueLevelUpAdd or tech.value2 * level
    return (points[tostring(tech.type) .. number] and "%g" or "%g%%"):format(value)
end

function TechnologyPage.Needs(tech)
    local branch = tech.front:match("^Classify(%w+)")
    if branch then return VaelLocalization.FormatUI("Technology", "Needs" .. branch, tech.frontParam) end
    return VaelLocalization.FormatUI("Technology", "Needs", tech.frontParam, VaelLocalization.GetCore("TalentTech", tech.front))
end

function TechnologyPage.ResetCost() return ConfigPrice._.TalentTechResetCost end

function TechnologyPage:Raise()
    if self:IsTwice() then return end
    self.list:LevelUpTech(self.chosen.type)
    ZTAudioPlayer.PlayOneShot("LevelUp")
    self:Refresh()

    local view, node = self.view, "Tree/" .. tostring(self.chosen.type)
    view:Swell(node .. "/Steps/" .. self.list:GetTech(self.chosen.type), 3)
    view:Swell(node .. "/Icon", 1.25)
    view:Color(node .. "/Glow", Colors.gold)
    -- Several steps go together. Whoever closes the game on this page keeps them.
    EngineBridge.Tween.Fade(view:Get(node .. "/Glow", EngineBridge.Image), 0, 0.6):Unscaled():Then(function() self.list:LazyPush() end)
end

function TechnologyPage:Reset()
    local cost = TechnologyPage.ResetCost()
    if not cost:CheckBalance() then return VaelMsgScrollManager.ShowMsg(cost.balanceNoEnoughMsg) end
    Page.Ask(VaelLocalization.FormatUI("Technology", "AskReset", Page.Price(cost)), function()
        self.list:LazyPush()
        DataAPI.TalentTech_Reset(cost)
        self:Refresh()
    end)
end
