/// <summary>Lets the player choose the language.</summary>
public class ZTMsgBoxOption : EngineComponent
{
    /// <summary>Shows the game in the new language. Where nobody does, it counts from the next start on.</summary>
    public static Action? onLanguageChosen;

    static ZTMsgBoxOption() => GameLoop.onReset += () => onLanguageChosen = null;

    public Dropdown dropdownLanguage;

    private static int current => VaelLocalization.languageSupports.FindIndex(l => l.languageChoice == ZTOption.languageChoice.value);

    public static void ShowSubWindow() => VaelModalDialogManager.ShowWindow("MessageBoxOption").Live()?.Get<ZTMsgBoxOption>()?.Init();

    public override void Awake()
    {
        sceneObject.Need<VaelModalDialog>().hideImp = Hide;
        dropdownLanguage.onChange += OnDropValueChange;
    }

    public override void OnEnable() => Init();

    public void Init()
    {
        dropdownLanguage.options = [.. VaelLocalization.languageSupports.Select(l => l.desc)];
        dropdownLanguage.SetQuietly(current);
    }

    public void OnDropValueChange(int select)
    {
        if (select == current)
            return;
        ZTOption.languageChoice.Set(VaelLocalization.languageSupports[select].languageChoice);
        if (onLanguageChosen is not null)
            onLanguageChosen();
        else
            VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("Option", "LanguageResetApp"),
                VaelPopupWindowHelper.GetPopupScreenPoint(dropdownLanguage.rect!, new Vector2(0, 1)));
    }

    public void Hide(VaelModalDialog md, float animTime)
    {
        VaelPopupTextWindow.HideMsg();
        md.Hide(animTime);
    }
}
