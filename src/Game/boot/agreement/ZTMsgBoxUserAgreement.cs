/// <summary>What the player agrees to before the first start. Later he can read it again.</summary>
public class ZTMsgBoxUserAgreement : EngineComponent
{
    private const string Name = "MessageBoxPrivacyAndAgreement";

    private float? _aboveAnswers;

    /// <summary>The start of the game waits for it.</summary>
    public static bool agree { get; private set; }

    static ZTMsgBoxUserAgreement() => GameLoop.onReset += () => agree = false;

    /// <summary>Seen by readers.</summary>
    public SceneObject panelMulti;

    /// <summary>Seen by those who have to agree.</summary>
    public SceneObject panelPrivacy;

    public ScrollView texts;
    public Text textUserAgreement;
    public Text textPrivacyPolicy;

    /// <param name="showOrAgree">True: only to read.</param>
    public static void ShowWindow(bool showOrAgree)
    {
        if (!showOrAgree)
            agree = false;
        VaelModalDialogManager.ShowWindow(Name)!
            .SetExitCallback(ModalDialogExitCode.Ok, _ => agree = true)
            .SetExitCallback(ModalDialogExitCode.Other, _ => GameLoop.Quit()) // no answer that the Escape key gives
            .Get<ZTMsgBoxUserAgreement>()!.Init(showOrAgree);
    }

    public void Init(bool isMultiType)
    {
        (panelMulti.isActive, panelPrivacy.isActive) = (isMultiType, !isMultiType);

        // Without the answers below them the texts have all the room, and whoever reads them again begins at the top.
        var edges = texts.rect!.offsetMin;
        _aboveAnswers ??= edges.Y;
        texts.rect!.offsetMin = edges with { Y = isMultiType ? edges.X : _aboveAnswers.Value };
        texts.position = Vector2.One;
    }

    public override void Start() => StartTask(LegalTexts.Fill((textUserAgreement, "UserAgreement"), (textPrivacyPolicy, "PrivacyPolicy")));
}

/// <summary>Makes a text a link to the agreement.</summary>
public class ZTUserAgreementText : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += OnClick;

    public void OnClick()
    {
        ZTMsgBoxUserAgreement.ShowWindow(showOrAgree: true);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
    }
}
