/// <summary>A button that turns one option on and off. The whole row takes the touch.</summary>
public abstract class OptionSwitch : EngineComponent
{
    /// <summary>Seen while the option is on.</summary>
    public SceneObject highlight;

    protected abstract VaelPerfBool option { get; }

    public override void Awake() => Get<Button>()!.onClick += OnClick;

    public override void OnEnable() => highlight.isActive = option;

    protected virtual void OnChange()
    {
    }

    private void OnClick()
    {
        option.Set(!option);
        OnChange();
        highlight.isActive = option;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
    }
}

public class ZTOptionSoundButton : OptionSwitch
{
    protected override VaelPerfBool option => ZTOption.soundEnable;
    protected override void OnChange() => ZTAudioPlayer.ApplyOption();
}

public class ZTOptionMusicButton : OptionSwitch
{
    protected override VaelPerfBool option => ZTOption.musicEnable;
    protected override void OnChange() => ZTAudioPlayer.ApplyOption();
}

public class ZT2BattleShowHpBarButton : OptionSwitch
{
    protected override VaelPerfBool option => ZTOption.battleShowHpBar;
}

/// <summary>Numbers over ships: each touch takes the next way to show them.</summary>
public class ZT2BattleShowPopTextButton : EngineComponent
{
    private const int Modes = 3;

    /// <summary>Names the present one.</summary>
    public Text textTips;

    public override void Awake() => Get<Button>()!.onClick += OnClick;

    public override void OnEnable() => textTips.text = VaelLocalization.GetUI("BattleTextPopShowMode" + ZTOption.battleShowPopMode.value);

    private void OnClick()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTOption.battleShowPopMode.Set((ZTOption.battleShowPopMode + 1) % Modes);
        OnEnable();
        VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("BattleTextPopShowModeDesc" + ZTOption.battleShowPopMode.value),
            VaelPopupWindowHelper.GetPopupScreenPoint(textTips.rect!, new Vector2(0, 1.2f)));
    }
}
