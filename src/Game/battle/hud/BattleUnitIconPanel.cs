/// <summary>One of the player's ships. The commanded one is lit.</summary>
public class BattleUnitIconPanel : VaelCompiledLuaView
{
    private const float FadeTime = 0.5f, RestAlpha = 0.5f;

    public Image icon, glow;
    public Text textName;
    public Button button;

    private CanvasGroup _canvas = null!;
    private Action<Unit> _changeUnit = null!;
    private Unit _unit = null!;

    private bool isOn => BattleHumanMainUnitSelect.mainUnit == _unit;

    public void Init(Unit unit, Action<Unit> changeUnit)
    {
        _unit = unit;
        _changeUnit = changeUnit;
        _canvas = sceneObject.Need<CanvasGroup>();
        var part = (unit as AssembleUnit).Live()?.rootPart.Live()?.sceneObject.name ?? "";
        if (PartDefine.GetIcon(part) is { Length: > 0 } picture)
            icon.sprite = IconCacheManager.GetIcon("GUI/PartIcon", picture);
        textName.text = NameOf(unit);
        button.onClick += OnClick;
        Fade(1);
    }

    public override void Update() => Fade(EngineTime.unscaledDeltaTime / FadeTime);

    private void Fade(float step)
    {
        _canvas.alpha = EngineMath.MoveTowards(_canvas.alpha, isOn ? 1 : RestAlpha, step);
        glow.color = glow.color.WithAlpha(EngineMath.MoveTowards(glow.color.a, isOn ? 1 : 0, step));
    }

    private static string NameOf(Unit unit) => unit is CustomUnit { nickName: not "" and var name }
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
