/// <summary>How far the start of the game has come. Written by the start alone; read by its screens, the lobby and scripts.</summary>
public static class ZTFirstLoadingState
{
    public const int State_OK = 0;
    public const int State_BasicInit = 1;
    public const int State_URUpdate = 2;
    public const int State_UserSignAuto = 3;
    public const int State_UserSignInput = 4;
    public const int State_ServerSelect = 5;
    public const int State_UserLogin = 6;

    public static int state;
    public static bool gameInitAndLoginOK;
    public static bool isGameStartError;

    /// <summary>1: a download failed; 2: a file is damaged.</summary>
    public static int gameStartErrorType;
    public static string gameStartErrorDetail = "";

    /// <summary>0 to 1; -1 when nobody can say.</summary>
    public static float progress;

    /// <summary>What the player reads meanwhile; may hold tags.</summary>
    public static string stateDesc = "";

    static ZTFirstLoadingState()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    public static void Reset()
    {
        state = State_BasicInit;
        progress = 0;
        stateDesc = "";
        gameInitAndLoginOK = false;
        isGameStartError = false;
        gameStartErrorType = 0;
    }
}
