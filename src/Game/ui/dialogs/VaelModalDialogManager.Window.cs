/// <summary>Opens dialogs of the global manager from anywhere. Without one nothing happens.</summary>
public partial class VaelModalDialogManager
{
    public static VaelModalDialog? ShowWindow(string msgBoxName) => instance.Live()?.Show(msgBoxName);

    /// <summary>
    /// Init is needed because the dialog's reset drops callbacks but not texts, and words from the
    /// last use would show. Null if there is no manager, no such dialog or no message box on it.
    /// </summary>
    public static VaelMessageBox? ShowWindow_MessageBoxOK() => ShowWindow(MESSAGEBOX_OK).Live()?.Get<VaelMessageBox>()?.Init();

    public static VaelMessageBox? ShowWindow_MessageBoxYesNo() => ShowWindow(MESSAGEBOX_YES_NO).Live()?.Get<VaelMessageBox>()?.Init();

    /// <summary>Asks before something is lost. Yes is User1 there, so that Enter does not say it.</summary>
    public static VaelMessageBox? ShowWindow_MessageBoxLoss() => ShowWindow("MessageBoxLoss").Live()?.Get<VaelMessageBox>()?.Init();

    /// <summary>Takes the callbacks as a table, which the dialog then owns.</summary>
    public static SceneObject? ShowOld(string msgBoxName, Dictionary<ModalDialogExitCode, ModalDialogExitCallback>? callbacks = null)
    {
        if (ShowWindow(msgBoxName).Live() is not { } dialog)
            return null;
        // Set after the show, which forgets earlier callbacks. The table is not copied, so a later
        // SetExitCallback on the dialog also writes into the caller's.
        dialog.callDict = callbacks;
        return dialog.sceneObject;
    }

    /// <summary>
    /// Closes whichever dialog is on top, but not one still within its guard time; the caller isn't
    /// told which happened.
    /// </summary>
    public static void ExitWindow(ModalDialogExitCode result) => instance.Live()?.Exit(result);
    /// <summary>
    /// False, with nothing closed, unless the dialog meant is on top and past its guard time.
    /// </summary>
    public static bool ExitWindow(VaelModalDialog md, ModalDialogExitCode result) => instance.Live()?.Exit(md, result) ?? false;
    public static bool ExitWindow(string name, ModalDialogExitCode result) => instance.Live()?.Exit(name, result) ?? false;
    /// <summary>
    /// An argument typed as string picks the overload for names; to search by an id that is a
    /// string, cast it to object.
    /// </summary>
    public static bool ExitWindow(object? id, ModalDialogExitCode result) => instance.Live()?.Exit(id, result) ?? false;

    /// <summary>
    /// With A below B below C, closing A with Yes closes C and B with their own default codes, then
    /// A with Yes. If A is too new nothing closes; if one above it is, closing stops there and the
    /// result is false.
    /// </summary>
    public static bool ExitWindowIncludeAbove(VaelModalDialog md, ModalDialogExitCode result) => instance.Live()?.ExitIncludeAbove(md, result) ?? false;
    public static bool ExitWindowIncludeAbove(string name, ModalDialogExitCode result) => instance.Live()?.ExitIncludeAbove(name, result) ?? false;
    public static bool ExitWindowIncludeAbove(object? id, ModalDialogExitCode result) => instance.Live()?.ExitIncludeAbove(id, result) ?? false;

    /// <summary>
    /// Takes the dialog out from any place in the stack, ignoring the guard time, and leaves those
    /// above it open.
    /// </summary>
    public static bool ExitWindowForce(VaelModalDialog md, ModalDialogExitCode result) => instance.Live()?.ExitForce(md, result) ?? false;
    public static bool ExitWindowForce(string name, ModalDialogExitCode result) => instance.Live()?.ExitForce(name, result) ?? false;
    public static bool ExitWindowForce(object? id, ModalDialogExitCode result) => instance.Live()?.ExitForce(id, result) ?? false;

    /// <summary>
    /// Skips callDict and exitCall, but hideCall and closeCall are still told.
    /// </summary>
    public static void ExitAllWindow() => instance.Live()?.ExitAll(enableExitCallback: false, showAnim: true);
    /// <summary>
    /// Gives each dialog this code, and closes without animation or waiting for hideAnimDelay.
    /// </summary>
    public static void ExitAllWindow(ModalDialogExitCode result) => instance.Live()?.ExitAll(result, enableExitCallback: false);

    public static bool IsWindowInShown(string name) => instance.Live()?.IsInShown(name) ?? false;
    public static bool IsWindowInShown(object? id) => instance.Live()?.IsInShown(id) ?? false;
    /// <summary>
    /// Answers only whether the dialog is shown; it doesn't hand it out.
    /// </summary>
    public static bool FindWindow(string name) => IsWindowInShown(name);
    public static bool FindWindow(object? id) => IsWindowInShown(id);
    public static bool IsTopWindow(string name) => instance.Live()?.IsTop(name) ?? false;
    public static bool IsTopWindow(object? id) => instance.Live()?.IsTop(id) ?? false;
}
