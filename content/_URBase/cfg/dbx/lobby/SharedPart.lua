-- What a player shows to the other commanders of his server, from the card of a part. It is one part; the next takes its place.
SharedPart = Class("SharedPart")
SharedPart.message = "InformationShareManager.AddPart"

-- Cards offer it while a command waits for the message. Alone on his server, he would show it to nobody.
function SharedPart.Offer(hasOthers)
    local facade = VaelFramework.VaelFacade.instance
    if hasOthers == facade:HasCommand(SharedPart.message) then return end
    if hasOthers then facade:RegisterCommand(SharedPart.message, SharedPart) else facade:RemoveCommand(SharedPart.message) end
end

-- Cards may be opened before the player has looked for others. Each player who signs in asks once.
function SharedPart.Begin()
    local player = DataUser.instance.id
    if SharedPart.player == player then return end
    StartCoroutine(function()
        Until(function() return GameClient.isLoginOK end)
        local request = DataAPI.CruiseFleet_Pull("", 0)
        Until(function() return request.isRsp end)
        if not request.isRspOK then return end     -- the next lobby asks again
        SharedPart.player = player
        SharedPart.Offer(request.dataRsp:get("players").count > 0)
    end)
end

function SharedPart:Execute(message)
    local state = PlayerStateValueSet.New("SharedPart")
    state.setInt, state.valueInt = true, message.body.id
    DataAPI.PlayerStates_Set(state)
end

function SharedPart.Of(commander) return RewardPart.New():Init_UserData(DataPartUser.New(commander:get("part"))) end
