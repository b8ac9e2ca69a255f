/// <summary>The sign that tells for which ages the game is. It comes up quietly, when the first picture has been seen.</summary>
public class AgeAppropriateTipsEntryButton : EngineComponent
{
    public override void Awake() => Get<Button>()!.onClick += OnClick;

    public override void OnEnable() => Tween.Fade(Get<Image>()!, 1, 2).From(0).Delay(5).Unscaled();

    private static void OnClick()
    {
        if (VaelAppTool.cfg?.GetAppConfigBool("AgeAppropriateTips") != true)
            return;
        VaelModalDialogManager.ShowWindow("MessageBoxAgeAppropriateTips");
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
    }
}

/// <summary>Says why.</summary>
public class MsgBoxAgeAppropriateTips : EngineComponent
{
    public Text textMessage;

    public override void Start() => StartTask(LegalTexts.Fill((textMessage, "AgeAppropriateTips")));
}
