/// <summary>A button that opens a window. The settings in which it stands come back when that is closed.</summary>
public class OptionRow : EngineComponent
{
    public string dialog = "";

    public override void Awake() => Get<Button>()!.onClick += OnClick;

    private void OnClick()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (GetAbove<VaelModalDialog>() is not { } settings)
        {
            Open();
            return;
        }

        settings.Exit(ModalDialogExitCode.Close);
        Open().Live()?.SetExitCallback(_ => VaelModalDialogManager.ShowWindow(settings.name));
    }

    protected virtual VaelModalDialog? Open() => VaelModalDialogManager.ShowWindow(dialog);
}

/// <summary>Shows the level of effects as well.</summary>
public class ZTOptionDisplayEffectButton : OptionRow
{
    public Text? textValue;

    public override void OnEnable() => textValue.Live()?.text = VaelLocalization.GetUI("Option", $"{ZTOption.displayEffectLevel.value}");

    protected override VaelModalDialog? Open() => ZTMsgBoxDisplayEffectOption.Show();
}

/// <summary>The window in which players choose how rich the pictures are.</summary>
public static class ZTMsgBoxDisplayEffectOption
{
    private const string Window = "MessageBoxDisplayEffectOption";

    /// <summary>Closes it where it is open: then there is none to give.</summary>
    public static VaelModalDialog? Show()
    {
        if (!VaelModalDialogManager.IsWindowInShown(Window))
            return VaelModalDialogManager.ShowWindow(Window);
        Hide();
        return null;
    }

    public static void Hide() => VaelModalDialogManager.ExitWindow(Window, ModalDialogExitCode.Close);
}

/// <summary>Says whose fleet belongs to this device alone.</summary>
public class OptionAccountRow : OptionRow
{
    public Text textValue;

    public override void OnEnable() => textValue.text = DataUser.instance.isGuest ? VaelLocalization.GetUI("User", "GuestShort") : "";
}

/// <summary>Only where the channel has a privacy policy to show.</summary>
public class ZTOptionPrivacyPolicy : OptionRow
{
    public ZTOptionPrivacyPolicy() => dialog = "MessageBoxPrivacyPolicy";

    public override void Awake()
    {
        base.Awake();
        sceneObject.isActive = VaelAppTool.cfg?.GetAppConfigBool("PrivacyPolicy") ?? false;
    }
}
