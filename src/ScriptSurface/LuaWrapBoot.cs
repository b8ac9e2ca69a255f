/// <summary>Stands in the first scene, before anything else: says how the game runs, and brings in what scripts see of it.</summary>
public class LuaWrapBoot : EngineComponent
{
    /// <summary>Whether one has done its work. Later ones change nothing, whatever scene they stand in.</summary>
    public static bool firstInit { get; private set; }

    static LuaWrapBoot() => GameLoop.onReset += () => firstInit = false;

    public override void Awake()
    {
        if (firstInit)
            return;

        // Bundles that lie in a clone are for a release: whoever plays there sees the files that he edits.
        if (ContentFolder.isClone && DataFolder.shipped == ContentFolder.roots[0])
            GameMainCfg.LoadDevMode();
        else
            GameMainCfg.LoadRun();

        // Servers and shipped files know the game's desktops by this name.
        VaelURConfig.SetTargetPlatfrom("Android");
        _ = new LuaWrapBindImplement();
        firstInit = true;
    }
}
