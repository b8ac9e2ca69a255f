-- One battle, from its price to the player's return. Whoever offers a mission calls
--     Battle.Begin(mission, { 1, 2, 3 })          -- an InfoMission, and the ships by their places
-- It costs fuel, or what "pay" takes: a function that gives the server's offer.
Battle = {}

BattleResult = { None = 1, Won = 2, Lost = 3, TimeUp = 4, Left = 5 }

function Until(ready)
    while not ready() do Yield(nil) end
end

-- From the touch on "Start" until the lobby is back.
function Battle.IsOn() return Battle.task ~= nil and coroutine.status(Battle.task) ~= "dead" end

-- One at a time: a second touch means the same battle. isOpening: somebody else already opens the scene.
function Battle.Begin(mission, ships, isOpening, pay)
    if Battle.IsOn() then return Battle.task end
    Session.answered = {}
    Battle.task = StartCoroutine(function() Battle.Run(mission, ships, isOpening, pay or Battle.PayFuel) end)
    return Battle.task
end

-- The player goes back to the first screens, as after a lost line. His next battle must not find the ships of this one,
-- and nobody may claim its rewards for whoever signs in next.
function Battle.Abandon()
    if not Battle.IsOn() then return end
    StopCoroutine(Battle.task)
    Battle.task, Offer.isAsked = nil, false
    VaelUIGuide.Quit()
    BattleFramework.BattleQuit(BattleResult.Left, true)
end

-- Ends the running battle as it stands; who leaves it has lost it.
function Battle.Decide(result) Battle.verdict = result end
function Battle.Leave() Battle.Decide(BattleResult.Left) end

function Battle.PayFuel(mission)
    return Offer.Open("Mission", mission.key, function(body)
        local price = Fuel.Price()     -- may be nothing
        return (price == 0 or ZTWorldData.playerInfo:AS_FuelCost(price, body, "Battle"))
            and Offer.PayAll(body, "Battle", Stores.BattleCosts())
    end)
end

function Battle.Run(mission, ships, isOpening, pay)
    -- A newcomer waits behind a closed curtain: whatever is wrong with the price, he has to come to the lobby.
    local isAsked, offer = Try("The battle could not be paid", pay, mission)
    offer = isAsked and offer
    if isOpening then
        Until(function() return EngineBridge.SceneObject.Find("Battle") ~= nil end)
        if not offer then return Yield(VaelResourceManager.instance:LoadSceneAsync("ZTLobby", EngineBridge.LoadSceneMode.Single)) end
    elseif not offer then
        return
    else
        Yield(VaelResourceManager.instance:LoadSceneAsync("ZTBattle", EngineBridge.LoadSceneMode.Single))
    end

    -- A fault ends the battle as left: the player must never sit before a dead one.
    Battle.verdict = nil
    local fine, result = Try("The battle failed", Battle.Fight, mission, ships)
    fine = Try("The battle did not end well", Battle.End, mission, fine and result or BattleResult.Left, offer)
    BattleCameraController.BattleEnd()
    BattleFramework.BattleQuit(Battle.result, not fine)
    Turns.Take("Advice", Fleets.Advise)
    Yield(VaelResourceManager.instance:LoadSceneAsync("ZTLobby", EngineBridge.LoadSceneMode.Single))
end

function Battle.Fight(mission, ships)
    local music = mission.bgm ~= "" and mission.bgm or "Battle"
    Sides.Set(mission.faction)
    BattleFramework.Init(mission.enemyLevel, mission.unitStar)
    BattleFramework.raisedBy = mission.raisedBy
    BattleFramework.timeLimit = mission.quest.time
    Mission.Create(mission)
    BattleFramework.Precreate()
    VaelResourceManager.instance:LoadAsset_AudioClip("Audio/Music", music)    -- read it while nothing moves yet
    Until(BattleFramework.IsPrecreateFinish)

    local own = {}
    for place, id in ipairs(ships) do
        local ship = id > 0 and UnitManager.CreateCustomUnit(ZTWorldData.player, id)    -- 0: a free place
        if ship then
            ship:MoveCtrlResetPosition(Mission.Start(place), 0)
            own[#own + 1] = ship
        end
    end
    BattleFramework.StartEnter()
    local seconds = 0
    for _, ship in ipairs(own) do seconds = math.max(seconds, ship:Appear("", true)) end
    BattleFramework.BattleEntered()
    Until(BattleFramework.IsEnterCreateFinish)
    WaitForSeconds(seconds)

    BattleFramework.BattleBeforeStart()
    BattleCameraController.BattleStart()
    BattleFramework.BattleStart()

    -- The arena counts on the server: there a battle waits for a lost line.
    if mission.missionType == "Arena" then NetProblemGameStop.Show() end
    ZTAudioPlayer.PlayBGM(music)
    Try("The battle teaches nothing", Lessons.Check, "Battle")
    local limit = mission.quest.time
    while true do
        Yield(nil)
        local result = BattleFramework.BattleUpdate()
        if result ~= BattleResult.None then return result end
        if Battle.verdict then return Battle.verdict end
        if limit > 0 and BattleFramework.gameTimer > limit then return BattleResult.TimeUp end
    end
end

function Battle.End(mission, result, offer)
    Battle.result = result
    NetProblemGameStop.Hide()
    BattleFramework.BattleStop(result)
    VaelUIGuide.Quit()
    Settlement.Run(mission, result, offer)
    BattleFramework.BattleSettleFinish(result)
end
