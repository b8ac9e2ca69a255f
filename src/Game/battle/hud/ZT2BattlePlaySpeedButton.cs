using System.Globalization;

/// <summary>How fast the battle runs: a touch chooses, and a finger that stays hurries it. Open from some level on.</summary>
public class ZT2BattlePlaySpeedButton : EngineComponent, IPointerDown, IPointerUp
{
    /// <summary>The step while a finger stays, or while there is nothing to do.</summary>
    public const int Fastest = 2;

    /// <summary>Seconds after which a finger stays. A picture that takes long makes no tap a long press.</summary>
    private const float HoldTime = 0.4f, LongestFrame = 0.1f;

    private static readonly float[] _timeSpeed = [1, 1.5f, 2];

    static ZT2BattlePlaySpeedButton() => GameLoop.onReset += () => hasAllSteps = false;

    private static ZT2BattlePlaySpeedButton? _instance;

    /// <summary>For developers: all steps, at any level.</summary>
    public static bool hasAllSteps;

    public Text text;
    public Button button;

    private Color _color;
    private float _speed = 1, _heldTime;
    private bool _isHeld, _hurries;

    private static bool isOpen => hasAllSteps || ZTWorldData.playerBase.level >= ConfigMisc._.BattlePlaySpeedLevel;

    /// <summary>The step that the player has chosen. False without a button.</summary>
    public static bool LoadState()
    {
        if (_instance == null)
            return false;
        if (!isOpen && ZTOption.battlePlaySpeedBattle != 0)
            ZTOption.battlePlaySpeedBattle.Set(0);
        _instance.text.color = isOpen ? _instance._color : TextUtils.disableTextColor;
        _instance.SetSpeed(_timeSpeed[Math.Clamp(ZTOption.battlePlaySpeedBattle, 0, _timeSpeed.Length - 1)]);
        SystemOptionHelper.ApplyDisplayEffectLevel();
        return true;
    }

    /// <summary>Faster for the moment, if it is not yet.</summary>
    public static void SetTempSpeedUp(int speed)
    {
        if (_instance != null && ZTOption.battlePlaySpeedBattle < speed && _instance._speed < _timeSpeed[speed])
            _instance.SetSpeed(_timeSpeed[speed]);
    }

    public override void Awake()
    {
        _instance = this;
        _color = text.color;
        button.onClick += OnClick;
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        _isHeld = true;
        _hurries = false;
        _heldTime = 0;
    }

    public override void Update()
    {
        if (!_isHeld || _hurries || !isOpen || (_heldTime += Math.Min(EngineTime.unscaledDeltaTime, LongestFrame)) < HoldTime)
            return;
        _hurries = true;
        SetTempSpeedUp(Fastest);
    }

    public void OnPointerUp(PointerEvent eventData) => LetGo();
    public override void OnDisable() => LetGo();

    private void LetGo()
    {
        if (_isHeld && _hurries)
            LoadState();
        _isHeld = false;
    }

    private void OnClick()
    {
        if (_hurries)
            return;
        if (!isOpen)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
            VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatScene("Msg", "BattlePlaySpeedLevelRequire", (int)ConfigMisc._.BattlePlaySpeedLevel));
            return;
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIChange);
        ZTOption.battlePlaySpeedBattle.Set((ZTOption.battlePlaySpeedBattle + 1) % (hasAllSteps ? 3 : 2));
        LoadState();
    }

    private void SetSpeed(float speed)
    {
        _speed = speed;
        BattleFramework.SetSpeed(speed);
        text.text = string.Create(CultureInfo.InvariantCulture, $"x{speed:0.0}");
    }
}
