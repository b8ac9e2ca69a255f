/// <summary>One frame after the other, driven by the window or, in tests, by hand.</summary>
public static class GameLoop
{
    /// <summary>
    /// Puts all static state back to the beginning. Whoever keeps some registers here in its static constructor, unless it is a component:
    /// all components are destroyed before, and a destroyed one is null.
    /// </summary>
    public static event Action? onReset;

    /// <summary>Set once the game asks to end; the one who drives the frames looks at it.</summary>
    public static int? exitCode { get; private set; }

    /// <summary>True while something must still be done before the game ends. Asked after <see cref="Quit"/>, for a moment only.</summary>
    public static Func<bool>? hasLastWork;

    /// <summary>Runs one frame, as if this much real time had passed.</summary>
    public static void Step(float seconds)
    {
        EngineTime.BeginFrame(seconds);
        Input.BeginFrame();
        MainThread.RunPosted();

        while (EngineTime.NextStep())
        {
            Physics2D.BeginStep();
            FrameHooks.RunFixedUpdate();
            Physics2D.Step();
            StepTask.afterPhysics.Run();
        }

        Physics2D.EndSteps();

        PointerEvents.Frame();
        FrameHooks.RunUpdate();
        StepTask.everyFrame.Run();
        Tween.RunAll();
        FrameHooks.RunLateUpdate();
        Layout.Frame();
        Drawing.Frame();

        AudioMixer.Frame();

        StepTask.endOfFrame.Run();
        Removal.EndFrame();
        Scenes.EndFrame();
        Preferences.EndFrame();
    }

    /// <summary>Ends the game after this frame; the calls that follow in the present one still run.</summary>
    public static void Quit(int code = 0) => exitCode ??= code;

    /// <summary>Tells all components that the window was minimised or came back.</summary>
    public static void Pause(bool paused) => FrameHooks.Tell(Hooks.OnApplicationPause, c => c.OnApplicationPause(paused));

    public static void Focus(bool focus) => FrameHooks.Tell(Hooks.OnApplicationFocus, c => c.OnApplicationFocus(focus));

    /// <summary>The last words: quit hooks first, then everything is destroyed.</summary>
    public static void End()
    {
        FrameHooks.Tell(Hooks.OnApplicationQuit, c => c.OnApplicationQuit());
        Scenes.DestroyAll();
        Preferences.Save();
    }

    public static void Reset()
    {
        // By name: this may be the first use of it, and the next one may come from another thread.
        MainThread.Reset();
        Scenes.DestroyAll();
        exitCode = null;
        hasLastWork = null;
        onReset?.Invoke();
    }

    /// <summary>A fault in a callback is logged and ends only that callback.</summary>
    internal static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }

    internal static void Guard<T>(T argument, Action<T> call)
    {
        try
        {
            call(argument);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }
}
