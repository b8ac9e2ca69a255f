-- The player was away for a while: what may have changed meanwhile is read anew.
function GameLoaderLua.BackgroundPull(queue, client)
    ZTWorldData.dataBackgroundPullError = false
    queue:AddTask(LoadTaskRequest.New(client, "userData.pull", GameClient.GenReqJson, function(request)
        -- The player went on meanwhile, and this answer knows nothing of it. The session asks again after his changes.
        if GameClient.ANRequestManager.hasTask then return end
        ZTWorldData.OnDataBackgroundPulling(request.dataRsp)
        ZTWorldData.OnDataBackgroundPullingSegment(request.dataRsp)
    end))

    -- Something is there that this client has never seen. A new login brings it.
    queue:AddTask(LoadTaskSimpleSync.New("Check", function()
        return ZTWorldData.dataBackgroundPullError and RspCode.ClientError or 0
    end))
end
