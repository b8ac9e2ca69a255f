/// <summary>Turns touches and the mouse into events of the objects under them, before the frame hooks run.</summary>
public static class PointerEvents
{
    /// <summary>How far a finger moves, in pixels of a screen 1080 wide, before a press becomes a drag.</summary>
    private const float DragDistance = 12;

    /// <summary>How near two presses are that were meant for the same thing.</summary>
    private const float SamePlace = 40;

    private static readonly Dictionary<int, PointerEvent> _pressed = [];
    private static readonly BaseEvent _selection = new();
    private static PointerEvent _hover = new() { touchId = -1 };
    private static SceneObject? _entered;
    private static SceneObject? _selected;
    private static (SceneObject? target, Vector2 place, float time) _lastClick;

    /// <summary>
    /// Seconds in which a second press at the same place reaches nothing but what the first one reached. What slides or opens there
    /// meanwhile was not meant. 0 lets everything through.
    /// </summary>
    public static float doublePressTime { get; set; }

    static PointerEvents() => GameLoop.onReset += Reset;

    /// <summary>The object that has the keys.</summary>
    public static SceneObject? selected
    {
        get => _selected.Live();
        set
        {
            if (selected == value)
                return;
            var old = selected;
            _selected = value;
            if (old != null)
                Deliver<IDeselect>(old, static (h, e) => h.OnDeselect(e), _selection);
            if (value != null)
                Deliver<ISelect>(value, static (h, e) => h.OnSelect(e), _selection);
        }
    }

    /// <summary>Gives an event to one chosen object, not to those above; says whether a live component took it.</summary>
    public static bool Deliver<T>(SceneObject target, Action<T, PointerEvent> call, PointerEvent eventData) where T : class =>
        Deliver<T, PointerEvent>(target, call, eventData);

    public static bool Deliver<T>(SceneObject target, Action<T, BaseEvent> call, BaseEvent eventData) where T : class =>
        Deliver<T, BaseEvent>(target, call, eventData);

    /// <summary>The nearest object, at or above this one, with a live component for this kind of event.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        for (var at = from.Live()?.transform; at is not null; at = at.parent)
            if (Handles<T>(at.sceneObject))
                return at.sceneObject;
        return null;
    }

    internal static void Frame()
    {
        // Whoever is gone would keep the memory of its whole scene.
        _selected = _selected.Live();
        _entered = _entered.Live();
        Unfolded.ForgetGone();
        if (Input.WasPressed(Key.Escape))
            GameLoop.Guard(Escape);
        foreach (var touch in Input.touches)
            GameLoop.Guard(touch, Follow);
        GameLoop.Guard(Hover);
        if (selected is { } keys)
            Deliver<IUpdateSelected>(keys, static (h, e) => h.OnUpdateSelected(e), _selection);
    }

    private static void Follow(Touch touch)
    {
        if (touch.phase == TouchPhase.Began)
        {
            Press(touch);
            return;
        }

        if (!_pressed.TryGetValue(touch.id, out var pointer))
            return;
        pointer.position = touch.position;
        pointer.delta = touch.delta;
        pointer.hit = PointerTargets.First(touch.position)?.sceneObject;
        if (touch.delta != Vector2.Zero)
            Drag(pointer);
        if (touch.isOver)
        {
            _pressed.Remove(touch.id);
            Release(pointer, isCanceled: touch.phase == TouchPhase.Canceled);
        }
    }

    private static void Press(Touch touch)
    {
        var first = PointerTargets.First(touch.position);
        if (IsMeantForAnother(first?.sceneObject, touch.position))
            return;
        var pointer = new PointerEvent
        {
            touchId = touch.id, position = touch.position, pressPosition = touch.position, canClick = true,
            hit = first?.sceneObject, pressHit = first?.sceneObject, pressTime = EngineTime.unscaledTime,
        };
        _pressed[touch.id] = pointer;

        selected = FindHandler<ISelect>(pointer.hit);
        pointer.pressed = FindHandler<IPointerDown>(pointer.hit);
        if (pointer.pressed is { } taker)
            Deliver<IPointerDown>(taker, static (h, e) => h.OnPointerDown(e), pointer);
        else
            pointer.pressed = FindHandler<IPointerClick>(pointer.hit);
    }

    private static bool IsMeantForAnother(SceneObject? hit, Vector2 place) =>
        _lastClick.target is not null && EngineTime.unscaledTime - _lastClick.time < doublePressTime
        && Vector2.Distance(place, _lastClick.place) < SamePlace * Screen.width / 1080
        && (FindHandler<IPointerDown>(hit) ?? FindHandler<IPointerClick>(hit)) != _lastClick.target;

    private static void Drag(PointerEvent pointer)
    {
        if (pointer.dragged == null)
        {
            var far = DragDistance * Screen.width / 1080;
            if (!pointer.canClick || Vector2.Distance(pointer.position, pointer.pressPosition) < far
                || FindHandler<IDrag>(pointer.pressHit) is not { } dragged)
                return;
            pointer.canClick = false;
            pointer.dragged = dragged;
            pointer.isDragging = true;
            Deliver<IBeginDrag>(dragged, static (h, e) => h.OnBeginDrag(e), pointer);
        }

        if (pointer.isDragging && pointer.dragged.Live() is { } target)
            Deliver<IDrag>(target, static (h, e) => h.OnDrag(e), pointer);
    }

    /// <summary>Before anybody else hears of the key, it sends back what is dragged, or folds what lies open.</summary>
    private static void Escape()
    {
        var drags = _pressed.Where(p => p.Value.isDragging).ToArray();
        if (drags.Length > 0 || Unfolded.CloseNewest())
            Input.Spend(Key.Escape);
        foreach (var (touch, pointer) in drags)
        {
            _pressed.Remove(touch);
            Release(pointer, isCanceled: true);
        }
    }

    private static void Release(PointerEvent pointer, bool isCanceled)
    {
        pointer.isCanceled = isCanceled;
        if (pointer.canClick)
            _lastClick = (pointer.pressed, pointer.position, EngineTime.unscaledTime);
        if (pointer.pressed.Live() is { } pressed)
        {
            Deliver<IPointerUp>(pressed, static (h, e) => h.OnPointerUp(e), pointer);
            var clicked = FindHandler<IPointerClick>(pointer.hit);
            if (pointer.canClick && !isCanceled && clicked != null && clicked == FindHandler<IPointerClick>(pointer.pressHit))
                Deliver<IPointerClick>(clicked, static (h, e) => h.OnPointerClick(e), pointer);
        }

        // The drop first: the dragged object puts itself back or away at the end of its drag.
        if (!pointer.isDragging)
            return;
        if (!isCanceled && FindHandler<IDrop>(pointer.hit) is { } below)
            Deliver<IDrop>(below, static (h, e) => h.OnDrop(e), pointer);
        if (pointer.dragged.Live() is { } dragged)
            Deliver<IEndDrag>(dragged, static (h, e) => h.OnEndDrag(e), pointer);
        pointer.isDragging = false;
    }

    /// <summary>The mouse enters and leaves objects whether a button is held or not; a finger only while it lies on them.</summary>
    private static void Hover()
    {
        var finger = Input.touches.Count > 0 && Input.touches[0].id > 0;
        var position = finger ? Input.touches[0].position : Input.mousePosition;
        var isOver = !finger || !Input.touches[0].isOver;
        _hover.delta = position - _hover.position;
        _hover.position = position;
        _hover.hit = isOver ? PointerTargets.First(position)?.sceneObject : null;

        var entered = FindHandler<IPointerEnter>(_hover.hit) ?? FindHandler<IPointerExit>(_hover.hit);
        if (entered != _entered.Live())
        {
            var left = _entered.Live();
            _entered = entered;
            if (left != null)
                Deliver<IPointerExit>(left, static (h, e) => h.OnPointerExit(e), _hover);
            if (entered != null)
                Deliver<IPointerEnter>(entered, static (h, e) => h.OnPointerEnter(e), _hover);
        }

        if (Input.wheel == Vector2.Zero)
            return;
        _hover.scroll = Input.wheel;
        if (FindHandler<IScroll>(_hover.hit) is { } scrolled)
            Deliver<IScroll>(scrolled, static (h, e) => h.OnScroll(e), _hover);
    }

    private static bool Handles<T>(SceneObject target) where T : class
    {
        foreach (var component in target.components)
            if (component is T and EngineComponent { isActiveAndEnabled: true })
                return true;
        return false;
    }

    private static bool Deliver<T, TEvent>(SceneObject target, Action<T, TEvent> call, TEvent eventData) where T : class
    {
        var handled = false;
        using var takers = Scratch<Component>.Take();
        takers.list.AddRange(target.allComponents);
        foreach (var component in takers.list)
        {
            if (component is not T taker || component is not EngineComponent { isActiveAndEnabled: true })
                continue;
            handled = true;
            try
            {
                call(taker, eventData);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, component);
            }
        }

        return handled;
    }

    private static void Reset()
    {
        _pressed.Clear();
        _hover = new PointerEvent { touchId = -1 };
        _entered = _selected = null;
        _lastClick = default;
    }
}
