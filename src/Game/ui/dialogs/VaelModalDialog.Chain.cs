/// <summary>What callers say about one use of a dialog, one after the other. Callbacks add up.</summary>
public partial class VaelModalDialog
{
    /// <summary>
    /// The manager compares ids with Equals, so a boxed 7 is found by another boxed 7.
    /// </summary>
    public VaelModalDialog SetId(object? id) => With(() => this.id = id);

    public VaelModalDialog SetExitCallback(ModalDialogExitCode code, ModalDialogExitCallback callback) => SetExitCallback([code], callback);

    public VaelModalDialog SetExitCallback(ModalDialogExitCode[] code, ModalDialogExitCallback callback) => With(() =>
    {
        // Adding to a missing entry just yields the callback, so the first needs no case of its
        // own. After A for Yes and No, then B for Yes, Yes tells A and then B, No only A.
        callDict ??= [];
        foreach (var one in code)
            callDict[one] = callDict.GetValueOrDefault(one) + callback;
    });

    public VaelModalDialog SetExitCallback(ModalDialogExitCallback callback) => With(() => exitCall += callback);
    public VaelModalDialog SetCloseCallback(ModalDialogExitCallback callback) => With(() => closeCall += callback);
    public VaelModalDialog SetHideCallback(ModalDialogExitCallback callback) => With(() => hideCall += callback);
    /// <summary>
    /// Replaces what was set before instead of adding to it; null brings back the dialog's own
    /// Hide.
    /// </summary>
    public VaelModalDialog HideImp(Action<VaelModalDialog, float>? action) => With(() => hideImp = action);
    public VaelModalDialog ShowImp(Action<VaelModalDialog, float>? action) => With(() => showImp = action);
    /// <summary>
    /// A second sound for the same code replaces the first.
    /// </summary>
    public VaelModalDialog SetExitAudio(ModalDialogExitCode code, string audio) => With(() => (audioDict ??= [])[code] = audio);

    /// <summary>Lets a caller keep the dialog from the middle of the chain.</summary>
    public VaelModalDialog GetMD(out VaelModalDialog v) => v = this;

    /// <summary>
    /// Runs the change at once; the lambda only lets each setter be a single expression that
    /// returns the dialog.
    /// </summary>
    private VaelModalDialog With(Action change)
    {
        change();
        return this;
    }
}
