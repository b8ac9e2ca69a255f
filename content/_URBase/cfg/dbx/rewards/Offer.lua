-- What costs something and then gives something: missions, chests, products. The server draws the rewards when it has the price.
Offer = {}

-- In a coroutine. pay(body) takes the price from what the player has and writes it into the request; nil when it came to nothing.
-- One at a time: with the next one the server closes the last, and a second touch means the same thing.
function Offer.Open(kind, name, pay)
    -- The server may have taken the price, and only its answer was lost. Then the battle is open. (What else was paid for comes by mail.)
    if Offer.unheard == name then
        local offer = Offer.Ask(kind, name, function(body)
            body:Set("again", true)
            return true
        end)
        if not offer or offer:get("offerId") then return offer end
    end
    return Offer.Ask(kind, name, pay)
end

function Offer.Ask(kind, name, pay)
    if Offer.isAsked then return nil end
    local body = GameClient.GenReqJson()
    body:Set("kind", kind)
    body:Set("name", name)
    if not GameClient.allowDataAPI or not pay(body) then return nil end
    local request = GameClient.ANRequestManager:Add("reward.open", body)
    Offer.isAsked = true
    FullScreenBlockController.ShowInputBlockRspWaitingScreen(request)
    Until(function() return request.isRsp or not GameClient.isLoginRunnable end)
    Offer.isAsked = false
    Offer.unheard = kind == "Mission" and request.rspCode < 0 and name or nil
    return request.isRspOK and request.dataRsp or nil
end

-- In a coroutine. also(body) writes what else changes. Gives the rewards, to be shown, and the request.
function Offer.Claim(offer, also)
    Until(function() return GameClient.isLoginOK end)
    local body, list, rewards = GameClient.GenReqJson(), offer:get("rewards"), RewardList.New()
    body:Set("offerId", offer:get("offerId"))
    for i = 0, list.count - 1 do
        local reward = RewardFactory.CreateFromJson(list:get(i))
        reward:AS_ApplyAdd(body)
        rewards:Add(reward)
    end
    if also then also(body) end
    return rewards, GameClient.ANRequestManager:Add("reward.claim", body)
end

-- Claims what a victory brings. The line may break before the server has heard of it: then it hears it after the next login.
-- Whoever it has heard already is refused, and sees what he really has. (Chests need no such care: they come by mail.)
function Offer.ClaimVictory(offer, also)
    local rewards, request = Offer.Claim(offer, also)
    local player, token = DataUser.instance.id, ZTWorldData.user.token
    StartCoroutine(function()
        Until(function() return request.isRsp end)
        if request.rspCode >= 0 and request.rspCode ~= RspCode.TokenError then return end
        Until(function() return GameClient.isLoginOK and ZTWorldData.user.token ~= token end)
        if DataUser.instance.id == player then Offer.ClaimVictory(offer, also) end
    end)
    return rewards
end
