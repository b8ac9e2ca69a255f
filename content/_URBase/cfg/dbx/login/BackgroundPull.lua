-- The player was away for a while: what may have changed meanwhile is read anew.
BackgroundPull = {}

-- These have to come whole, each thing that the player holds once.
BackgroundPull.counted = { "parts", "playerRenowns", "playerItems", "playerCollections" }

-- With fingerprints of what is here already, so that the server can leave it out.
function BackgroundPull.Ask()
    local body, prints = GameClient.GenReqJson(), JsonNode.New()
    ZTWorldData.SetMD5CheckData(prints)
    ZTWorldData.items:SetMD5CheckData(prints)
    ZTWorldData.collections:SetMD5CheckData(prints)
    body:Set("md5", prints)
    return body
end

function BackgroundPull.Fill(request)
    -- The player went on meanwhile, and this answer knows nothing of it. The session asks again after his changes.
    if GameClient.ANRequestManager.hasTask then return end
    local answer, wanted = request.dataRsp, ZTWorldData.dataBackgroundPullTarget
    wanted:Clear()
    for _, name in ipairs(BackgroundPull.counted) do
        if answer:Has(name) then wanted:Add(name) end
    end
    ZTWorldData.OnDataBackgroundFillStart()
    ZTWorldData.OnDataBackgroundPulling(answer)
    ZTWorldData.OnDataBackgroundPullingSegment(answer)
    ZTWorldData.OnDataBackgroundFillEnd()
end

function GameLoaderLua.BackgroundPull(queue, client)
    ZTWorldData.dataBackgroundPullError = false
    queue:AddTask(LoadTaskRequest.New(client, "userData.pull", BackgroundPull.Ask, BackgroundPull.Fill))

    -- Something is there that this client has never seen, or was lost. A new login brings it.
    queue:AddTask(LoadTaskSimpleSync.New("Check", function()
        return ZTWorldData.dataBackgroundPullError and RspCode.ClientError or 0
    end))
end
