-- What the workshop can make: the tables in Data/Define/Forge, each with its price.
Forge = { lists = {}, setQuality = 10 }

function Forge.List(kind)
    if not Forge.lists[kind] then
        local formulas = VaelResourceManager.instance:LoadXmlData("Data/Define/Forge", kind, InfoForgeFormulaList)
        Forge.lists[kind] = SortBy(TableOf(formulas, Forge.IsWhole), function(formula) return formula.sort end)
    end
    return Forge.lists[kind]
end

-- Fails where the tables lack something that it costs or gives: such a formula is not offered. Without its price it would be free.
function Forge.IsWhole(formula)
    if not formula.enable then return false end
    for _, cost in pairs(formula.consumes) do
        if not ConsumeFactory.Create(cost) then error(formula.name .. " costs what nobody can pay: " .. cost.name) end
    end
    Answers.Rewards(formula.rewards)
    return true
end

-- Once the mission that it waits for is won.
function Forge.CanMake(formula) return Missions.IsDue(formula.waitsFor) end

-- With the first formula that can be made.
function Forge.IsOpen(kind) return #TableOf(Forge.List(kind), Forge.CanMake) > 0 end

-- What the pages show: some that are closed still don't hide, and some hide once there is no more room for what they make.
function Forge.Shown(kind)
    return TableOf(Forge.List(kind), function(formula)
        if formula.hideWhenLimited and Stores.IsFull(formula) then return false end
        return Forge.CanMake(formula) or not formula.hideWhenOpenConditionFail
    end)
end

-- Whether the player gets anything that he doesn't have for good already.
function Forge.BringsNews(rewards)
    local gains = RewardFactory.CreateByArray(rewards)
    gains:DropHeld()
    return gains.Count > 0
end

function Forge.Condition(formula) return VaelLocalization.FormatUI("Lobby", "AfterMission", formula.openCondition) end

function Forge.Costs(formula) return ConsumeFactory.CreateByArray(formula.consumes, ZTWorldData.playerBase.level, 0, nil, ConsumeLock.New()) end

-- Whether the player has the part that this builds.
function Forge.IsOwned(formula)
    local built = {}
    for _, reward in pairs(RewardFactory.CreateByArray(formula.rewards)) do built[reward.name] = true end
    for _, part in pairs(ZTWorldData.parts.all) do
        if built[part.name] and part.quality == Forge.setQuality then return true end
    end
    return false
end

-- Whether a part of a set can be built that the player does not have yet. The warehouse marks its way to the workshop with it.
function Forge.HasNews()
    for _, formula in ipairs(TableOf(Forge.List("Build"), Forge.CanMake)) do
        if Forge.Costs(formula).isAllBalanceEnoughOrHasPickable and not Forge.IsOwned(formula) then return true end
    end
    return false
end

-- In a coroutine, for costs whose parts are chosen. Gives what came of it, to be shown; nil when it came to nothing.
function Forge.Make(formula, costs)
    ZTWorldData.vars:ResetTimeLimitedVars()     -- what is over would be made longer
    local offer = Offer.Open("Forge", formula.name, function(body)
        if not Offer.PayAll(body, "Forge", TableOf(costs)) then return false end
        local ended, known = {}, {}
        for _, other in ipairs(Forge.List("Stores")) do
            for _, name in pairs(formula:Ends(other)) do
                if ZTWorldData.vars:Get(name) and not known[name] then ended[#ended + 1] = PlayerVarValueSet.New(name) end
                known[name] = true
            end
        end
        if #ended > 0 then ZTWorldData.vars:AS_Delete(ended, body) end
        Forge.Rest(formula, body)
        local sets, states, seasonStates = formula:GetVarSets(), formula:GetStateSets(), formula:GetScStateSets()
        if states then ZTWorldData.states:AS_Set(states, body) end
        if seasonStates then ZTWorldData.scStates:AS_Set(seasonStates, body) end
        return not sets or ZTWorldData.vars:AS_Set(sets, body)
    end)
    if not offer then return nil end
    return offer:get("offerId") and Offer.Claim(offer) or RewardList.New()
end

function Forge.Amount(reward) return reward:GetAmount(ZTWorldData.playerBase.level, 0) end

-- Morale rises at once, as far as it can.
function Forge.Rest(formula, body)
    for _, reward in pairs(formula.rewards) do
        if reward.clazz == RewardClazz.ScPlayerItem then
            local room = InfoPlayerItem.Get(reward.name).maxCount - ZTWorldData.scItems:GetAmount(reward.name)
            ZTWorldData.scItems:AS_Add(PlayerItemChange.New(reward.name, math.min(room, Forge.Amount(reward))), body)
        end
    end
end

-- Others that end when this one begins.
function Forge.Rivals(formula)
    return TableOf(Forge.List("Stores"), function(other) return other ~= formula and #formula:Ends(other) > 0 end)
end
