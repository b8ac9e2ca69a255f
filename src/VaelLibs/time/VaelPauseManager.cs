/// <summary>Who wants the game paused: a dialog, the guide, the battle itself. The latest request decides.</summary>
public static class VaelPauseManager
{
    internal static readonly RequestStack<bool> stack = new(false, pause => VaelGlobal.pause = pause);

    static VaelPauseManager() => GameLoop.onReset += () => Clear();

    /// <summary>In force while nobody asks for anything.</summary>
    public static bool gamePause { get => stack.normal; set => stack.normal = value; }

    public static VaelPauseSetting Set(bool pause) => Set(new VaelPauseSetting(pause));

    public static VaelPauseSetting Set(VaelPauseSetting setting)
    {
        stack.Push(setting);
        return setting;
    }

    public static VaelPauseSetting Pause() => Set(true);

    /// <summary>Withdraws a request. True when the pause may have changed.</summary>
    public static bool Unset(VaelPauseSetting? setting) => stack.Withdraw(setting);
    public static bool Resume(VaelPauseSetting? setting) => Unset(setting);

    public static void Clear(bool pause = false) => stack.Clear(pause);
}

public sealed class VaelPauseSetting(bool pause) : StackRequest<bool>(pause)
{
    public bool pause => value;
    public void Modify(bool pause) => VaelPauseManager.stack.Modify(this, pause);
}
