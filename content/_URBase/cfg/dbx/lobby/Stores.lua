-- Help for the next battles, and how the crews feel. The workshop sells it, and the page of a mission shows what works.
Stores = {}

local morale = "MoraleIndex"

-- Seconds that it still works, math.huge for good; nil while it doesn't.
function Stores.SecondsLeft(formula)
    for _, set in pairs(formula.varSet) do
        local var = ZTWorldData.vars:Get(set.name)
        if var and set.valueInt >= 0 and var.valueInt ~= set.valueInt then var = nil end     -- the same help in another strength
        local over = var and tonumber(VaelDateTime.DateTimeToTimestamp(var.valueTime))
        if over and over - tonumber(VaelNetworkTime.timeTS) >= 1000 then return (over - tonumber(VaelNetworkTime.timeTS)) // 1000 end
        if var and not over and var.valueInt == set.valueInt then return math.huge end
    end
    local sets = #formula.varSet + #formula.stateSet + #formula.scStateSet
    if sets == 0 and #formula.rewards > 0 and not Forge.BringsNews(formula.rewards) then return math.huge end
end

-- Seconds that it works; 0 for good.
function Stores.Duration(formula)
    local longest = 0
    for _, set in pairs(formula.varSet) do
        if set.duration ~= "" then longest = math.max(longest, TimeUtils.CalcDurationStr(set.duration)) end
    end
    return longest
end

function Stores.Time(seconds)
    return seconds < math.huge and ("%d:%02d:%02d"):format(seconds // 3600, seconds // 60 % 60, seconds % 60) or ""
end

function Stores.Icon(formula) return formula.icon ~= "" and formula.icon or formula.name end
function Stores.Name(formula) return VaelLocalization.GetCore("Reinforce", formula.name) end

-- Whether it gives morale, which rises at once. All else that a formula gives is received.
function Stores.IsRest(formula)
    return #TableOf(formula.rewards, function(reward) return reward.name == morale end) > 0
end

-- Morale after it, which never rises above its limit.
function Stores.MoraleAfter(formula)
    local amount = ZTWorldData.scItems:GetAmount(morale)
    for _, reward in pairs(formula.rewards) do
        if reward.name == morale then amount = amount + Forge.Amount(reward) end
    end
    return math.min(Stores.MostMorale(), amount // 100)
end

-- Whether there is no room for what it gives, and why.
function Stores.IsFull(formula)
    if Stores.IsRest(formula) then return Stores.Morale() >= Stores.MostMorale(), VaelLocalization.GetUI("Stores", "Rested") end
    return RewardFactory.CreateByArray(formula.rewards):IsAnyOverMaxLimit()
end

-- What it does for the fleet, as the tables have it.
function Stores.Gain(formula)
    local gains = ""
    local function add(gain) gains = gains == "" and gain or VaelLocalization.FormatDefault("Listed", gains, gain) end
    for _, set in pairs(formula.varSet) do add(InfoPlayerVar.GetNameText(set.name, math.max(set.valueInt, set.valueIntAdd))) end
    if not Stores.IsRest(formula) then
        for _, reward in pairs(RewardFactory.CreateByArray(formula.rewards)) do add(reward.nameWithAmount) end
    end
    return gains
end

function Stores.Morale() return ZTWorldData.scItems:GetAmount(morale) // 100 end
function Stores.MostMorale() return InfoPlayerItem.Get(morale).maxCount // 100 end

-- The least morale that helps in the next battle, which first takes its share.
function Stores.LeastMorale()
    local misc = ConfigMisc._
    local step = misc.MoraleEffectRangeStep.value
    return math.floor((misc.MoraleEffectRange1.value // step + 1) * step + misc.MoraleBattleCost.value)
end

-- In how many battles so much morale helps, at least. What they take of it may be 0.
function Stores.Battles(amount)
    return math.max(0, (amount - Stores.LeastMorale()) // math.max(1, math.floor(ConfigMisc._.MoraleBattleCost.value)) + 1)
end

-- What a battle takes from the crews, as a list of costs.
function Stores.BattleCosts()
    local share = math.min(ZTWorldData.scItems:GetAmount(morale), 100 * math.floor(ConfigMisc._.MoraleBattleCost.value))
    return share > 0 and { ConsumeScPlayerItem.New(morale, share) } or {}
end
