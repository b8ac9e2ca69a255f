/// <summary>A flag that scripts share.</summary>
public static class GlobalMisc
{
    public static bool registerTipsShown;

    static GlobalMisc() => GameLoop.onReset += () => registerTipsShown = false;
}

public static class GlobalPlayer
{
    /// <summary>Called when the tutorial starts. Scripts may hook in here.</summary>
    public static void InitDefault()
    {
    }
}
