/// <summary>Leaves only a few controls usable while the tutorial explains them. Each control asks here before it acts.</summary>
public class GlobalTutorial
{
    public static bool disableAllWindows;

    /// <summary>These work whatever else is said.</summary>
    public static HashSet<string> enableWindowNames = [];

    public static HashSet<string> disableWindowNames = [];

    /// <summary>Tells the player, beside the control, why it does not answer.</summary>
    public static Action<RectTransform>? onRefused;

    static GlobalTutorial() => GameLoop.onReset += () =>
    {
        Reset();
        onRefused = null;
    };

    public static bool IsWindowDisable(string windowsName) =>
        !ZTWorldData.userState.tutorialMainFinish
        && (disableAllWindows || disableWindowNames.Contains(windowsName)) && !enableWindowNames.Contains(windowsName);

    /// <summary>The same, and tells the player.</summary>
    public static bool TestWindowDisable(string windowsName, RectTransform rt)
    {
        if (!IsWindowDisable(windowsName))
            return false;
        onRefused?.Invoke(rt);
        return true;
    }

    public static void Reset()
    {
        disableAllWindows = false;
        enableWindowNames.Clear();
        disableWindowNames.Clear();
    }
}
