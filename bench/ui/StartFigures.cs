using System.Diagnostics;

/// <summary>What the machine does while a player waits, without the waiting for the picture.</summary>
internal static class StartFigures
{
    [Figure(250, FigureAttribute.ByTheClock)]
    public static double FirstPicture()
    {
        var start = Stopwatch.GetTimestamp();
        Open();
        GameLoop.Step(0.01f);
        GameLoop.Step(0.01f);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>From the press of "Enter", with a server of its own.</summary>
    [Figure(2000, FigureAttribute.ByTheClock)]
    public static double FromThePressToTheLobby()
    {
        GameLoop.Reset();
        using var server = GameServer.Start(DataFolder.persistent);
        ServerINI.entryUrl = server.entryUrl;
        Open();
        Press("UI/Dialogs/Open/MessageBoxPrivacyAndAgreement/Box/Answers/Agree");
        Press("StartUI/Root/FirstLoadingUserSignPanel/Guest");
        Press("StartUI/Root/FirstLoadingServerSelectMainPanel/Enter");
        var start = Stopwatch.GetTimestamp();
        while (Scenes.current.name != "ZTLobby")
            Wait();
        var passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        GameLoop.Reset();
        return passed;
    }

    private static void Open()
    {
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
    }

    private static void Wait()
    {
        GameLoop.Step(0.01f);
        Thread.Yield();
    }

    /// <summary>As soon as it is there, and a dialog can be closed.</summary>
    private static void Press(string button)
    {
        while (SceneObject.Find(button) is not { isActiveInScene: true })
            Wait();
        for (var i = 0; i < 40; i++)
            Wait();
        SceneObject.Find(button)!.Get<Button>()!.OnPointerClick(new PointerEvent());
    }
}
