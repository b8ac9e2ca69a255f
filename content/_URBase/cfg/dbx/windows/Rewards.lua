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
    return View.Open("MessageBoxRewardShow", function(view, box) Code2Lua.MessageBoxRewardShow.Fill(view, box, shown, words) end)
end

function Code2Lua.MessageBoxRewardShow.Fill(view, box, shown, words)
    view:Show("Box/Words", words ~= nil)
    view:Text("Box/Words", words or "")
    view:Get("Box/View", "RewardGridScrollListPanel"):Begin(shown)

    -- A few are named, a line each, and more by twos. Of many a touch tells what each one is.
    local named, names = TableOf(shown), ""
    local row = #named > 3 and 2 or 1
    for i, reward in ipairs(named) do
        names = names .. (i == 1 and "" or (i - 1) % row == 0 and "\n" or "  ·  ") .. reward.nameWithAmount
    end
    local relics = TableOf(named, function(reward) return reward.clazz == RewardClazz.PlayerCollection end)
    if #relics == 1 then names = names .. "\n\n" .. InfoPlayerCollection.GetDescText(relics[1].name) end
    view:Show("Box/Names", #named <= 6)
    view:Text("Box/Names", names)

    -- Only the lobby shows a purse.
    if LobbyScreenController and #TableOf(shown, function(reward) return reward.name == "Money" end) > 0 then
        box:SetExitCallback(function() LobbyScreenController.frame:FlyCoins(view:At("Box").transform) end)
    end
end
