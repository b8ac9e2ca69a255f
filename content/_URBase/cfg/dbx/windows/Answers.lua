-- Two answers side by side, each with its price and what it brings: GUI/Pieces/Answer. Signals and harbours ask in this way.
require "lobby/Page"

Answers = { byChance = {} }

local unknown = VaelColor.HexStrToColor("9aa4b4ff")
local offered, closed, dim = VaelColor.HexStrToColor("465369ff"), VaelColor.HexStrToColor("2f3747ff"), VaelColor.HexStrToColor("8a93a3ff")

-- describe(result) says what one answer is: { text, costs, rewards, note, choose }. A note stands in place of the gain.
function Answers.Show(view, path, results, describe)
    view:List(path, results, function(row, result)
        local answer, missing = describe(result), nil
        local hasPrice, note = #answer.costs > 0, answer.note
        if not hasPrice and #answer.rewards == 0 then note = note or VaelLocalization.GetUI("Signal", "Nothing") end
        local function choose()
            if missing then return VaelPopupTextWindow.ShowBeside(missing.checkFailMsg, row.object.rect) end
            Answers.Pick(answer.costs, function()
                -- A quick second press, on a window that already closes, would answer a call that is over.
                if not Page.IsTwice(Answers) then answer.choose(answer) end
            end)
        end
        row:OnTap("", choose)
        row:Text("Text", answer.text)
        row:List("Price", answer.costs, function(cell, cost)
            local isThere = cost.isBalanceEnoughOrHasPickable
            missing = missing or not isThere and cost or nil
            Answers.Fill(cell, cost, isThere and Colors.white or Colors.unpaid)
        end)
        row:List("Gain", answer.rewards, function(cell, reward)
            Answers.Fill(cell, reward, Colors.white, #answer.rewards == 1)
            -- Where renown is all, the answer says everything already: a touch on it is meant for the answer.
            if #answer.rewards == 1 and reward.clazz == RewardClazz.PlayerRenown then cell:OnTap("Cell", choose) end
        end)
        local isRenown = #answer.rewards == 1 and answer.rewards[1].clazz == RewardClazz.PlayerRenown
        row:Text("GainText", VaelLocalization.GetUI("Signal", isRenown and "Renown" or "Gain"))
        local gift = isRenown and not hasPrice and not note and Answers.NextGift(answer.rewards[1]) or ""
        row:Text("Gift", gift)
        for _, part in ipairs({ "Gain", "GainText" }) do
            row:Show(part, not note)
            local rect = row:At(part).rect
            rect.anchoredPosition = Vector2(rect.anchoredPosition.x, hasPrice and 45 or gift ~= "" and 144 or 94)
        end
        for _, part in ipairs({ "Price", "PriceText", "Line" }) do row:Show(part, hasPrice) end
        row:Show("Note", note ~= nil)
        row:At("Note").rect.sizeDelta = Vector2(380, hasPrice and 72 or 160)
        row:Text("Note", note or "")
        row:Color("", missing and closed or offered)
        row:TextColor("Text", missing and dim or Colors.white)
    end)
end

-- Where parts are asked for, the player says which ones he gives away. Then it goes on.
function Answers.Pick(costs, over)
    local parts = TableOf(costs, function(cost) return cost.isNeedPick end)
    for _, cost in ipairs(parts) do cost:Unpick() end     -- he may have thought better of it since
    local function pick(place)
        local cost = parts[place]
        if not cost then return over() end
        local box = VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouseSelect")
        box:SetExitCallback(ModalDialogExitCode.Yes, function()
            local part = TableOf(box.selectList:GetList())[1]
            if not part then return end
            cost:Pick(part)
            pick(place + 1)
        end)
        box:ShowSelect(cost.partFilter)
    end
    pick(1)
end

-- What these people give, by the levels of renown from 0 on: without gifts that are switched off.
function Answers.Gifts(side)
    local gifts, level = {}, 0
    for _, amount in pairs(side.levelRequire) do
        local rewards = RewardFactory.CreateByArray(side.commonRewards[level])
        if rewards.Count > 0 then gifts[#gifts + 1] = { level = level, amount = amount, rewards = rewards } end
        level = level + 1
    end
    return gifts
end

-- Whether more renown still brings some.
function Answers.HasMoreGifts(side)
    return TableOf(Answers.Gifts(side), function(gift) return gift.amount > side.amount end)[1] ~= nil
end

-- What renown is good for: the next gift of those people; nil when they have given all, or nobody knows yet where they live.
function Answers.NextGift(renown)
    local side = ZTWorldData.renowns:Get(renown.name)
    for _, gift in ipairs(Answers.Gifts(side)) do
        if gift.amount > side.amount then
            local name = gift.rewards[gift.rewards.Count - 1].nameWithAmount
            if gift.amount > side.amount + renown.amount then return VaelLocalization.FormatUI("Harbour", "GiftAt", name, gift.amount) end
            local harbour = TableOf(Missions.Others(), function(point) return point.openModule == "Harbour" and point.events[0].execParam == side.name end)[1]
            return harbour and VaelLocalization.FormatUI("Harbour", "GiftThen", name, Missions.Name(harbour))
        end
    end
end

-- hasRoom: renown names those who think better of the player.
function Answers.Fill(cell, goods, color, hasRoom)
    cell:OnTap("Cell", function()
        local words = goods == Answers.byChance and VaelLocalization.GetUI("Signal", "ByChance") or goods.longDesc
        -- Experience becomes levels: nobody has a stock of it.
        if goods ~= Answers.byChance and goods.clazz ~= RewardClazz.PlayerBaseExp then words = words .. "\n" .. goods.balanceTextStr end
        VaelPopupTextWindow.ShowBeside(words, cell.object.rect)
    end)
    if goods == Answers.byChance then
        cell:Picture("Cell/Icon", "GUI/CommonIcon", "Unknown")
        cell:Color("Cell/Frame", unknown)
        cell:Text("Text", "1")
        cell:TextColor("Text", color)
        return
    end
    cell:Picture("Cell/Icon", goods.image)
    cell:Color("Cell/Frame", goods.qualityIconColor)
    local text = Amount(goods.amount)
    if goods.clazz == RewardClazz.PlayerRenown then
        text = "+" .. text .. (hasRoom and " " .. VaelLocalization.GetCore("PlayerRenown", goods.name) or "")
    end
    cell:Text("Text", text)
    cell:TextColor("Text", color)
end

-- The costs and rewards of an offer, for this player or for one of the given level. Of rewards by chance he gets one, and does not know which.
-- Both fail where the tables lack one of them: then the offer is not shown.
function Answers.Costs(infos, level)
    local costs, lock = {}, ConsumeLock.New()
    for _, info in pairs(infos) do
        costs[#costs + 1] = ConsumeFactory.Create(info, level or ZTWorldData.playerBase.level, 0, nil, lock) or error("Nobody can pay " .. info.name)
    end
    return costs
end

-- isPaid: it was paid for before, and brings what there still is.
function Answers.Rewards(infos, level, isPaid)
    local rewards, chance = {}, false
    for _, info in pairs(infos) do
        local reward = RewardFactory.Create(info, level or ZTWorldData.playerBase.level, 0)
        local isThere = reward and reward.isValid
        if not isThere and not isPaid then error("Nobody knows " .. info.name) end
        if isThere and not info.isRandom then rewards[#rewards + 1] = reward end
        chance = chance or isThere and info.isRandom
    end
    if chance then rewards[#rewards + 1] = Answers.byChance end
    return rewards
end

-- In a coroutine: pays for an answer, and gives the offer of the server. battle: the name of the mission that begins with it, if any.
function Answers.Pay(kind, name, answer, costs, battle)
    return Offer.Open(kind, name, function(body)
        if answer then body:Set("answer", answer) end
        return Offer.PayAll(body, kind, costs)
    end, battle)
end

-- In a coroutine: takes what the answer brings, and shows it with the reply, if there is one.
function Answers.Take(offer, reply)
    if offer:get("rewards").count > 0 then
        Code2Lua.MessageBoxRewardShow.ShowRewards(Offer.Claim(offer), reply)
    elseif reply then
        VaelMsgScrollManager.ShowMsg(reply)
    end
end
