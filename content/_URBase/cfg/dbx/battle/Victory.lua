-- A victory counts when the server has heard of it. Until then it is kept on the disk, and each login tells of it again:
-- the line may be lost, and the game closed.
Victory = {}

local function keeper() return ("Victory-%d-%s"):format(DataUser.serverId, DataUser.instance.id) end

-- In a coroutine. Gives the rewards, to be shown, and beside them those that lay in wrecks.
-- beaten: the ships that were sunk, as keys. deeds: what else was done, as one text.
function Victory.Claim(mission, offer, beaten, deeds)
    Victory.Keep(mission, beaten or {}, deeds or "")
    if not GameClient.isLoginOK then VaelMsgScrollManager.ShowMsg(VaelLocalization.GetUI("Battle", "VictoryWaits")) end
    local found
    local rewards, request = Offer.Claim(offer, function(body)
        found = Wrecks.Take(offer, beaten or {}, body)
        body:Set("deeds", deeds or "")
        if mission.missionType ~= "" or Missions.Hardest(mission.id) >= mission.difficulty then return end
        local pass = PlayerStateValueSet.New("MissionPass")
        if mission.difficulty == 0 then
            pass.setInt, pass.valueInt = true, mission.id
        else
            pass.setStr, pass.valueStr = true, Victories.After(ZTWorldData.states, mission.id, mission.difficulty)
        end
        ZTWorldData.states:AS_Set(pass, body)
    end)
    Victory.isTold = true
    StartCoroutine(function()
        Until(function() return request.isRsp end)
        if request.isRspOK or request.rspCode == RspCode.ClientError then return Victory.Forget() end

        -- A full disk, say. Asked again at once the server would refuse it for ever.
        Victory.isRefused = request.rspCode >= 0 and request.rspCode ~= RspCode.TokenError
    end)
    return rewards, found
end

function Victory.Keep(mission, beaten, deeds)
    -- With a full disk it still counts as long as the game runs.
    -- "3", "20003" for its difficulty 2, or "Signal 3" for one that is not on the star map; then who was sunk, and deeds such as "Card=12".
    Victory.player, Victory.isTold = DataUser.instance.id, false
    Victory.mission = (mission.missionType .. " " .. ZTUtils.GetBigMissionId("", mission.difficulty, mission.id)):match("^ ?(.*)")
    for ship in pairs(beaten) do Victory.mission = Victory.mission .. " " .. ship end
    Victory.mission = Victory.mission .. " " .. deeds
    local fine, problem = pcall(VaelPersistentFile.Save, keeper(), "txt", Victory.mission)
    if not fine then VaelLog.Warning("The victory could not be kept on the disk: " .. problem) end
end

function Victory.Forget()
    Victory.mission = nil
    VaelPersistentFile.Delete(keeper(), "txt")
end

-- The player has logged in. The server knows whether it has heard of his last victory.
function Victory.TellAgain(isStart)
    if Victory.isRefused and not isStart then return end
    Victory.isRefused = false
    local isKnown = Victory.mission and Victory.player == DataUser.instance.id

    -- Won while he logged in: that battle tells of it itself.
    if isKnown and not Victory.isTold and Battle.IsOn() then return end
    local kind, id, ships = (isKnown and Victory.mission or VaelPersistentFile.Load(keeper(), "txt") or ""):match("^(%a*) ?(%d+)(.*)")
    local number = id and math.tointeger(tonumber(id))
    local mission = id and InfoMission.Get(kind, number % 10000)
    if not mission then return end
    mission = mission:At(number // 10000)
    local beaten, deeds = {}, {}
    for word in ships:gmatch("%S+") do
        if word:find("=") then deeds[#deeds + 1] = word else beaten[word] = true end
    end
    StartCoroutine(function()
        Until(function() return GameClient.isLoginOK end)
        local offer = Offer.AskAgain(mission.key)
        if not offer then return end
        if not offer:get("offerId") then return Victory.Forget() end
        local rewards, found = Victory.Claim(mission, offer, beaten, table.concat(deeds, " "))
        for _, reward in pairs(found) do rewards:Add(reward) end
        if isKnown then return end

        -- Whoever closed the game has not seen what he won.
        Turns.Take("Victory", function()
            VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatUI("Battle", "VictoryKept", VaelLocalization.GetScene("Mission", mission.name)))
            Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
        end)
    end)
end
