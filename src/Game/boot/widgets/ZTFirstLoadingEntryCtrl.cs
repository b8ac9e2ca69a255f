/// <summary>Lets testers choose between the open servers, those of the next version and their own. A click begins the game anew. Nobody else sees it.</summary>
public class ZTFirstLoadingEntryCtrl : EngineComponent
{
    private const int Preview = 1, Regression = 2;

    private static readonly VaelPerfInt _version = new("EntryCtrl_verison");
    private static ZTFirstLoadingEntryCtrl? _instance;
    private static bool _enableEntrySwitch;

    /// <summary>Names the kind; empty for the usual one.</summary>
    public Text? label;

    static ZTFirstLoadingEntryCtrl() => GameLoop.onReset += () => _enableEntrySwitch = false;

    public static bool IsPreview() => _version == Preview;
    public static bool IsRegression() => _version == Regression;

    public static void Load(bool enableEntrySwitch)
    {
        _enableEntrySwitch = enableEntrySwitch;
        _version.Load(0);
        if (!enableEntrySwitch && _version != 0)
            _version.Set(0);
        _instance.Live()?.ShowLabel();
    }

    public override void Awake()
    {
        _instance = this;
        Get<Button>()!.onClick += OnClick;
        ShowLabel();
    }

    public void OnClick()
    {
        if (_enableEntrySwitch)
        {
            _version.Set((_version + 1) % 3);
            VaelLog.Info($"EntryCtrl: Change enter to [{(IsRegression() ? "Regression" : IsPreview() ? "Preview" : "Normal")}]");
        }

        ShowLabel();
        UserAgentTool.Logout(() => ScreenLoading.GotoFirstLoading(false));
    }

    private void ShowLabel()
    {
        sceneObject.isActive = _enableEntrySwitch;
        label.Live()?.text = _version.value switch
        {
            Preview => "preview-entry",
            Regression => "regression-entry",
            _ => "",
        };
    }
}
