require "windows/Answers"

-- What the adjutant asks for, "Day" by day and "Week" by week. The server gives it, counts along and keeps it in a state.
Quests = {}

-- By their numbers.
function Quests.Infos()
    if not Quests.infos then
        Quests.infos = {}
        for _, info in ipairs(TableOf(VaelResourceManager.instance:LoadXmlData("Data/Define", "Quest", InfoQuestList))) do Quests.infos[info.id] = info end
    end
    return Quests.infos
end

-- { info, done, isReady, isTaken, rewards, costs } for each of them; none for newcomers. One with costs is never ready: the player pays when he likes.
function Quests.Of(period)
    local text, quests = ZTWorldData.scStates:GetStr("Quests." .. period, false), {}
    local sheet, records = text ~= "" and JsonNode.Parse(text), {}
    for i = 0, sheet and sheet.count - 1 or -1 do records[i + 1] = sheet:get(i) end
    Each(records, function(quest)
        local info, done, isTaken = Quests.Infos()[quest:get("id").asInt], quest:get("done").asInt, quest:get("taken") ~= nil
        if info then
            local costs = info.consumes and Answers.Costs(info.consumes) or {}
            quests[#quests + 1] = {
                info = info, done = done, isTaken = isTaken, isReady = #costs == 0 and done >= info.count and not isTaken,
                rewards = quest:get("rewards"), costs = costs,
            }
        end
    end)
    return quests
end

-- Those of the day, then those of the week.
function Quests.All()
    local day, week = Quests.Of("Day"), Quests.Of("Week")
    return table.move(week, 1, #week, #day + 1, day)
end

-- Whether there are any yet.
function Quests.AreOpen() return #Quests.All() > 0 end

-- Those that are done and not taken.
function Quests.Waiting()
    return #TableOf(Quests.All(), function(quest) return quest.isReady end)
end

-- Says which ones are done, as soon as the adjutant has told of them. Those that were done when the player came are known.
function Quests.Tell()
    local known, done = Session.errands, {}
    Session.errands = {}
    for _, quest in ipairs(Quests.All()) do
        local id = quest.info.id
        Session.errands[id] = quest.isReady or quest.isTaken
        if quest.isReady and known and not known[id] and ZTWorldData.userState:HasTutorial("Errands") then
            done[#done + 1] = VaelLocalization.GetUI("Quest", quest.info.quest)
        end
    end

    -- One note for all: a second one would lie over the title of the page.
    local function tell(key, what) VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatUI("Quest", key, what)) end
    if #done > 1 then tell("SomeDone", #done) elseif #done == 1 then tell("Done", done[1]) end
end

ZTWorldData2.listeners[Quests] = function(event)
    if event == "OnScPlayerStateUpdate" then Turns.Take("Errands", Quests.Tell) end
end

function Quests.Rewards(quest)
    local rewards = RewardFactory.CreateListFromJson(quest.rewards)
    rewards:DropUnknown()     -- it comes by mail when the tables have it again
    return rewards
end

-- One touch takes the pay of all that are done, or gives what this one asks for. What there is no room for waits.
function Quests.Take(quest)
    local function take()
        local due = quest.isReady and TableOf(Quests.All(), function(other) return other.isReady end) or { quest }
        local gains, news = RewardList.New(), nil
        for _, each in ipairs(due) do
            local isFull, why = Quests.Rewards(each):IsAnyOverMaxLimit()
            local offer = not isFull and Answers.Pay("Quest", tostring(each.info.id), nil, each.costs)
            if isFull then
                news = why
            elseif not offer then
                break
            elseif offer:get("rewards").count == 0 then     -- the day has just ended
                news = VaelLocalization.GetUI("Quest", "InMail")
            else
                for _, reward in pairs(Offer.Claim(offer)) do gains:Add(reward) end
            end
        end
        if gains.Count > 0 then
            ZTAudioPlayer.PlayOneShot("UIClaimComplete")
            Code2Lua.MessageBoxRewardShow.ShowRewards(gains)
        elseif news then
            VaelMsgScrollManager.ShowMsg(news)
        end
    end
    Answers.Pick(quest.costs, function() StartCoroutine(take) end)
end
