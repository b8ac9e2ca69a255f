using System.Collections;

/// <summary>A text as large as it needs, standing on the point, or as near to it as it hides nothing.</summary>
public class VaelPopupTextWindow : PopupMessage<VaelPopupTextWindow, Text>
{
    public static void ShowMsgWithKey(string msgKey, Vector2 position, float showTime = 15) =>
        ShowMsg(VaelLocalization.GetScene("Msg", msgKey), position, showTime);

    /// <summary>Above what was pressed last.</summary>
    public static void ShowMsgWithKey(string msgKey, float showTime = 15) =>
        ShowMsgWithKey(msgKey, PointerEvents.selected.Live() is { } pressed ? Above(pressed) : new Vector2(Screen.width / 2, Screen.height / 4), showTime);

    private bool _hangs;

    public static void ShowMsgBeside(string msgKey, RectTransform control) => ShowBeside(VaelLocalization.GetScene("Msg", msgKey), control);

    /// <summary>Beside a control, where there is more room: below one in the upper half of the screen, above one in the lower half.</summary>
    public static void ShowBeside(string msg, RectTransform control, float showTime = 15) =>
        Show(msg, VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var hangs, control), hangs, showTime);

    public static void ShowBelow(string msg, RectTransform control) =>
        Show(msg, VaelPopupWindowHelper.GetPopupScreenPoint(control, new Vector2(0, -1)), hangs: true);

    protected override void Place(Vector2 point)
    {
        var height = FitText().Y + 60;
        transform.localPosition = new Vector3(point.X, point.Y + (_hangs ? -height : height) / 2, transform.localPosition.Z);
        StartTask(StepAside());
    }

    /// <summary>The page may still be changing with what is told here.</summary>
    private IEnumerator StepAside()
    {
        yield return WaitEndOfFrame.next;
        var dialog = VaelModalDialogManager.instance.Live()?.top;
        rect!.KeepClearOf(dialog == null ? transform.root : dialog.transform);
    }

    private static void Show(string msg, Vector2 point, bool hangs, float showTime = 15)
    {
        if (inst.Live() is not { } window)
            return;
        window._hangs = hangs;
        ShowMsg(msg, point, showTime);
        window._hangs = false;
    }

    private static Vector2 Above(SceneObject what) =>
        what.rect.Live() is { } box
            ? VaelPopupWindowHelper.GetPopupScreenPoint(box, new Vector2(0, 1))
            : what.transform.ToScreen(what.transform.position.Flat());
}

/// <summary>A text of fixed width that grows up and to the right from the point.</summary>
public class VaelPopupFixWidthWindow : PopupMessage<VaelPopupFixWidthWindow, Text>
{
    protected override void Place(Vector2 point) => transform.localPosition = new Vector3(point + FitText() / 2, transform.localPosition.Z);
}

/// <summary>A text in a window of fixed size.</summary>
public class VaelPopupFixWindow : PopupMessage<VaelPopupFixWindow, Text>
{
    protected override void Place(Vector2 point) => transform.localPosition = new Vector3(point, transform.localPosition.Z);
}
