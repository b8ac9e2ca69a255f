-- A harbour on the star map: what its people think of the player, their gifts, and an offer a day. Template: GUI/MessageBox/MessageBoxHarbour.
require "lobby/View"
require "windows/Answers"

Harbour = { bar = 888, lastMark = 800 }

local faint = VaelColor.HexStrToColor("ffffff80")
local day = 86400000

-- Each has the lights of its own people.
Harbour.colors = { Miners = VaelColor.HexStrToColor("ffc040ff"), Traders = Colors.green }

function Harbour.Side(point) return ZTWorldData.renowns:Get(point.events[0].execParam) end

-- Gifts that can be taken there.
function Harbour.Waiting(point)
    local side = Harbour.Side(point)
    return #TableOf(Answers.Gifts(side), function(gift) return gift.level < side.level and not side:IsClaim(gift.level) end)
end

function Harbour.ShowPoint(row, point)
    local side = Harbour.Side(point)
    Missions.ShowPoint(row, point, Harbour.colors[side.name], function() Harbour.Show(point) end)
    row:Picture("Sign", "GUI/PlayerRenownIcon", side.name)
end

function Harbour.Show(point)
    View.Open("MessageBoxHarbour", function(view) Harbour.Fill(view, point) end)
end

function Harbour.Fill(view, point)
    local side = Harbour.Side(point)
    view:Text("Box/Title/Text", Missions.Name(point))
    view:Picture("Box/People/Station/Window/Picture", "hulls", point.icon)
    view:Color("Box/People/Station/Window/Picture", Harbour.colors[side.name])
    view:Text("Box/People/Name", VaelLocalization.GetCore("PlayerRenown", side.name))
    view:Text("Box/People/Value", VaelLocalization.FormatUI("Harbour", "Renown", side.amount))
    view:Text("Box/People/Words", VaelLocalization.GetScene("MissionStory", point.title))
    Harbour.ShowGifts(view, point, side)
    Harbour.ShowOffer(view, point, side)
end

-- Each gift stands over its mark on the bar, the last one a little before its end.
function Harbour.ShowGifts(view, point, side)
    local gifts, most = Answers.Gifts(side), 0
    for _, gift in ipairs(gifts) do most = math.max(most, gift.amount) end
    view:Fill("Box/People/Renown/Bar", side.amount >= most and 1 or side.amount / most * Harbour.lastMark / Harbour.bar)
    view:List("Box/People/Renown/Gifts", gifts, function(row, gift)
        local reward, isTaken = gift.rewards[gift.rewards.Count - 1], side:IsClaim(gift.level)
        local isReady = gift.level < side.level and not isTaken
        row.object.rect.anchoredPosition = Vector2(gift.amount / most * Harbour.lastMark - row.object.rect.sizeDelta.x / 2, 0)
        row:Show("Glow", isReady)
        row:Show("Taken", isTaken)
        row:Color("Frame", isReady and Colors.gold or Colors.grey)
        row:Picture("Icon", reward.image)
        row:Color("Icon", isReady and Color(1, 1, 1, 1) or faint)
        row:Text("Text", reward.clazz == RewardClazz.PlayerPermission and "" or tostring(reward.amount))
        row:Text("Renown", tostring(gift.amount))
        row:TextColor("Renown", side.amount >= gift.amount and Colors.white or Colors.quiet)
        row:OnTap("", function()
            if isReady then return Harbour.Take(view, point, side, gift) end
            -- First what the sign stands for.
            local words = reward.longDesc
            for i = 0, gift.rewards.Count - 2 do words = words .. "\n+ " .. gift.rewards[i].longDesc end
            VaelPopupTextWindow.ShowBeside(words, row.object.rect)
        end)
    end)
end

function Harbour.Take(view, point, side, gift)
    local request = DataAPI.PlayerRenown_LevelRewardClaim(gift.level, side, gift.rewards)
    if not request or request.isError then return end
    ZTAudioPlayer.PlayOneShot("UIClaimComplete")
    local last = gift.rewards[gift.rewards.Count - 1]
    local opens = last.clazz == RewardClazz.PlayerPermission
    if opens then Fleets.Refit() end
    Code2Lua.MessageBoxRewardShow.ShowRewards(gift.rewards):SetExitCallback(function()
        if opens then VaelMsgScrollManager.ShowMsg(last.desc) end
    end)
    Harbour.Fill(view, point)
end

local function beginOfDay() return VaelDateTime.DateTimeToTimestamp(ZTWorldData.playerInfo.dailyRefreshTime) end

-- Whether the offer of this day was answered. An answer from tomorrow counts, too: the clock was set back since. Farther ahead the clock was wrong.
-- The server judges in the same way.
local function isAnswered(state, today)
    local answered = tonumber(VaelDateTime.DateTimeToTimestamp(ZTWorldData.scStates:GetTime(state))) or 0     -- never
    local ahead = answered - tonumber(today)
    return ahead >= 0 and ahead < 2 * day
end

-- Offers take turns, from midnight to midnight. The server counts in the same way.
function Harbour.ShowOffer(view, point, side)
    local today = beginOfDay()
    local isDone = isAnswered("Offer." .. side.name, today)
    if not Harbour.offers then
        InfoGenericEventList.Init()
        Harbour.offers = true
    end
    local offers = TableOf(InfoGenericEventList.GetEventList(side.name))
    local offer = offers[(tonumber(today) + day // 2) // day % math.max(1, #offers) + 1]
    view:Text("Box/People/Offer", isDone and VaelLocalization.GetUI("Harbour", "Done") or offer and VaelLocalization.GetScene("HarbourOffer", offer.name) or "")
    view:Show("Box/Today", offer ~= nil and not isDone)
    if isDone or not offer then return end
    Answers.Show(view, "Box/Today/Answers", TableOf(offer.results), function(result)
        return {
            text = VaelLocalization.GetScene("HarbourAnswer", offer.name .. "_" .. result.name),
            costs = Answers.Costs(result.consumes),
            rewards = Answers.Rewards(result.rewards),
            choose = function(answer)
                if beginOfDay() ~= today then return Harbour.Fill(view, point) end     -- a new day has begun meanwhile
                StartCoroutine(function()
                    local promise = Answers.Pay("Harbour", side.name, result.name, answer.costs)
                    if not promise then return end
                    Answers.Take(promise)
                    Harbour.Fill(view, point)
                end)
            end,
        }
    end)
end
