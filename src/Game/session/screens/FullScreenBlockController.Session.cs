using System.Globalization;

// Shows the player how the session with the server stands, and the way on when it is lost.
public partial class FullScreenBlockController
{
    private const string QuitTimeKey = "AppFaultQuitTime";
    private const float TimeToTell = 10, TimeToRemind = 60;

    // Each covers the screen and says what the game waits for.
    public VaelFullScreenBlock logining;
    public VaelFullScreenBlock connecting;
    public VaelFullScreenBlock rspWaiting;
    public VaelFullScreenBlock error;

    /// <summary>The two headings of an error: only one of them speaks of the line.</summary>
    public SceneObject? lineLost, otherFault;

    public Text? errorMsg;

    /// <summary>Leads back to the first screen.</summary>
    public Button? buttonQuit;

    /// <summary>Shown in its place when the game will end by itself.</summary>
    public SceneObject? quitApplicationTips;

    public Text? textQuitTimer;

    /// <summary>Off where a scene has screens of its own for that.</summary>
    public bool showGameClientState = true;

    private float _untilQuit = 15, _untilTold;
    private bool _hidesLesson, _isRefused;

    /// <summary>Says after a while that an answer is awaited, unless the session's own screens say so already.</summary>
    public static void ShowCommonRspWaitingScreen(IVaelRequest r, bool hard = false, float fadeTime = -1, float delayTime = -1) =>
        instance.Live()?.ShowCommonRspWaiting(r, hard, fadeTime, delayTime);

    /// <summary>False right after the game had to end itself, so that it does not begin the same again.</summary>
    public static bool CheckAppFaultQuitTime() =>
        Math.Abs((DateTime.Now - VaelDateTime.StringToDateTime(Preferences.GetString(QuitTimeKey, ""))).TotalSeconds) >= 5;

    public static void SaveAppFaultQuitTime() => Preferences.SetString(QuitTimeKey, VaelDateTime.DateTimeToString(DateTime.Now));

    public void ShowCommonRspWaiting(IVaelRequest r, bool hard, float fadeTime = -1, float delayTime = -1)
    {
        if (GameClient.loginState is LoginState.OK or LoginState.Init && !rspWaitingDelay.shown)
            ShowUntilAnswer(r, () => rspWaitingDelay.Show(1, hard, fadeTime, delayTime), () => rspWaitingDelay.Hide(hard, fadeTime, delayTime: 0));
    }

    public override void Awake()
    {
        base.Awake();
        if (buttonQuit == null)
            return;
        buttonQuit.onClick += Quit;
        buttonQuit.sceneObject.isActive = false;
    }

    public override void Update()
    {
        if (!showGameClientState || !GameClient.isInstanced)
            return;
        _isRefused |= GameClient.ANRequestManager.rspError && GameClient.ANRequestManager.rspCode == RspCodeBasic.ClientError;
        if (GameClient.loginState == LoginState.Error)
        {
            Show(error);
            ShowError(GameClient.errorHandlingType);
        }
        else if (NetProblemGameStop.isInError)
        {
            Show(null);
        }
        else if (GameClient.isLoginRunnable)
        {
            Show(GameClient.isUnsaved ? connecting : GameClient.ANRequestManager.inBusy ? rspWaiting : null);
            TellOfLostLine();
            TellOfRefusal();
        }
        else if (GameClient.isInLogining)
        {
            Show(logining);
        }
        else if (!GameClient.isConnectionOK)
        {
            Show(connecting);
        }
    }

    /// <summary>Whoever only looks around is not stopped. He should know all the same why nothing can be bought.</summary>
    private void TellOfLostLine()
    {
        if (GameClient.isConnectionOK || GameClient.isUnsaved || GameClient.isFighting)
            _untilTold = TimeToTell;
        _untilTold -= EngineTime.unscaledDeltaTime;
        if (_untilTold > 0)
            return;
        _untilTold = TimeToRemind;
        VaelMsgScrollManager.ShowMsg(VaelLocalization.GetUI("Default", "LineCut"));
    }

    /// <summary>The session has begun anew, and the player sees his things as they were before his last change.</summary>
    private void TellOfRefusal()
    {
        if (_isRefused && !GameClient.ANRequestManager.rspError)
        {
            _isRefused = false;
            VaelMsgScrollManager.ShowMsg(VaelLocalization.GetUI("Default", "ChangeRefused"));
        }
    }

    private static void Quit()
    {
        VaelUISoundPlayer.Play(VaelUISoundId.Click);
        ZTAudioPlayer.StopBGM();
        ScreenLoading.GotoFirstLoading();
        GameClient.Free();
    }

    /// <summary>Where the fault was found helps those whom the player asks for help. It stands below what he reads.</summary>
    private static string InTwoLines(string message) =>
        message is [.., '-', _, _] ? $"{message[..^3]}\n({GameClient.errorRspCode}{message[^3..]})" : message;

    /// <summary>Of the four, this one alone.</summary>
    private void Show(VaelFullScreenBlock? shown)
    {
        foreach (var block in new[] { logining, connecting, rspWaiting, error })
            if (block == shown)
                block.Show();
            else
                block.Hide();

        // A lesson would lie over it, and over the way back. It goes on when the line does.
        var hides = NetProblemGameStop.isInError || (shown != null && shown != rspWaiting);
        if (hides || _hidesLesson)
            VaelUIGuide.Hide(_hidesLesson = hides);
    }

    private void ShowError(ErrorHandlingType handling)
    {
        if (errorMsg != null)
            errorMsg.text = InTwoLines(GameClient.errorMsg);
        var isLine = GameClient.errorRspCode is RspCodeBasic.NoConnection or RspCodeBasic.RspTimeout or RspCodeBasic.GiveUp;
        if (lineLost != null)
            lineLost.isActive = isLine;
        if (otherFault != null)
            otherFault.isActive = !isLine;
        if (buttonQuit != null)
            buttonQuit.sceneObject.isActive = handling == ErrorHandlingType.ReturnToFirstMenu;
        if (quitApplicationTips != null)
            quitApplicationTips.isActive = handling == ErrorHandlingType.FaultForceQuit;
        if (handling != ErrorHandlingType.FaultForceQuit)
            return;

        _untilQuit -= EngineTime.unscaledDeltaTime;
        if (textQuitTimer != null)
            textQuitTimer.text = _untilQuit.ToString("F0", CultureInfo.InvariantCulture);
        if (_untilQuit >= 0)
            return;
        _untilQuit = 30;
        SaveAppFaultQuitTime();
        GameLoop.Quit(-1);
    }
}
