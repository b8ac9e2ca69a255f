-- What a battle has brought.
Settlement = { farewell = 2.5 }     -- seconds in which the last shots land and the winners speak

-- Waits until the player has seen it and says how to go on.
function Settlement.Run(mission, result, offer)
    Settlement.rewards, Settlement.found = nil, nil
    local seconds = math.ceil(BattleFramework.gameTimer)
    if result == BattleResult.Left then return end
    local isWon, news, story, isCampaign = result == BattleResult.Won, "", "", mission.missionType == ""
    if isWon then
        Victories.chosen = nil
        local isFirst = isCampaign and Missions.Passed() < mission.id
        local isHarder = isCampaign and mission.difficulty > 0 and mission.difficulty > Missions.Hardest(mission.id)
        local saved = mission.missionType == "Signal" and ZTWorldData.scStates:GetStr("Signal")
        Settlement.rewards, Settlement.found = Victory.Claim(mission, offer, Wrecks.beaten, Deeds.Text())
        if isFirst then story = Missions.Find(mission.id).events[0].completeDialog end
        if mission.missionType == "Arena" then
            local place = ArenaRecord.own.place     -- the server may still write the new one
            news = VaelLocalization.FormatUI("Arena", "Won", place > 0 and math.min(place, mission.id) or mission.id)
        elseif saved then
            news = VaelLocalization.GetNullIfNull("MissionNews", saved) or ""
        elseif isFirst then
            news = VaelLocalization.GetNullIfNull("MissionNews", "Evening" .. mission.id)
                or VaelLocalization.FormatUI("Battle", "NewMission", Missions.Name(Missions.Next()))
        elseif isHarder then
            local open = Victories.HighestOpen(ZTWorldData.states, mission.id)
            news = open > mission.difficulty and VaelLocalization.FormatUI("Battle", "NewLevelHere", mission:At(open).unitLevel)
                or VaelLocalization.GetUI("Battle", "LastLevelHere")
        end
    elseif result == BattleResult.TimeUp then
        news = VaelLocalization.FormatUI("Battle", "TimeUp", Fuel.Time(mission.quest.time // 60))
    elseif mission.quest.loseQuest ~= "Defeat" then
        -- What it was about, and how far it came.
        news = Missions.Goal(mission) .. "\n" .. BattleFramework.GetTaskMessageText():gsub("\n", " - ")
    end
    if isWon and isCampaign and BestTimes.Beat(mission.key, seconds) and news == "" then
        news = VaelLocalization.FormatUI("Battle", "BestTime", Settlement.Time(seconds))
    end
    WaitForSeconds(Settlement.farewell)
    if isCampaign and result ~= BattleResult.TimeUp then    -- no enemy did that
        Scene.Tell(isWon and ZTDialogCondition.BattleWin or ZTDialogCondition.BattleLose, mission.id)
    end
    BattleResultWindow.Show(isWon, VaelLocalization.GetScene("Mission", mission.name), news, Settlement.rewards,
        isWon and "" or LobbyMainLua.Unused(mission), Settlement.found, not isWon and Settlement.Help(mission) or "")
    Until(function() return not BattleResultWindow.isOpen end)
    if story ~= "" then Settlement.Tell(story) end
    LobbyMainLua.AfterBattle(BattleResultWindow.choice, mission)
end

-- How a task is done that was missed; nothing where only enemies stood in the way.
function Settlement.Help(mission) return VaelLocalization.GetNullIfNull("MissedTask", mission.quest.quest) end

function Settlement.Time(seconds) return ("%d:%02d"):format(seconds // 60, seconds % 60) end

-- The mission that ends the campaign names its last words.
function Settlement.Tell(story)
    local isOver = false
    local box = VaelModalDialogManager.ShowWindow("MessageBoxEnd")
    box:SetExitCallback(function() isOver = true end)
    box:GetComponent(ZTMsgBoxStory):Init(story)
    Until(function() return isOver end)
end
