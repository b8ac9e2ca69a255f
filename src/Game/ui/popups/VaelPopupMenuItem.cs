using System.Xml.Serialization;

/// <summary>An entry of a popup menu, with whatever its caller wants to know it by.</summary>
public class VaelPopupMenuItem : EngineComponent
{
    public string itemName = "";
    public string remark = "";
    [XmlIgnore] public object? data;
    [XmlIgnore] public VaelPopupMenuList? list;
}

/// <summary>An entry to press, with a title and perhaps an icon and a light.</summary>
public class VaelPopupMenuButton : VaelPopupMenuItem, IPointerEnter, IPointerExit
{
    private static readonly Color _grey = new(0.5f, 0.5f, 0.5f);

    private Button _button = null!;
    private Color _titleColor, _iconColor;

    public enum Mode
    {
        Normal = 0,
        ClickPopupList = 1,
        EnterPopupList = 2,
    }

    public Text? textTitle;
    public Image? imageIcon;
    public Image? imageLight;

    [XmlIgnore] public Action<VaelPopupMenuButton>? onAction;

    /// <summary>For scripts.</summary>
    public bool isEnter { get; }

    [XmlIgnore]
    public bool interactable
    {
        get => _button.interactable;
        set
        {
            _button.interactable = value;
            if (imageLight != null)
                imageLight.enabled = value;
            if (imageIcon != null)
                imageIcon.color = value ? _iconColor : _grey;
            if (textTitle != null)
                textTitle.color = value ? _titleColor : _grey;
        }
    }

    public override void Awake()
    {
        _button = Get<Button>()!;
        textTitle = Part(textTitle, "Text");
        imageIcon = Part(imageIcon, "Icon");
        imageLight = Part(imageLight, "Light");
        _titleColor = textTitle == null ? Color.white : textTitle.color;
        _iconColor = imageIcon == null ? Color.white : imageIcon.color;
    }

    public VaelPopupMenuButton InitNormal(string title, Action<VaelPopupMenuButton>? onAction)
    {
        SetTextColor(_titleColor);
        if (textTitle != null)
            textTitle.text = title;
        this.onAction = onAction;
        _button.RemoveAllListeners();
        _button.onClick += OnClick;
        return this;
    }

    public VaelPopupMenuButton SetTextColor(Color color)
    {
        if (textTitle != null)
            textTitle.color = color;
        return this;
    }

    public void OnClick() => onAction?.Invoke(this);

    public virtual void OnPointerEnter(PointerEvent eventData) { }

    public virtual void OnPointerExit(PointerEvent eventData) { }

    private T? Part<T>(T? given, string child) where T : Component => given == null ? transform.Find(child)?.Get<T>() : given;
}
