/// <summary>What every request tells the servers about this program.</summary>
public class ZTConst
{
    /// <summary>Version of the protocol, not of the game.</summary>
    public static string version = "0.1.8";

    // The only name that the servers know.
    public static string platform => "android";

    public static string appId => "com.veldanoth.vaelfleet";
    public static string appVersion => typeof(ZTConst).Assembly.GetName().Version!.ToString(3);
}
