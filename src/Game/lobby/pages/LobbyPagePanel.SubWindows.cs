// What a page shows of itself can change while it is open. Each change can be undone, and the way back of the lobby does that first.
public partial class LobbyPagePanel
{
    private const int MostBackups = 30;

    /// <summary>What was shown before, newest last.</summary>
    private readonly List<(string subWindow, object? data)> _backups = [];

    /// <summary>Opens a dialog and gives it.</summary>
    public delegate VaelModalDialog? ShowModalDialogCallback();

    private static LobbyPageManager pages => LobbyPageManager.instance!;
    private static LobbyPageGoBackButton? backButton => LobbyPageGoBackButton.instance;

    /// <summary>Shows the way back, if there is a page to go back to.</summary>
    public void ShowGoBackButton(Action? action)
    {
        var time = LobbyPageManager.switchTime / 2;
        if (LobbyPageManager.GetCallHistoryCount() == 0)
            backButton.Live()?.Hide(time);
        else
            Offer(action, time, 2 * time);
    }

    public void ShowPageGoBackButton() => ShowGoBackButton(() => pages.GoBack());

    /// <summary>Presses the way back.</summary>
    public bool GoBack() => backButton.Live()?.Call() ?? false;

    /// <summary>Shows another part of the page; the way back leads to the present one.</summary>
    /// <param name="funcGoBack">What the way back does meanwhile; null leaves it as it is.</param>
    /// <param name="delayShowFunc">Called when the old part is gone.</param>
    /// <param name="time">Seconds; below -1 half of the time that pages take.</param>
    public void ChangeSubWindow(string subWindow, object? data = null, Action? funcGoBack = null,
        Action? delayShowFunc = null, bool showMask = false, float time = -1)
    {
        time = Resolve(time);
        if (subWindow == this.subWindow)
        {
            Offer(funcGoBack, time, 2 * time);
            return;
        }

        _backups.Add((this.subWindow, this.data));
        if (_backups.Count > MostBackups)
            _backups.RemoveAt(0);
        ChangeSubWindowFlat(subWindow, data);

        if (funcGoBack is not null && delayShowFunc is not null)
        {
            backButton.Live()?.Hide();
            backButton.Live()?.Show(funcGoBack, time, time);
            backButton.Live()?.DisableLock(3 * time);
        }
        else if (funcGoBack is not null)
        {
            Offer(funcGoBack, time, 2 * time);
        }

        Later(delayShowFunc, showMask, time);
    }

    /// <summary>Shows another part of the page, with no way back.</summary>
    public void ChangeSubWindowFlat(string subWindow, object? data = null)
    {
        this.subWindow = subWindow;
        this.data = data;
        pages.SavePageSubWindowToCallHistory();
    }

    public void ChangeSubWindowFlatEx(string subWindow, object? data = null, bool showMask = false, Action? delayShowFunc = null, float time = -1)
    {
        ChangeSubWindowFlat(subWindow, data);
        if (showMask)
            pages.ShowSwitchMask(delayShowFunc, Resolve(time));
    }

    /// <summary>A dialog within the page: the way back closes it, and whatever closes it leads back.</summary>
    public void ChangeSubWindowForInPageMsgBox(VaelModalDialog? md, string subWindow, object? data = null)
    {
        // Nothing would ever close it.
        if (md == null)
            return;
        ChangeSubWindow(subWindow, data, CloseDialog);
        md.SetExitCallback(_ => Back());
    }

    /// <summary>A dialog within the page that opens when the old part is gone. Without one the page comes back at once.</summary>
    public void ChangeSubWindowForInPageMsgBox2(ShowModalDialogCallback showDialogFunc, string subWindow,
        object? data = null, bool showMask = false, float time = -1)
    {
        ChangeSubWindow(subWindow, data, CloseDialog, Open, showMask, time);

        void Open()
        {
            VaelModalDialog? dialog = null;
            Guard(() => dialog = showDialogFunc());
            if (dialog != null)
            {
                dialog.SetExitCallback(_ => Back()).SetHideCallback(_ => PrepareBack());
                return;
            }

            PrepareBack();
            Back();
        }
    }

    /// <summary>Shows what was shown before.</summary>
    public virtual void ExecuteBackFromSubWindow()
    {
        var (before, itsData) = _backups.Count > 0 ? _backups[^1] : ("", null);
        if (_backups.Count > 0)
            _backups.RemoveAt(_backups.Count - 1);
        ChangeSubWindowFlat(before, itsData);
        Restore();
    }

    /// <summary>Takes the way back away; the caller shows what was before.</summary>
    public virtual void PrepareBackFromSubWindow(Action? delayShowFunc = null, bool showMask = false, float time = -1)
    {
        time = Resolve(time);
        backButton.Live()?.Hide(time);
        Later(delayShowFunc, showMask, time);
    }

    /// <summary>Does both, when the present part is gone.</summary>
    public virtual void BackFromSubWindow2(Action? delayShowFunc = null, bool showMask = false, float time = -1) =>
        PrepareBackFromSubWindow(!showMask && delayShowFunc is null ? null : () =>
        {
            ExecuteBackFromSubWindow();
            delayShowFunc?.Invoke();
        }, showMask, time);

    protected void ClearSubWindowBackupStack() => _backups.Clear();

    private static float Resolve(float time) => time < -1 ? LobbyPageManager.switchTime / 2 : time;

    private static void PrepareBack() => LobbyPageManager.CurPage.Live()?.PrepareBackFromSubWindow();
    private static void Back() => LobbyPageManager.CurPage.Live()?.ExecuteBackFromSubWindow();
    private static void CloseDialog() => LobbyPageManager.pageMDManager.Live()?.Exit(ModalDialogExitCode.Close);

    private static void Offer(Action? action, float time, float rest)
    {
        if (backButton.Live() is not { } button)
            return;
        if (button.shown)
            button.ChangeCallback(action);
        else
            button.Show(action, time);
        button.DisableLock(rest);
    }

    private static void Later(Action? call, bool showMask, float time)
    {
        if (showMask)
            pages.ShowSwitchMask(call, time);
        else if (call is not null)
            Tween.After(Math.Max(0, time), call).Unscaled();
    }
}
