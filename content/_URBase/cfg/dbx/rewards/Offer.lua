-- What costs something and then gives something: missions, chests, products. The server draws the rewards when it has the price.
Offer = {}

-- In a coroutine. pay(body) takes the price from what the player has and writes it into the request; nil when it came to nothing.
-- One at a time: with the next one the server closes the last, and a second touch means the same thing.
-- battle: the name of the mission that is fought for it. A mission is its own.
function Offer.Open(kind, name, pay, battle)
    battle = battle or kind == "Mission" and name or nil

    -- The server may have taken the price, and only its answer was lost. Then the battle is open. (What else was paid for comes by mail.)
    if battle and Offer.unheard == battle then
        local offer = Offer.AskAgain(battle)
        if not offer or offer:get("offerId") then return offer end
    end
    return Offer.Ask(kind, name, pay, battle)
end

-- Takes all of these costs, or none of them.
function Offer.PayAll(body, kind, costs)
    for i, cost in ipairs(costs) do
        if not cost:AS_ApplyCost(body, kind) then
            for paid = 1, i - 1 do costs[paid]:ASRollback() end
            return false
        end
    end
    return true
end

-- In a coroutine. For a battle that was paid for; nil when nobody answers, and without an offerId when the server knows of none.
function Offer.AskAgain(battle)
    return Offer.Ask("Mission", battle, function(body)
        body:Set("again", true)
        return true
    end, battle)
end

function Offer.Ask(kind, name, pay, battle)
    if Offer.isAsked then return nil end
    local body = GameClient.GenReqJson()
    body:Set("kind", kind)
    body:Set("name", name)
    if not GameClient.allowDataAPI or not pay(body) then return nil end
    local request = GameClient.ANRequestManager:Add("reward.open", body)
    local offer = Offer.Await(request)
    if battle then Offer.unheard = request.rspCode < 0 and battle or nil end
    Offer.Hear(request)
    return offer
end

-- In a coroutine. Nothing else can be touched until the answer is there.
function Offer.Await(request)
    Offer.isAsked = true
    FullScreenBlockController.ShowInputBlockRspWaitingScreen(request)
    Until(function() return request.isRsp or not GameClient.isLoginRunnable end)
    Offer.isAsked = false
    return request.isRspOK and request.dataRsp or nil
end

-- In a coroutine. also(body) writes what else changes. Gives the rewards, to be shown, and the request, which waits for the line.
function Offer.Claim(offer, also)
    Until(function() return GameClient.isLoginRunnable end)
    local body, rewards = GameClient.GenReqJson(), RewardFactory.CreateListFromJson(offer:get("rewards"))
    body:Set("offerId", offer:get("offerId"))
    for _, reward in pairs(rewards) do reward:AS_ApplyAdd(body) end
    if also then also(body) end
    local request = GameClient.ANRequestManager:Add("reward.claim", body)
    StartCoroutine(function()
        Until(function() return request.isRsp end)
        Offer.Hear(request)
    end)
    return rewards, request
end

-- The server tells what else has changed with it: somebody calls, or has been answered.
function Offer.Hear(request)
    if request.isRspOK then ZTWorldData.scStates:UpdateData(request.dataRsp) end
end
