using System.Xml.Serialization;

/// <summary>Tells its owner what fingers do on it.</summary>
public class UIEventCommonPanel : EngineComponent, IPointerClick, IDrag, IBeginDrag, IEndDrag
{
    [XmlIgnore] public Action<PointerEvent>? onBeginDrag, onDrag, onEndDrag, onPointerClick;

    /// <summary>In place of all earlier ones.</summary>
    public void AddListener(Action<PointerEvent>? onBeginDrag, Action<PointerEvent>? onDrag,
        Action<PointerEvent>? onEndDrag, Action<PointerEvent>? onPointerClick)
    {
        AddDragListener(onBeginDrag, onDrag, onEndDrag);
        this.onPointerClick = onPointerClick;
    }

    public void AddDragListener(Action<PointerEvent>? onBeginDrag, Action<PointerEvent>? onDrag, Action<PointerEvent>? onEndDrag)
    {
        this.onBeginDrag = onBeginDrag;
        this.onDrag = onDrag;
        this.onEndDrag = onEndDrag;
    }

    public virtual void OnPointerClick(PointerEvent eventData) => onPointerClick?.Invoke(eventData);
    public virtual void OnDrag(PointerEvent eventData) => onDrag?.Invoke(eventData);
    public virtual void OnBeginDrag(PointerEvent eventData) => onBeginDrag?.Invoke(eventData);
    public virtual void OnEndDrag(PointerEvent eventData) => onEndDrag?.Invoke(eventData);
}
