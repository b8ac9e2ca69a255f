/// <summary>Hands what happens to its object on to callbacks, for scripts.</summary>
public class EventTriggerListener : EventTrigger
{
    public delegate void VoidDelegate(SceneObject go);

    public VoidDelegate? onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect;

    public static EventTriggerListener Get(SceneObject go) => go.Need<EventTriggerListener>();
    public static EventTriggerListener Get(Transform transform) => Get(transform.sceneObject);

    public override void OnPointerClick(PointerEvent eventData) => onClick?.Invoke(sceneObject);
    public override void OnPointerDown(PointerEvent eventData) => onDown?.Invoke(sceneObject);
    public override void OnPointerEnter(PointerEvent eventData) => onEnter?.Invoke(sceneObject);
    public override void OnPointerExit(PointerEvent eventData) => onExit?.Invoke(sceneObject);
    public override void OnPointerUp(PointerEvent eventData) => onUp?.Invoke(sceneObject);
    public override void OnSelect(BaseEvent eventData) => onSelect?.Invoke(sceneObject);
    public override void OnUpdateSelected(BaseEvent eventData) => onUpdateSelect?.Invoke(sceneObject);
}
