using System.Xml.Serialization;

/// <summary>
/// A window within a page that is closed by its button or, if it likes, by a press beside what lies on it.
/// How it goes away is up to its owner.
/// </summary>
public class CloseEventPanel : EngineComponent, IPointerDown
{
    // The press that opened it, and the one after that, must not close it.
    private const float CloseGuard = 0.75f;

    private float _closableFrom;

    public bool clickAnywhereToClose;
    public VaelButton? buttonClose;

    [XmlIgnore] public Action? closeEvent;

    public void Init(Action? ev) => closeEvent = ev;

    public void OnClose(Action? ev) => closeEvent = ev;

    public void Close(VaelButton button) => closeEvent?.Invoke();

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        if (clickAnywhereToClose && EngineTime.unscaledTime >= _closableFrom && eventData.hit == sceneObject)
            closeEvent?.Invoke();
    }

    public override void Awake()
    {
        if (buttonClose != null)
            buttonClose.AddListener(Close);
    }

    public override void OnEnable() => _closableFrom = EngineTime.unscaledTime + CloseGuard;
}
