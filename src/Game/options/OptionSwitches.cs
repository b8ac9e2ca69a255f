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
