/// <summary>Names the next language, and shows the agreement in it: nobody agrees to what he can't read. The game keeps the choice.</summary>
public class AgreementLanguageButton : EngineComponent
{
    public Text text;

    private static VaelLocalization.LanguageSupport next
    {
        get
        {
            // The first stands for the language of the device, and is among the others, too.
            var languages = VaelLocalization.languageSupports.Skip(1).ToList();
            var present = VaelLocalization.GetLanguageSupportFile(ZTOption.languageChoice);
            return languages[(languages.FindIndex(l => l.file == present) + 1) % languages.Count];
        }
    }

    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTOption.languageChoice.Set(next.languageChoice);
        GameLoader.LoadTexts(ZTOption.languageChoice);

        // Made anew, as all screens are: a text takes the font of its language only once.
        GetAbove<ZTMsgBoxUserAgreement>()!.sceneObject.Destroy();
        ZTMsgBoxUserAgreement.ShowWindow(showOrAgree: false);
    };

    public override void OnEnable() => text.text = next.desc;
}
