/// <summary>One of the player's ships, with its hull and its card points. The commanded one is lit, and one that calls for help beats.</summary>
public class BattleUnitIconPanel : VaelCompiledLuaView
{
    private const float FadeTime = 0.5f, RestAlpha = 0.6f, LostAlpha = 0.4f;

    private static readonly Color _alarmText = VaelColor.HexStrToColor("FF9A8CFF");

    public CanvasGroup canvas;
    public Image icon, glow, row, hull, points;
    public Text textName;
    public Button button;

    /// <summary>Light around a ship that calls for help.</summary>
    public SceneObject alarm;

    private Color _textColor, _rowColor;
    private Action<Unit> _changeUnit = null!;
    private bool _wasOn, _isLost;

    internal Unit unit { get; private set; } = null!;

    private bool isOn => !_isLost && BattleHumanMainUnitSelect.mainUnit == unit;

    public void Init(Unit unit, Action<Unit> changeUnit)
    {
        this.unit = unit;
        _changeUnit = changeUnit;
        _textColor = textName.color;
        _rowColor = row.color;
        icon.sprite = PictureOf(unit).Live() ?? icon.sprite;
        textName.text = NameOf(unit);
        button.onClick += OnClick;
        ShowState();
        Fade(1);
    }

    public override void Update()
    {
        // Between the last hit and its end nobody else is commanded yet, and some ships rise from the dead: who is lost has left his side.
        if (!_isLost && (unit == null || !UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer).Contains(unit)))
            Lose();
        else if (!_isLost)
            ShowState();
        Fade(EngineTime.unscaledDeltaTime / FadeTime);
    }

    private void ShowState()
    {
        _wasOn = isOn;
        hull.fillAmount = (float)unit.curHp / Math.Max(unit.hp, 1);
        points.fillAmount = unit.aiLogic.Live()?.cardPlayer is { cardPointMax: > 0 } player ? player.cardPoint / player.cardPointMax : 0;
        Alarm(BattleUIHpBar.IsHullLow(unit));
    }

    private void Alarm(bool yes)
    {
        if (yes == alarm.isActive)
            return;
        alarm.isActive = yes;
        row.color = hull.color = yes ? BattleUIHpBar.alarmColor : _rowColor;
        textName.color = yes ? _alarmText : _textColor;
    }

    /// <summary>Its button stays, dark. Whoever commanded it learns whose cards he has now.</summary>
    private void Lose()
    {
        _isLost = true;
        hull.fillAmount = points.fillAmount = 0;
        Alarm(false);
        button.interactable = false;
        var next = BattleHumanMainUnitSelect.mainUnit;
        if (!Battle.isPlaying || next == null)
            return;
        VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatScene("BattleMsg", _wasOn ? "CommandedShipLost" : "ShipLost", textName.text, NameOf(next)));
    }

    private void Fade(float step)
    {
        canvas.alpha = EngineMath.MoveTowards(canvas.alpha, isOn || alarm.isActive ? 1 : _isLost ? LostAlpha : RestAlpha, step);
        glow.color = glow.color.WithAlpha(EngineMath.MoveTowards(glow.color.a, isOn ? 1 : 0, step));
    }

    internal static string NameOf(Unit unit) => unit is CustomUnit { nickName: not "" and var name }
        ? name
        : PartDefine.GetNameText(HullOf(unit));

    internal static Sprite? PictureOf(Unit unit) => PartDefine.GetIcon(HullOf(unit)) is { Length: > 0 } picture ? IconCacheManager.GetIcon("GUI/PartIcon", picture) : null;

    private static string HullOf(Unit unit) => (unit as AssembleUnit).Live()?.rootPart.Live()?.sceneObject.name ?? "";

    private void OnClick()
    {
        if (isOn || _isLost)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _changeUnit(unit);
    }
}
