using System.Diagnostics;

/// <summary>What the machine does from the first frame of the game to its first message box, without the waiting for the picture.</summary>
internal static class StartFigures
{
    [Figure(1500, FigureAttribute.Milliseconds)]
    public static double FirstStart()
    {
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
        var start = Stopwatch.GetTimestamp();
        while (!VaelModalDialogManager.inModel)
            GameLoop.Step(0.1f);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
