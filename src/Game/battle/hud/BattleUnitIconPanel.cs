/// <summary>One of the player's ships, with its hull. The commanded one is lit, and one that calls for help beats.</summary>
public class BattleUnitIconPanel : VaelCompiledLuaView
{
    private const float FadeTime = 0.5f, RestAlpha = 0.6f;

    private static readonly Color _alarmText = VaelColor.HexStrToColor("FF9A8CFF");

    public CanvasGroup canvas;
    public Image icon, glow, row, hull;
    public Text textName;
    public Button button;

    /// <summary>Light around a ship that calls for help.</summary>
    public SceneObject alarm;

    private Color _textColor, _rowColor;
    private Action<Unit> _changeUnit = null!;
    private Unit _unit = null!;

    private bool isOn => BattleHumanMainUnitSelect.mainUnit == _unit;

    public void Init(Unit unit, Action<Unit> changeUnit)
    {
        _unit = unit;
        _changeUnit = changeUnit;
        _textColor = textName.color;
        _rowColor = row.color;
        var part = (unit as AssembleUnit).Live()?.rootPart.Live()?.sceneObject.name ?? "";
        if (PartDefine.GetIcon(part) is { Length: > 0 } picture)
            icon.sprite = IconCacheManager.GetIcon("GUI/PartIcon", picture);
        textName.text = NameOf(unit);
        button.onClick += OnClick;
        ShowHull();
        Fade(1);
    }

    public override void Update()
    {
        if (_unit != null)
            ShowHull();
        Fade(EngineTime.unscaledDeltaTime / FadeTime);
    }

    private void ShowHull()
    {
        hull.fillAmount = (float)_unit.curHp / Math.Max(_unit.hp, 1);
        var calls = _unit.isAlive && BattleUIHpBar.IsHullLow(_unit);
        if (calls == alarm.isActive)
            return;
        alarm.isActive = calls;
        row.color = hull.color = calls ? BattleUIHpBar.alarmColor : _rowColor;
        textName.color = calls ? _alarmText : _textColor;
    }

    private void Fade(float step)
    {
        canvas.alpha = EngineMath.MoveTowards(canvas.alpha, isOn || alarm.isActive ? 1 : RestAlpha, step);
        glow.color = glow.color.WithAlpha(EngineMath.MoveTowards(glow.color.a, isOn ? 1 : 0, step));
    }

    internal static string NameOf(Unit unit) => unit is CustomUnit { nickName: not "" and var name }
        ? name
        : PartDefine.GetNameText((unit as AssembleUnit).Live()?.rootPart.Live()?.sceneObject.name ?? "");

    private void OnClick()
    {
        if (isOn || _unit == null || !_unit.isAlive)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _changeUnit(_unit);
    }
}
