-- What a battle has brought.
Settlement = { farewell = 2.5 }     -- seconds in which the last shots land and the winners speak

-- Waits until the player has seen it and says how to go on.
function Settlement.Run(mission, result, offer)
    Settlement.rewards = nil
    if result == BattleResult.Left then return end
    local isWon, news = result == BattleResult.Won, ""
    if isWon then
        local next = ZTWorldData.states:GetInt("MissionPass", false) < mission.id and InfoMission.Get(mission.id + 1)
        if next then news = VaelLocalization.FormatUI("Battle", "NewMission", VaelLocalization.GetScene("Mission", next.name)) end
        Settlement.Claim(mission, offer)
    elseif mission.quest.loseQuest ~= "Defeat" then
        news = BattleFramework.GetTaskMessageText():gsub("\n", " - ")     -- why, where no ship was lost
    end
    WaitForSeconds(Settlement.farewell)
    BattleResultWindow.Show(isWon, VaelLocalization.GetScene("Mission", mission.name), news, Settlement.rewards)
    Until(function() return not BattleResultWindow.isOpen end)
    LobbyMainLua.AfterBattle(BattleResultWindow.choice, mission)
end

function Settlement.Claim(mission, offer)
    Settlement.rewards = Offer.ClaimVictory(offer, function(body)
        if ZTWorldData.states:GetInt("MissionPass", false) >= mission.id then return end
        local pass = PlayerStateValueSet.New("MissionPass")
        pass.setInt, pass.valueInt = true, mission.id
        ZTWorldData.states:AS_Set(pass, body)
    end)
end
