-- Newcomers see no menu: the story is told, and the first battle begins behind it.
FirstBattle = { name = "FirstBattle" }

function LobbyMainLua.FirstTutorialBattle_IsNeedBoot()
    return Missions.Passed() == 0 and Missions.Next() ~= nil and not ZTWorldData.userState:HasTutorial(FirstBattle.name)
end

function LobbyMainLua.FirstTutorialBattle_Prepare() end
function LobbyMainLua.FirstBattleTutorial_IsReady() return true end

-- Gives the seconds that the lobby stays covered.
function LobbyMainLua.FirstTutorialBattle_Start()
    DataAPI.UserState_TutorialAdd(FirstBattle.name)
    -- Whoever has read the story sees the battle next.
    EngineBridge.SceneObject.Find("UI/Pages").isActive = false
    EngineBridge.SceneObject.Find("Lobby").isActive = false
    VaelResourceManager.instance:LoadAsset_SceneObject("GlobalObject", "TutorialBoot"):Copy()
    Battle.Begin(Missions.Of(Missions.Next()), Fleets.Get(), true)
    return 1
end
