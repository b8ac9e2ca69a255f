-- Shows what the player has received: a ship by itself, parts one by one, of all else the sum. "words" may tell a story with it.
require "lobby/View"
require "windows/ShipArrival"

Code2Lua = Code2Lua or {}
Code2Lua.MessageBoxRewardShow = {}

function Code2Lua.MessageBoxRewardShow.ShowRewards(rewards, words)
    local counted, shown, ship = RewardList.New(), RewardList.New(), nil
    for _, reward in pairs(rewards) do
        local arrived = not ship and ShipArrival.Of(reward)
        if arrived then ship = arrived
        elseif RewardClazzHelper.IsAmountType(reward.clazz) then counted:Add(reward) else shown:Add(reward) end
    end
    for _, reward in pairs(counted:Merge(true)) do shown:Add(reward) end
    if not ship then return Code2Lua.MessageBoxRewardShow.ShowList(shown, words) end
    return ShipArrival.Show(ship, function()
        if #TableOf(shown) > 0 then Code2Lua.MessageBoxRewardShow.ShowList(shown, words) end
    end)
end

function Code2Lua.MessageBoxRewardShow.ShowList(shown, words)
    local box = VaelModalDialogManager.ShowWindow("MessageBoxRewardShow")
    local view = View.Of(box)
    view:Show("Box/Words", words ~= nil)
    view:Text("Box/Words", words or "")
    view:Get("Box/View", "RewardGridScrollListPanel"):Begin(shown)

    -- A few are named, without those that everybody knows where there are more; of the others a touch tells what each one is.
    local names = TableOf(shown)
    if #names > 3 then
        names = TableOf(shown, function(reward) return reward.clazz ~= RewardClazz.Account and reward.clazz ~= RewardClazz.PlayerBaseExp end)
    end
    for i, reward in ipairs(names) do names[i] = reward.nameWithAmount end
    view:Show("Box/Names", #names <= 3)
    view:Text("Box/Names", table.concat(names, "\n"))

    -- Only the lobby shows a purse.
    if LobbyScreenController and #TableOf(shown, function(reward) return reward.name == "Money" end) > 0 then
        box:SetExitCallback(function() LobbyScreenController.frame:FlyCoins(view:At("Box").transform) end)
    end
    return box
end
