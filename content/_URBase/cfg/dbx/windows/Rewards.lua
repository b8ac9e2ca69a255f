-- Shows what the player has received: ships and parts one by one, of all else the sum.
require "lobby/View"

Code2Lua = Code2Lua or {}
Code2Lua.MessageBoxRewardShow = {}

function Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
    local counted, shown = RewardList.New(), RewardList.New()
    for _, reward in pairs(rewards) do
        if RewardClazzHelper.IsAmountType(reward.clazz) then counted:Add(reward) else shown:Add(reward) end
    end
    for _, reward in pairs(counted:Merge(true)) do shown:Add(reward) end
    local box = VaelModalDialogManager.ShowWindow("MessageBoxRewardShow")
    local view = View.Of(box)
    view:Get("Box/View", "RewardGridScrollListPanel"):Begin(shown)

    -- Only the lobby shows a purse.
    if LobbyScreenController and #TableOf(shown, function(reward) return reward.name == "Money" end) > 0 then
        box:SetExitCallback(function() LobbyScreenController.frame:FlyCoins(view:At("Box").transform) end)
    end
    return box
end
