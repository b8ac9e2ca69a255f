-- Shows what the player has received: ships and parts one by one, of all else the sum.
require "lobby/View"
require "rewards/RewardCells"

Code2Lua = Code2Lua or {}
Code2Lua.MessageBoxRewardShow = {}

function Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
    local counted, shown = RewardList.New(), {}
    for _, reward in pairs(rewards) do
        if RewardClazzHelper.IsAmountType(reward.clazz) then counted:Add(reward) else shown[#shown + 1] = reward end
    end
    for _, reward in pairs(counted:Merge(true)) do shown[#shown + 1] = reward end
    local box = VaelModalDialogManager.ShowWindow("MessageBoxRewardShow")
    RewardCells.Show(View.Of(box), "Box/Rewards", shown)
    return box
end
