/// <summary>How a control shows that it is pressed or switched off.</summary>
public enum ControlLook { Tint, Sprite, None }

/// <summary>Something to press: knows whether it may be used, and shows it.</summary>
public abstract class Control : EngineComponent, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect
{
    private bool _isOver, _isPressed;

    public bool interactable
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    } = true;

    /// <summary>Tint colours everything in the control, and both change its picture where there is another one.</summary>
    public ControlLook look { get; set; }

    /// <summary>Whose picture changes; without one, the graphic of this object.</summary>
    public Graphic? graphic { get; set; }

    public Color overColor { get; set; } = new(1.12f, 1.12f, 1.12f);
    public Color pressedColor { get; set; } = new(0.78f, 0.78f, 0.82f);
    public Color disabledColor { get; set; } = new(0.62f, 0.64f, 0.7f, 0.6f);
    public Sprite? pressedSprite { get; set; }
    public Sprite? disabledSprite { get; set; }

    /// <summary>How far what lies on the control goes down with it.</summary>
    public float pressedDepth { get; set; }

    /// <summary>Switched on, and no group above says otherwise.</summary>
    public bool isUsable => interactable && isActiveAndEnabled && CanvasGroup.AllowsUse(sceneObject);

    public override void OnEnable()
    {
        _isOver = _isPressed = false;
        ShowState();
    }

    public virtual void OnPointerEnter(PointerEvent eventData)
    {
        _isOver = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent eventData)
    {
        _isOver = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        _isPressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        _isPressed = false;
        ShowState();
    }

    public virtual void OnSelect(BaseEvent eventData) { }

    private void ShowState()
    {
        if (!isAwake || look == ControlLook.None)
            return;
        var isDown = interactable && _isPressed && _isOver;
        var tint = look != ControlLook.Tint ? Color.white
            : !interactable ? disabledColor : isDown ? pressedColor : _isOver ? overColor : Color.white;
        var main = graphic.Live() ?? Get<Graphic>();
        if (main is Image image)
            image.substitute = !interactable ? disabledSprite : isDown ? pressedSprite : null;
        if (main is not null)
            main.tint = tint;
        Dress(transform, main, tint, isDown ? new Vector2(0, -pressedDepth) : Vector2.Zero);
    }

    /// <summary>Everything of this control; others inside it have a state of their own.</summary>
    private void Dress(Transform at, Graphic? main, Color tint, Vector2 shift)
    {
        foreach (var component in at.sceneObject.components)
            if (component is Graphic shown)
            {
                shown.tint = tint;
                shown.shift = ReferenceEquals(shown, main) ? Vector2.Zero : shift;
            }

        foreach (var child in at.children)
            if (child.Get<Control>() is null)
                Dress(child, main, tint, shift);
    }
}
