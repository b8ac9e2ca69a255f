using System.Diagnostics.CodeAnalysis;

/// <summary>The names of the usual sounds of the UI. The game puts its own names here when it starts.</summary>
public class VaelUISoundId
{
    public static string None, Click, Error, Close, Yes, No;

    static VaelUISoundId()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    [MemberNotNull(nameof(None), nameof(Click), nameof(Error), nameof(Close), nameof(Yes), nameof(No))]
    private static void Reset()
    {
        None = "None";
        Click = "Click";
        Error = "Error";
        Close = "Close";
        Yes = "Yes";
        No = "No";
    }
}
