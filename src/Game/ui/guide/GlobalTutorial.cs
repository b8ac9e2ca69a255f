/// <summary>Leaves only a few controls usable while the tutorial explains them. Each control asks here before it acts.</summary>
public class GlobalTutorial
{
    public static bool disableAllWindows;

    /// <summary>These work whatever else is said.</summary>
    public static HashSet<string> enableWindowNames = [];

    public static HashSet<string> disableWindowNames = [];

    static GlobalTutorial() => GameLoop.onReset += Reset;

    public static bool IsWindowDisable(string windowsName) =>
        !ZTWorldData.userState.tutorialMainFinish
        && (disableAllWindows || disableWindowNames.Contains(windowsName)) && !enableWindowNames.Contains(windowsName);

    /// <summary>Also tells the player beside the control why it does not answer.</summary>
    public static bool TestWindowDisable(string windowsName, RectTransform rt)
    {
        if (!IsWindowDisable(windowsName))
            return false;
        VaelPopupTextWindow.ShowMsgBeside("TutorialDisable", rt);
        VaelUISoundPlayer.Play(VaelUISoundId.Error);
        return true;
    }

    public static void Reset()
    {
        disableAllWindows = false;
        enableWindowNames.Clear();
        disableWindowNames.Clear();
    }
}
