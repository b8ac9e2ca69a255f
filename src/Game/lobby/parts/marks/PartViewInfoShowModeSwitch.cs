/// <summary>Lengthens and shortens the list of values on the card of a part.</summary>
public class PartViewInfoShowModeSwitch : EngineComponent
{
    public Button button;
    public Text text;
    [System.Xml.Serialization.XmlIgnore] public Action? onValueChanged;

    /// <summary>True for few values.</summary>
    public bool lessOrMore => ZTOption.partViewInfoShowMode;

    public override void Awake() => button.onClick += OnClick;

    public override void OnEnable() => Refresh();

    public bool Show(Action? onModeChanged)
    {
        onValueChanged = onModeChanged;
        return lessOrMore;
    }

    private void OnClick()
    {
        ZTOption.partViewInfoShowMode.Set(!lessOrMore);
        Refresh();
        onValueChanged?.Invoke();
    }

    private void Refresh() => text.text = VaelLocalization.GetUI("PartInfo", lessOrMore ? "ShowMore" : "ShowLess");
}
