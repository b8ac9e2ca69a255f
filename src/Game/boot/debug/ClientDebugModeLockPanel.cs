/// <summary>Three places of the first screens that nobody sees. Who touches them in the right order asks the account service for the debug mode.</summary>
public class ClientDebugModeLockPanel : EngineComponent
{
    private const float Patience = 2;

    private string _key = "";
    private float _sinceTouch;

    public Button button1;
    public Button button2;
    public Button button3;

    /// <summary>Says that the code was right.</summary>
    public Image imageSplash;

    private static string code => VaelKeys.Get("ClientDebug.AccessCode");

    public override void Awake()
    {
        foreach (var (i, button) in new[] { button1, button2, button3 }.Index())
            button.onClick += () => (_key, _sinceTouch) = ($"{_key}{i + 1}", 0);
        imageSplash.enabled = false;
    }

    public override void Update()
    {
        if (_key != "" && _key == code)
            Apply();
        _sinceTouch += EngineTime.unscaledDeltaTime;
        if (_sinceTouch > Patience)
            _key = "";
    }

    private void Apply()
    {
        _key = "";
        imageSplash.enabled = true;
        Tween.Fade(imageSplash, 0.5f, 0.1f).From(0).Ease(Ease.Linear).Loop(4).Unscaled().Then(() => imageSplash.enabled = false);
        if (UserGlobalServer.instance != null)
            UserGlobalServer.DebugModeApply().AddRspSucc(_ => VaelLog.Info("DebugModeApply Succ")).AddRspFail(_ => VaelLog.Info("DebugModeApply Fail"));
    }
}
