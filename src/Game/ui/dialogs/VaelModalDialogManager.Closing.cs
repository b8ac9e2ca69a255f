/// <summary>The ways to close dialogs. Those that name no code use each dialog's own.</summary>
public partial class VaelModalDialogManager
{
    /// <summary>More are never open; only dialogs that open each other when they are closed get there.</summary>
    private const int MostAtOnce = 200;

    /// <summary>Closes the top dialog, unless it has only just been opened.</summary>
    public bool Exit(ModalDialogExitCode result) => ExitTop(result);

    // These close the top dialog if it is the one that is meant.
    public bool Exit(VaelModalDialog md) => IsTop(md) && ExitTop();
    public bool Exit(VaelModalDialog md, ModalDialogExitCode result) => IsTop(md) && ExitTop(result);
    public bool Exit(string MDName) => IsTop(MDName) && ExitTop();
    public bool Exit(string MDName, ModalDialogExitCode result) => IsTop(MDName) && ExitTop(result);
    public bool Exit(object? id) => IsTop(md => Equals(md.id, id)) && ExitTop();
    public bool Exit(object? id, ModalDialogExitCode result) => IsTop(md => Equals(md.id, id)) && ExitTop(result);

    // These close everything above it first.
    public bool ExitIncludeAbove(VaelModalDialog md) => ExitDownTo(Is(md));
    public bool ExitIncludeAbove(VaelModalDialog md, ModalDialogExitCode result) => ExitDownTo(Is(md), result);
    public bool ExitIncludeAbove(string MDName) => ExitDownTo(Is(MDName));
    public bool ExitIncludeAbove(string MDName, ModalDialogExitCode result) => ExitDownTo(Is(MDName), result);
    public bool ExitIncludeAbove(object? id) => ExitDownTo(Has(id));
    public bool ExitIncludeAbove(object? id, ModalDialogExitCode result) => ExitDownTo(Has(id), result);

    // These take it out of the stack, wherever it is and however new.
    public bool ExitForce(VaelModalDialog md) => ExitAnywhere(Is(md));
    public bool ExitForce(VaelModalDialog md, ModalDialogExitCode result) => ExitAnywhere(Is(md), result);
    public bool ExitForce(string MDName) => ExitAnywhere(Is(MDName));
    public bool ExitForce(string MDName, ModalDialogExitCode result) => ExitAnywhere(Is(MDName), result);
    public bool ExitForce(object? id) => ExitAnywhere(Has(id));
    public bool ExitForce(object? id, ModalDialogExitCode result) => ExitAnywhere(Has(id), result);

    /// <summary>Closes a popup together with those from which it was opened.</summary>
    public bool ExitPopup(VaelModalDialog md) => ExitPopup(md, md.defaultExitCode);

    public bool ExitPopup(VaelModalDialog md, ModalDialogExitCode result)
    {
        if (!IsTop(md) || !ExitTop(result))
            return false;
        ExitAllPopup();
        return true;
    }

    /// <summary>Closes popups from the top down to the first dialog that is none.</summary>
    public void ExitAllPopup()
    {
        while (IsTop(md => md is VaelModalDialogPopup) && ExitTop())
        {
        }
    }

    /// <summary>Closes all dialogs at once, also those that callbacks open meanwhile.</summary>
    public void ExitAll(bool enableExitCallback = false, bool showAnim = true) => CloseAll(null, showAnim, enableExitCallback);

    public void ExitAll(ModalDialogExitCode result, bool enableExitCallback = false) => CloseAll(result, isAnimated: false, enableExitCallback);

    private bool ExitTop(ModalDialogExitCode? result = null)
    {
        if (_open.Count == 0 || !_open[^1].isEnableClose)
            return false;
        Close(_open[^1], result);
        return true;
    }

    private bool ExitDownTo(Predicate<VaelModalDialog> isMeant, ModalDialogExitCode? result = null)
    {
        if (Find(isMeant).Live() is not { isEnableClose: true })
            return false;
        while (_open.Count > 0)
        {
            var isLast = isMeant(_open[^1]);
            if (!ExitTop(isLast ? result : null))
                return false;
            if (isLast)
                return true;
        }

        return false;
    }

    private bool ExitAnywhere(Predicate<VaelModalDialog> isMeant, ModalDialogExitCode? result = null)
    {
        if (Find(isMeant).Live() is not { } found)
            return false;
        Close(found, result);
        return true;
    }

    private void CloseAll(ModalDialogExitCode? result, bool isAnimated, bool tellsExit)
    {
        for (var closed = 0; _open.Count > 0 && closed < MostAtOnce; closed++)
            Close(_open[^1], result, isAnimated, tellsExit);
        if (_open.Count > 0)
            EngineLog.Error($"{_open[^1].name} opens again whenever it is closed");
    }

    /// <summary>Callbacks run when the dialog is off the stack: they may open or close others.</summary>
    private void Close(VaelModalDialog md, ModalDialogExitCode? result, bool isAnimated = true, bool tellsExit = true)
    {
        md.exitCode = result ?? md.defaultExitCode;
        _open.Remove(md);
        Unfolded.Remove(md);
        md.RunHide(isAnimated ? showHideAnimTime : 0);
        md.Tell(md.hideCall);
        if (isAnimated && md.hideAnimDelay > 0)
            Tween.After(md.hideAnimDelay, Finish).Unscaled().For(md);
        else
            Finish();

        void Finish()
        {
            Move(md.transform, panelTemplate);
            md.ReleaseGame();
            if (tellsExit)
            {
                md.Tell(md.callDict?.GetValueOrDefault(md.exitCode));
                md.Tell(md.exitCall);
            }

            md.Tell(md.closeCall);
        }
    }
}
