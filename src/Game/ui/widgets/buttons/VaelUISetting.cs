/// <summary>What all widgets look like.</summary>
public static class VaelUISetting
{
    static VaelUISetting()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    /// <summary>Of texts that can't be used now; each keeps its own alpha.</summary>
    public static Color DisableColor;

    private static void Reset() => DisableColor = TextUtils.disableTextColor;
}
