/// <summary>How the game runs: as players have it, or for those who work on it.</summary>
public static class GameMainCfg
{
    private const string cfgFile = "Data/Config/Main";

    /// <summary>Updates come from the list that testers get.</summary>
    public static bool urUseTestIndex { get; private set; }

    /// <summary>Files come from checked bundles.</summary>
    public static void LoadRun() => Set(devMode: false, useTestIndex: false, runFromSource: false);

    /// <summary>Files come from plain folders, and scripts under work go first.</summary>
    public static void LoadDevMode() => Set(devMode: true, useTestIndex: false, runFromSource: true);

    /// <summary>As a file of the content says.</summary>
    public static void Load()
    {
        var file = new VaelINIFile();
        file.LoadResource(cfgFile);
        Set(file.GetBool("URConfig.DevMode"), file.GetBool("GameUR.UseTestIndex"), file.GetBool("LuaConfig.RunFromSource"));
    }

    private static void Set(bool devMode, bool useTestIndex, bool runFromSource)
    {
        VaelURConfig.luaEnableBitCode = true;
        VaelURConfig.devMode = devMode;
        urUseTestIndex = useTestIndex;
        CompiledLuaConfig.runFromSource = runFromSource;
    }
}
