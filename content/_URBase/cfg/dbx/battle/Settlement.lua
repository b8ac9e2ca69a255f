-- What a battle has brought.
Settlement = { farewell = 2.5 }     -- seconds in which the last shots land and the winners speak

-- Whatever the tables lack, the player sees what he has won.
local function words(call, ...)
    local fine, text = Try("The battle has nothing to say", call, ...)
    return fine and text or ""
end

-- Waits until the player has seen it and says how to go on.
function Settlement.Run(mission, result, offer)
    Settlement.rewards, Settlement.found = nil, nil
    local seconds = math.ceil(BattleFramework.gameTimer)
    if result == BattleResult.Left then return end
    local isWon, isCampaign, news = result == BattleResult.Won, mission.missionType == "", nil
    local isFirst = isWon and isCampaign and Missions.Passed() < mission.id
    if isWon then
        Victories.chosen = nil
        local isHarder = isCampaign and mission.difficulty > math.max(0, Missions.Hardest(mission.id))
        local saved = mission.missionType == "Signal" and ZTWorldData.scStates:GetStr("Signal")
        Settlement.rewards, Settlement.found = Victory.Claim(mission, offer, Wrecks.beaten, Deeds.Text())
        news = words(Settlement.NewsOfVictory, mission, isFirst, isHarder, saved)
        if isCampaign and BestTimes.Beat(mission.key, seconds) and news == "" then
            news = VaelLocalization.FormatUI("Battle", "BestTime", Settlement.Time(seconds))
        end
    else
        news = words(Settlement.NewsOfDefeat, mission, result)
    end
    WaitForSeconds(Settlement.farewell)
    if isCampaign and result ~= BattleResult.TimeUp then    -- no enemy did that
        words(Scene.Tell, isWon and ZTDialogCondition.BattleWin or ZTDialogCondition.BattleLose, mission.id)
    end
    BattleResultWindow.Show(isWon, VaelLocalization.GetScene("Mission", mission.name), news, Settlement.rewards,
        isWon and "" or words(LobbyMainLua.Unused, mission), Settlement.found, not isWon and Settlement.Help(mission) or "")
    Until(function() return not BattleResultWindow.isOpen end)
    local story = isFirst and Missions.Find(mission.id).events[0].completeDialog or ""
    if story ~= "" then Settlement.Tell(story) end
    LobbyMainLua.AfterBattle(BattleResultWindow.choice, mission)
end

-- What it opens. saved: whom he has helped with it.
function Settlement.NewsOfVictory(mission, isFirst, isHarder, saved)
    if mission.missionType == "Arena" then
        local place = ArenaRecord.own.place     -- the server may still write the new one
        return VaelLocalization.FormatUI("Arena", "Won", place > 0 and math.min(place, mission.id) or mission.id)
    elseif saved then
        return VaelLocalization.GetNullIfNull("MissionNews", saved)
    elseif isFirst then
        return VaelLocalization.GetNullIfNull("MissionNews", "Evening" .. mission.id)
            or VaelLocalization.FormatUI("Battle", "NewMission", Missions.Name(Missions.Next()))
    elseif isHarder then
        local open = Victories.HighestOpen(ZTWorldData.states, mission.id)
        return open > mission.difficulty and VaelLocalization.FormatUI("Battle", "NewLevelHere", mission:At(open).unitLevel)
            or VaelLocalization.GetUI("Battle", "LastLevelHere")
    end
end

-- What it was about, and how far it came.
function Settlement.NewsOfDefeat(mission, result)
    if result == BattleResult.TimeUp then return VaelLocalization.FormatUI("Battle", "TimeUp", Missions.Limit(mission)) end
    if mission.quest.loseQuest == "Defeat" then return "" end
    return Missions.Goal(mission) .. "\n" .. BattleFramework.GetTaskMessageText():gsub("\n", " - ")
end

-- How a task is done that was missed; nothing where only enemies stood in the way.
function Settlement.Help(mission) return VaelLocalization.GetNullIfNull("MissedTask", mission.quest.quest) end

function Settlement.Time(seconds) return ("%d:%02d"):format(seconds // 60, seconds % 60) end

-- The mission that ends the campaign names its last words.
function Settlement.Tell(story)
    local isOver = false
    View.Open("MessageBoxEnd", function(_, box)
        box:SetExitCallback(function() isOver = true end)
        box:GetComponent(ZTMsgBoxStory):Init(story)
    end)
    Until(function() return isOver end)
end
