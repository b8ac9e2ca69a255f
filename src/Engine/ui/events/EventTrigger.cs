/// <summary>Hands on what happens to its object. Subclasses and scripts override what they want to know.</summary>
public class EventTrigger : EngineComponent,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, ISelect, IUpdateSelected
{
    public virtual void OnPointerEnter(PointerEvent eventData) { }
    public virtual void OnPointerExit(PointerEvent eventData) { }
    public virtual void OnPointerDown(PointerEvent eventData) { }
    public virtual void OnPointerUp(PointerEvent eventData) { }
    public virtual void OnPointerClick(PointerEvent eventData) { }
    public virtual void OnSelect(BaseEvent eventData) { }
    public virtual void OnUpdateSelected(BaseEvent eventData) { }
}
