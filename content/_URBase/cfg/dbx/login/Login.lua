-- The steps of a login. The session runs them one after the other, and a number other than 0 fails it.
Login = { isNewPlayer = true }

-- The stores of goods, each with what it holds. Items and collections name theirs as "storage".
-- A full one also holds back what else is in a letter or an errand, and an evening at the hardest levels brings 1500 metal.
local stores = { Material = 1000000 }

-- What is remembered of the player only while he plays. All else that he has heard stands in ZTWorldData.userState.
function Login.Forget()
    Session = {
        turns = {},         -- who wants to speak to him
        errands = nil,      -- those that are done, by their numbers
        passed = nil,       -- how far he had come when he last looked at the star map
        levels = {},        -- the difficulties that he chose last, by missions
        fleet = nil,        -- the ships of the one that he is changing, by their places
        answered = {},      -- places of the star map where he gave an answer since his last battle: what needs time waits for the next one
    }
end

Login.Forget()

function GameLoaderLua.Login(queue, client)
    local function step(name, work)
        queue:AddTask(LoadTaskSimpleSync.New(name, function() return work() or 0 end))
    end

    queue:AddTask(LoadTaskSimpleUpdateSync.New("Tables", function() return GameLoaderLua.loaded and 0 or -1 end))
    step("Player", Login.Begin)
    queue:AddTask(UserAPI.Login_Task(client))
    queue:AddTask(VaelNetworkTime.InitTask())
    queue:AddTask(LoadTaskRequest.New(client, "userData.pull", GameClient.GenReqJson, Login.Fill))
    step("Check", function()
        local problem = Login.Check()
        if problem then return problem end
        Try("Ships are shown without all bonuses", Sides.CountBonuses)
        local ships = ZTWorldData.player.sourceList
        ships:Load(ZTWorldData.player)
        queue:AddTask(LoadTaskAsync.New("Ships", ships))
        step("Complete", Login.Complete)
    end)
end

-- After a lost connection the player stays the same, for a battle may still hold him. Who was refused may come again as somebody else.
function Login.Begin()
    ZTWorldData.dataPullError = false
    if not Login.isNewPlayer then return end
    Login.Forget()
    ZTWorldData.Free()
    ZTWorldData.Init()
    GameClient.IOClient:RegisterEvent("scPlayer.update", ZTWorldData.OnEventDataScUpdate)
    GameClient.IOClient:RegisterEvent("inventories.update", function(event)
        if event.data then ZTWorldData.inventories:FillData(event.data) end
    end)
end

function Login.Fill(request)
    ZTWorldData.OnDataPulling(request.dataRsp)
    ZTWorldData.OnRspDataPulling(request)
    ZTWorldData.OnDataFillStart()
    ZTWorldData.inventories:FillDataStart()
    ZTWorldData.OnDataPullingSegment(request.dataRsp)
    ZTWorldData.OnDataFillEnd()
    ZTWorldData.inventories:FillDataEnd()
    ZTWorldData.passState.pointLevel = ServiceRecord.GetPointLevels()
    ZTWorldData.passState:FillData(request.dataRsp)
    BestTimes.Fill(request)
end

function Login.Check()
    if ZTWorldData.dataPullError then return RspCode.UserDataLoadError end
    for store, capacity in pairs(stores) do
        ZTWorldData.items:SetStorageCapacity(store, capacity)
        ZTWorldData.scItems:SetStorageCapacity(store, capacity)
        ZTWorldData.collections:SetStorageCapacity(store, capacity)
    end
    ZTWorldData.OnDataLoaded(DataUser.instance.id)
end

function Login.Complete()
    UserAPI.DataComplete()
    ZTWorldData.mails:DTRL_MailGet()
    Try("The last victory is not told", Victory.TellAgain, Login.isNewPlayer)
    if Login.isNewPlayer then Turns.Take("Advice", Fleets.Advise) end
    Login.isNewPlayer = false
end
