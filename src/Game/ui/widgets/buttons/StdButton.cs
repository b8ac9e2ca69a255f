using System.Xml.Serialization;

/// <summary>A button that hears every touch and shows its state by colours of its own.</summary>
public class StdButton : EngineComponent, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IDrag, IClickable
{
    private static readonly Color[] _standard = [Bytes(21, 65, 77, 255), Bytes(0, 62, 116, 150), Bytes(25, 120, 151, 172), Bytes(0, 212, 255, 255)];
    private static readonly Color[] _entry = [Bytes(0, 107, 255, 150), Bytes(0, 62, 116, 150), Bytes(121, 118, 0, 152), Bytes(59, 74, 78, 255)];

    private Image? _image, _icon;
    private Text? _text;

    public enum ColorState { Normal = 0, Highlight = 1, Pressed = 2, Disable = 3 }

    public enum ColorType { Standard = 0, ListItem = 1, PopupItem = 2 }

    public ColorType colorType;

    /// <summary>A press and a release, wherever the finger was between them.</summary>
    public event Action? onClick;

    public event Action? onEnter, onLeave;

    /// <summary>True when pressed, false when released.</summary>
    public event Action<bool>? onPress;

    /// <summary>Gets the place of the finger.</summary>
    public event Action<Vector2>? onDrag;

    [XmlIgnore]
    public bool interactable
    {
        get;
        set
        {
            field = value;
            _SetColor(value ? ColorState.Normal : ColorState.Disable);
        }
    } = true;

    /// <summary>For scripts.</summary>
    [XmlIgnore] public bool isEnter { get; set; }

    [XmlIgnore] public bool isPress { get; set; }

    public override void Awake()
    {
        _image = Get<Image>();
        _icon = transform.Find("Icon") is { } icon && icon.sceneObject.isActive ? icon.Get<Image>() : null;
        _text = transform.Find("Text")?.Get<Text>();
        interactable = true;
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        if (!interactable)
            return;
        isPress = true;
        _SetColor(ColorState.Pressed);
        onPress?.Invoke(true);
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        if (interactable)
        {
            _SetColor(ColorState.Normal);
            if (isPress)
                onClick?.Invoke();
            isPress = false;
        }

        onPress?.Invoke(false);
    }

    public virtual void OnPointerEnter(PointerEvent eventData)
    {
        if (!interactable)
            return;
        _SetColor(ColorState.Highlight);
        onEnter?.Invoke();
    }

    public virtual void OnPointerExit(PointerEvent eventData)
    {
        if (!interactable)
            return;
        _SetColor(ColorState.Normal);
        onLeave?.Invoke();
    }

    public virtual void OnDrag(PointerEvent eventData) => onDrag?.Invoke(eventData.position);

    public void _SetColor(ColorState state)
    {
        if (_image != null)
            _image.color = (colorType == ColorType.Standard ? _standard : _entry)[(int)state];
        if (_icon != null)
            _icon.color = Color.white;
        if (_text != null)
            _text.color = _text.color with { a = state == ColorState.Disable ? 0.4f : 1 };
    }

    private static Color Bytes(int r, int g, int b, int a) => new(r / 255f, g / 255f, b / 255f, a / 255f);
}

/// <summary>Can be told apart from buttons that stay in their place.</summary>
public class DraggbleButton : StdButton;
