/// <summary>Numbers over ships: each touch takes the next way to show them.</summary>
public class ZT2BattleShowPopTextButton : EngineComponent
{
    private const int Modes = 3, All = 2;

    private static readonly Color _grey = new(0.5f, 0.5f, 0.5f), _tintOfAll = new(1, 1, 0.3764706f, 0.5f);

    private Color _colorText, _colorHighlight;

    /// <summary>Seen while there are numbers. The colour of its first child tells whether these are all.</summary>
    public Image highlight;

    /// <summary>Names the present way.</summary>
    public Text? textTips;

    private Image light => highlight.transform.Child(0).Get<Image>()!;

    public override void Awake()
    {
        _colorText = textTips.Live()?.color ?? _grey;
        _colorHighlight = light.color;
        Get<Button>()!.onClick += OnClick;
    }

    public override void OnEnable()
    {
        var mode = ZTOption.battleShowPopMode.value;
        light.color = mode == All ? _tintOfAll : _colorHighlight;
        highlight.sceneObject.isActive = mode > 0;
        textTips.Live()?.text = VaelLocalization.GetUI("BattleTextPopShowMode" + mode);
        textTips.Live()?.color = mode > 0 ? _colorText : _grey;
    }

    private void OnClick()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTOption.battleShowPopMode.Set((ZTOption.battleShowPopMode + 1) % Modes);
        OnEnable();
        BattleTextPopManager.UpdateMode();
        VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("BattleTextPopShowModeDesc" + ZTOption.battleShowPopMode.value),
            VaelPopupWindowHelper.GetPopupScreenPoint((textTips == null ? rect : textTips.rect)!, new Vector2(0, 1.2f)));
    }
}
