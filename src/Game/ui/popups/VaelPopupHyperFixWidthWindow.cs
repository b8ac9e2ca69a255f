/// <summary>A text with pictures and links. Touches on it belong to the links; one beside it closes it.</summary>
public class VaelPopupHyperFixWidthWindow : PopupMessage<VaelPopupHyperFixWidthWindow, InlineText>
{
    protected override bool isTouchedAway => OutsideTouch.Began(transform);

    protected override void Place(Vector2 point) => transform.localPosition = new Vector3(point + FitText() / 2, transform.localPosition.Z);
}

/// <summary>For long texts; it can stand beside the other one.</summary>
public class VaelPopupHyperFixWidthLongWindow : VaelPopupHyperFixWidthWindow
{
    public static new VaelPopupHyperFixWidthLongWindow? inst;

    public static new void ShowMsg(string msg, Vector2 position, float showTime = 15, object? callerId = null) =>
        inst.Live()?.Show(msg, position, showTime, callerId);

    public static new void HideMsg(object? callerId = null) => inst.Live()?.Hide(callerId);

    public override void Awake()
    {
        inst = this;
        sceneObject.isActive = false;
    }
}
