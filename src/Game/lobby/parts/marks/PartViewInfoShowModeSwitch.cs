/// <summary>Lengthens and shortens the list of values on the card of a part.</summary>
public class PartViewInfoShowModeSwitch : EngineComponent
{
    public Button button;
    public Text text;

    /// <summary>Another sign for few values than for all.</summary>
    public Image? image;

    public Sprite? spriteLess, spriteMore;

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

    private void Refresh()
    {
        text.text = VaelLocalization.GetUI("PartInfo", lessOrMore ? "ShowMore" : "ShowLess");
        image.Live()?.sprite = lessOrMore ? spriteLess : spriteMore;
    }
}
