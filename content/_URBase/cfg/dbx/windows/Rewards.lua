-- Shows what the player has received, each kind once.
require "lobby/View"
require "rewards/RewardCells"

Code2Lua = Code2Lua or {}
Code2Lua.MessageBoxRewardShow = {}

function Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
    local list = RewardList.New()
    for _, reward in pairs(rewards) do list:Add(reward) end
    local box = VaelModalDialogManager.ShowWindow("MessageBoxRewardShow")
    RewardCells.Show(View:New(box.sceneObject), "Box/Rewards", list:Merge(true))
    return box
end
