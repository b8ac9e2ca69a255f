-- What scripts do while the game starts. The game calls these functions by name.
GameLoaderLua = {}

-- All tables are there, and nobody has signed in yet.
function GameLoaderLua.OnGlobalLoaded()
    local space = EngineBridge.SceneObject.Find("Space")
    if space then
        VaelResourceManager.instance:LoadAsset_SceneObject("Boot", "Patrol"):Copy(space.transform)
    end
end
