/// <summary>How a control shows that it is pressed or switched off.</summary>
public enum ControlLook { Tint, Sprite, None }

/// <summary>Something to press: knows whether it may be used, and shows it.</summary>
public abstract class Control : EngineComponent, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect
{
    private Color? _plainColor;
    private Sprite? _plainSprite;
    private bool _isOver, _isPressed;

    public bool interactable
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    public ControlLook look { get; set; }

    /// <summary>What changes its look; without one, the graphic of this object.</summary>
    public Graphic? graphic { get; set; }

    public Color overColor { get; set; } = new(1.12f, 1.12f, 1.12f);
    public Color pressedColor { get; set; } = new(0.78f, 0.78f, 0.82f);
    public Color disabledColor { get; set; } = new(0.5f, 0.5f, 0.55f, 0.6f);
    public Sprite? pressedSprite { get; set; }
    public Sprite? disabledSprite { get; set; }

    /// <summary>Switched on, and no group above says otherwise.</summary>
    public bool isUsable => interactable && isActiveAndEnabled && CanvasGroup.AllowsUse(sceneObject);

    public override void OnEnable()
    {
        _isOver = _isPressed = false;
        Refresh();
    }

    public virtual void OnPointerEnter(PointerEvent eventData)
    {
        _isOver = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerEvent eventData)
    {
        _isOver = false;
        Refresh();
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        _isPressed = true;
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        _isPressed = false;
        Refresh();
    }

    public virtual void OnSelect(BaseEvent eventData) { }

    /// <summary>Shows the present state.</summary>
    protected void Refresh()
    {
        if (!isAwake || (graphic.Live() ?? Get<Graphic>()) is not { } shown)
            return;
        _plainColor ??= shown.color;
        var isDown = _isPressed && _isOver;
        if (look == ControlLook.Tint)
            shown.color = _plainColor.Value * (!interactable ? disabledColor : isDown ? pressedColor : _isOver ? overColor : Color.white);
        if (look != ControlLook.Sprite || shown is not Image image)
            return;
        _plainSprite ??= image.sprite;
        image.sprite = (!interactable ? disabledSprite : isDown ? pressedSprite : null) ?? _plainSprite;
    }
}
