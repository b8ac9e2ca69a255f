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
    View.Of(box):Get("Box/View", "RewardGridScrollListPanel"):Begin(shown)
    return box
end
