/// <summary>A dialog that tells something, line by line. Without an answer to give, Enter and Space go on as a touch does.</summary>
public interface ITelling : IPointerDown;

/// <summary>The top dialog has the keys: Enter gives its main answer, Escape the one that closes it, Tab walks through it.</summary>
public partial class VaelModalDialogManager
{
    private static readonly ModalDialogExitCode[] _mainAnswers = [ModalDialogExitCode.Ok, ModalDialogExitCode.Yes];
    private static readonly ModalDialogExitCode[] _closingAnswers = [ModalDialogExitCode.Close, ModalDialogExitCode.Cancel, ModalDialogExitCode.No];

    /// <summary>In which the player types.</summary>
    private InputField? _field;

    /// <summary>Lies around the control that Tab has reached.</summary>
    private SceneObject? _mark;

    public override void Update()
    {
        // A field that Enter or Escape has just ended took that key for itself. An empty one leaves Escape to the dialog.
        var field = _field;
        _field = PointerEvents.selected.Live()?.Get<InputField>();
        field = _field.Live() ?? field.Live();
        if (_mark != null && _mark.transform.parent?.sceneObject != PointerEvents.selected)
            _mark.Destroy();
        if (_open.Count == 0 || _open[^1].Live() is not { shown: true, isEnableClose: true } top)
            return;

        var reached = _mark == null ? null : PointerEvents.selected;
        if (Input.IsTyped(Key.Tab))
            Walk(top, Input.IsHeld(Key.Shift) ? -1 : 1);
        else if (field != null && (field.text != "" || !Input.WasPressed(Key.Escape)))
            return;
        else if (Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter))
            _ = Press(reached.Live() ?? Answer(top, _mainAnswers)) || GoOn(top);
        else if (Input.WasPressed(Key.Space))
            _ = Press(reached) || GoOn(top);
        else if (Input.WasPressed(Key.Escape) && !PopupMessage.hasEscape && !Press(Answer(top, _closingAnswers).Live() ?? OnlyAnswer(top)))
            CloseBeside(top);
    }

    private static SceneObject? Answer(VaelModalDialog dialog, ModalDialogExitCode[] codes)
    {
        var answers = dialog.sceneObject.GetAllBelow<VaelModalDialogButton>();
        return codes.Select(code => answers.Find(a => a.mb == code)).FirstOrDefault(a => a != null).Live()?.sceneObject;
    }

    private static SceneObject? OnlyAnswer(VaelModalDialog dialog) =>
        dialog.sceneObject.GetAllBelow<VaelModalDialogButton>() is { Count: 1 } answers ? answers[0].sceneObject : null;

    private static bool GoOn(VaelModalDialog dialog)
    {
        var told = dialog.GetBelow<ITelling>();
        told?.OnPointerDown(new PointerEvent());
        return told is not null;
    }

    /// <summary>Does what a tap beside the dialog does: closes it, or goes on with a story. Of popups it closes only the newest.</summary>
    private static void CloseBeside(VaelModalDialog dialog)
    {
        if (dialog is VaelModalDialogPopup)
            dialog.Exit();
        else if (dialog.GetBelow<VaelModalDialogBlockExit>() is { } shade)
            DialogExit.Exit(shade, dialog, shade.defaultExitCode);
        else
            GoOn(dialog);
    }

    /// <summary>Keys press only what a finger could press as well: something may lie above the dialog.</summary>
    private static bool Press(SceneObject? button)
    {
        if (button == null || button.Get<Control>() is not { isUsable: true } || !IsInReach(button))
            return false;
        return PointerEvents.Deliver<IPointerClick>(button, static (h, e) => h.OnPointerClick(e), new PointerEvent { hit = button, pressHit = button });
    }

    private static bool IsInReach(SceneObject button)
    {
        var center = Vector2.Transform(button.rect!.rectangle.center, button.transform.localToWorld);
        var touched = PointerTargets.First(button.transform.ToScreen(center))?.sceneObject;
        return PointerEvents.FindHandler<ISelect>(touched) == button;
    }

    private void Walk(VaelModalDialog dialog, int by)
    {
        var all = dialog.sceneObject.GetAllBelow<Control>().FindAll(c => c.isUsable && IsInReach(c.sceneObject));
        if (all.Count == 0)
            return;
        var at = all.FindIndex(c => c.sceneObject == PointerEvents.selected);
        var next = all[at < 0 ? by > 0 ? 0 : all.Count - 1 : (at + by + all.Count) % all.Count].sceneObject;
        PointerEvents.selected = next;
        _mark.Live()?.Destroy();
        _mark = Resources.Load<SceneObject>("GUI/Skin/KeyMark")!.Copy(next.transform);
    }
}
