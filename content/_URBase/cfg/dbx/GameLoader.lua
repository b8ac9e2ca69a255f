-- What scripts do while the game starts. The game calls these functions by name.
GameLoaderLua = {}

-- All tables are there, and nobody has signed in yet.
function GameLoaderLua.OnGlobalLoaded()
    GameLoaderLua.loaded = true
    local space = EngineBridge.SceneObject.Find("Space")
    if space then
        VaelResourceManager.instance:LoadAsset_SceneObject("Boot", "Patrol"):Copy(space.transform)
    end
end

-- The game hands over all its texts. Scripts ask VaelLocalization when they need one.
function VaelLocalizationLuaInit_Set_LangIndexNames() end
function VaelLocalizationLuaInit_Set_LangMisc_LangIndexCount() end
function VaelLocalizationLuaInit_Set_LangAllDicts() end
function VaelLocalizationLuaInit_Set_LangIndexDicts() end
