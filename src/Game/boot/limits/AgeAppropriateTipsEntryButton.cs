/// <summary>The sign that tells for which ages the game is, where that has to be told. It comes up quietly, when the first picture has been seen.</summary>
public class AgeAppropriateTipsEntryButton : EngineComponent
{
    public override void Awake()
    {
        Get<Button>()!.onClick += OnClick;
        sceneObject.isActive = VaelAppTool.cfg?.GetAppConfigBool("AgeAppropriateTips") == true;
    }

    public override void OnEnable() => Tween.Fade(sceneObject.Need<CanvasGroup>(), 1, 2).From(0).Delay(5).Unscaled();

    private static void OnClick()
    {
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
