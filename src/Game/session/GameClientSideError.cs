/// <summary>The first fault that the game itself found since the session began. It stops all requests.</summary>
public static class GameClientSideError
{
    static GameClientSideError() => GameLoop.onReset += Clear;

    public static bool isError { get; private set; }
    public static int rspCode { get; private set; } = RspCodeBasic.Unknown;

    /// <summary>What the player reads.</summary>
    public static string rspMsg { get; private set; } = "";

    public static string detail { get; private set; } = "";

    public static void Clear()
    {
        isError = false;
        rspCode = RspCodeBasic.Unknown;
        rspMsg = "";
        detail = "";
    }

    internal static void Set(int code, string what)
    {
        isError = true;
        rspCode = code;
        rspMsg = RspCodeBasic.GetMsg(code);
        detail = what;
    }
}
