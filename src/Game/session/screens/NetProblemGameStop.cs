/// <summary>
/// Stops the game's time while the session is not logged in, for battles whose result counts on the server. The player waits, or goes back to the start.
/// Works only between Show and Hide.
/// </summary>
public class NetProblemGameStop : EngineComponent
{
    public SceneObject panelErrorMain;
    public SceneObject panelReloginWaiting;
    public SceneObject panelQuit;
    public Button? buttonQuit;
    public Text? textErrMsg;

    // Shorter troubles nobody needs to see.
    private const float Patience = 0.1f;

    private static NetProblemGameStop? _instance;

    private VaelTimeScaleSetting? _stop;
    private float _since;

    public static bool isInError => _instance != null && _instance._stop is not null;

    public static void Show() => SetActive(true);
    public static void Hide() => SetActive(false);

    /// <summary>Looks at once, without patience.</summary>
    public static void EndErrorCheck() => _instance.Live()?.Look(patience: 0);

    public override void Awake()
    {
        _instance = this;
        transform.localPosition = Vector3.Zero;
        panelErrorMain.isActive = false;
        if (buttonQuit != null)
            buttonQuit.onClick += Quit;
        sceneObject.isActive = false;
    }

    public override void Update() => Look(Patience);

    public override void OnDisable() => Lower();

    private static void SetActive(bool yes)
    {
        if (_instance != null)
            _instance.sceneObject.isActive = yes;
    }

    private static void Quit()
    {
        VaelUISoundPlayer.Play(VaelUISoundId.Click);
        ZTAudioPlayer.StopBGM();
        ScreenLoading.GotoFirstLoading();
    }

    private void Look(float patience)
    {
        if (GameClient.isLoginOK)
        {
            Lower();
            return;
        }

        _since += EngineTime.unscaledDeltaTime;
        if (_since <= patience)
            return;
        _stop ??= VaelTimeScaleManager.Pause();
        panelErrorMain.isActive = true;
        panelReloginWaiting.isActive = GameClient.loginState is LoginState.NoLogin or LoginState.Logining or LoginState.ReloginWaitTime;
        panelQuit.isActive = !panelReloginWaiting.isActive;
        if (textErrMsg != null)
            textErrMsg.text = GameClient.errorMsg;
    }

    private void Lower()
    {
        _since = 0;
        VaelTimeScaleManager.Unset(_stop);
        _stop = null;
        panelErrorMain.isActive = false;
    }
}
