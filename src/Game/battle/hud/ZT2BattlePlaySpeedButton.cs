using System.Globalization;

/// <summary>How fast the battle runs. Open from some level on.</summary>
public class ZT2BattlePlaySpeedButton : EngineComponent
{
    private static readonly float[] _timeSpeed = [1, 1.5f, 2];

    static ZT2BattlePlaySpeedButton() => GameLoop.onReset += () => hasAllSteps = false;

    private static ZT2BattlePlaySpeedButton? _instance;

    /// <summary>For developers: all steps, at any level.</summary>
    public static bool hasAllSteps;

    public Text text;
    public Button button;

    private Color _color;
    private float _speed = 1;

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

    private void OnClick()
    {
        if (!isOpen)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
            VaelPopupTextWindow.ShowBeside(VaelLocalization.FormatScene("Msg", "BattlePlaySpeedLevelRequire", (int)ConfigMisc._.BattlePlaySpeedLevel), rect!);
            return;
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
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
