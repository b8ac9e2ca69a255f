/// <summary>Who wants game time faster, slower or stopped. The latest request decides.</summary>
public static class VaelTimeScaleManager
{
    internal static readonly RequestStack<float> stack = new(1, timeScale => EngineTime.timeScale = timeScale);

    static VaelTimeScaleManager() => GameLoop.onReset += () => Clear();

    /// <summary>In force while nobody asks for anything.</summary>
    public static float gameTimeScale { get => stack.normal; set => stack.normal = Checked(value); }

    public static VaelTimeScaleSetting Set(float timeScale) => Set(new VaelTimeScaleSetting(timeScale));

    public static VaelTimeScaleSetting Set(VaelTimeScaleSetting setting)
    {
        stack.Push(setting);
        return setting;
    }

    public static VaelTimeScaleSetting Pause() => Set(0);

    /// <summary>Withdraws a request. True when the time scale may have changed.</summary>
    public static bool Unset(VaelTimeScaleSetting? setting) => stack.Withdraw(setting);
    public static bool Resume(VaelTimeScaleSetting? setting) => Unset(setting);

    public static void Clear(float gameTimeScale = 1) => stack.Clear(Checked(gameTimeScale));

    /// <summary>Refused before it is a request, for it would come up again whenever a later one is withdrawn.</summary>
    internal static float Checked(float timeScale) =>
        float.IsFinite(timeScale) ? timeScale : throw new ArgumentException($"Time cannot pass {timeScale} times as fast.");
}

public sealed class VaelTimeScaleSetting(float timeScale) : StackRequest<float>(VaelTimeScaleManager.Checked(timeScale))
{
    public float timeScale => value;
    public void Modify(float timeScale) => VaelTimeScaleManager.stack.Modify(this, VaelTimeScaleManager.Checked(timeScale));
}
