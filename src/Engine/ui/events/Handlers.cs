// Components that want pointer events have these interfaces. An event goes to the nearest object, at or above the one
// hit, with a live component for its kind.

public interface IPointerEnter { void OnPointerEnter(PointerEvent eventData); }
public interface IPointerExit { void OnPointerExit(PointerEvent eventData); }
public interface IPointerDown { void OnPointerDown(PointerEvent eventData); }
public interface IPointerUp { void OnPointerUp(PointerEvent eventData); }
public interface IPointerClick { void OnPointerClick(PointerEvent eventData); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent eventData); }
public interface IDrag { void OnDrag(PointerEvent eventData); }
public interface IEndDrag { void OnEndDrag(PointerEvent eventData); }
public interface IDrop { void OnDrop(PointerEvent eventData); }
public interface IScroll { void OnScroll(PointerEvent eventData); }

/// <summary>Was pressed and now has the keys.</summary>
public interface ISelect { void OnSelect(BaseEvent eventData); }
public interface IDeselect { void OnDeselect(BaseEvent eventData); }

/// <summary>Called each frame while selected.</summary>
public interface IUpdateSelected { void OnUpdateSelected(BaseEvent eventData); }
