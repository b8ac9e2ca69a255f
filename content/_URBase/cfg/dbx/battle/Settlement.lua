-- What a battle has brought.
Settlement = {}

function Settlement.Run(mission, result, offer)
    Settlement.rewards = nil
    if result ~= BattleResult.Won then return end
    Settlement.rewards = Offer.Claim(offer, function(body)
        if ZTWorldData.states:GetInt("MissionPass", false) >= mission.id then return end
        local pass = PlayerStateValueSet.New("MissionPass")
        pass.setInt, pass.valueInt = true, mission.id
        ZTWorldData.states:AS_Set(pass, body)
    end)
end
