/// <summary>The names of the usual sounds of the UI. The game puts its own names here when it starts.</summary>
public class VaelUISoundId
{
    public static string None = "None";
    public static string Click = "Click";
    public static string Error = "Error";
    public static string Close = "Close";
    public static string Yes = "Yes";
    public static string No = "No";
}
