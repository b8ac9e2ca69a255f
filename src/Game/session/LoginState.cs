/// <summary>Where the session with the game server stands.</summary>
public enum LoginState
{
    Init = 0,

    /// <summary>A login begins as soon as there is a line.</summary>
    NoLogin = 1,
    Logining = 2,
    OK = 3,

    /// <summary>The line broke; the player's data is brought up to date once it is back.</summary>
    BackgroundPullWaitReconnect = 4,
    BackgroundPullReady = 5,
    BackgroundPulling = 6,

    /// <summary>A fault that a new login mends; it begins in a second.</summary>
    ReloginWaitTime = 7,

    /// <summary>The line broke during a login.</summary>
    ReloginWaitReconnect = 8,
    ResumeChecking = 9,
    Error = 10,
}

/// <summary>What follows an error of the session.</summary>
public enum ErrorHandlingType
{
    /// <summary>Whoever asked for the login sees to it.</summary>
    _None = 0,

    /// <summary>The player can go back to the first screen.</summary>
    ReturnToFirstMenu = 1,

    /// <summary>The program ends after a countdown.</summary>
    FaultForceQuit = 2,
}
