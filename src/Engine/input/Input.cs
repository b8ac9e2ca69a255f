/// <summary>What the player does in this frame.</summary>
public static class Input
{
    private const int MouseButtons = 3;

    private static readonly List<Touch> _touches = [];
    private static readonly HashSet<int> _held = [], _pressed = [], _released = [], _repeated = [];
    private static bool _hasKey;

    static Input() => GameLoop.onReset += Reset;

    /// <summary>Fingers and the held left mouse button, in the order in which they came.</summary>
    public static IReadOnlyList<Touch> touches => _touches;

    /// <summary>The mouse in pixels from the bottom left.</summary>
    public static Vector2 mousePosition { get; private set; }

    /// <summary>Turned in this frame, up positive.</summary>
    public static Vector2 wheel { get; private set; }

    /// <summary>Text typed in this frame.</summary>
    public static string typed { get; private set; } = "";

    /// <summary>What an input method is putting together at this moment.</summary>
    public static string composing { get; private set; } = "";

    /// <summary>Where text is being entered, in pixels from the bottom left: the place for the input method's window. Null: nowhere.</summary>
    public static Rect? textArea { get; set; }

    public static bool IsHeld(Key key) => _held.Contains(Code(key));
    public static bool WasPressed(Key key) => _pressed.Contains(Code(key));
    public static bool WasReleased(Key key) => _released.Contains(Code(key));

    /// <summary>Pressed, or held for so long that it repeats: for moving through texts and lists.</summary>
    public static bool IsTyped(Key key) => WasPressed(key) || _repeated.Contains(Code(key));

    /// <summary>Whoever asks later in this frame has not seen the key.</summary>
    internal static void Spend(Key key)
    {
        _pressed.Remove(Code(key));
        _repeated.Remove(Code(key));
    }

    /// <summary>Buttons: 0 left, 1 right, 2 middle.</summary>
    public static bool IsMouseHeld(int button) => _held.Contains(button);

    public static bool WasMouseReleased(int button) => _released.Contains(button);

    /// <summary>Takes what came since the last frame, up to the first event that would undo one of this frame.</summary>
    internal static void BeginFrame()
    {
        _pressed.Clear();
        _released.Clear();
        _repeated.Clear();
        _hasKey = false;
        wheel = Vector2.Zero;
        typed = "";
        _touches.RemoveAll(t => t.isOver);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { delta = Vector2.Zero, phase = TouchPhase.Stationary };

        // A click shorter than a frame stays a click: its release waits for the next frame.
        while (InputQueue.TryPeek(out var next) && Take(next))
            InputQueue.Drop();
    }

    private static bool Take(in InputEvent e)
    {
        switch (e.kind)
        {
            case InputKind.MouseMove:
                if (IsMouseHeld(0) && !MoveTouch(0, TouchPhase.Moved, e.position))
                    return false;
                mousePosition = e.position;
                return true;
            case InputKind.MouseButton:
                if (!Switch(e.id, e.down))
                    return false;
                mousePosition = e.position;
                return e.id != 0 || MoveTouch(0, e.down ? TouchPhase.Began : TouchPhase.Ended, e.position);
            case InputKind.Scroll:
                wheel += e.position;
                return true;
            case InputKind.Touch:
                return MoveTouch(e.id, e.phase, e.position);
            case InputKind.Key:
                return TakeKey((Key)e.id, e.down);
            case InputKind.Text when _hasKey:
                return false;
            case InputKind.Text:
                typed += e.text;
                composing = "";
                return true;
            case InputKind.Composing:
                composing = e.text;
                return true;
            default:
                return ReleaseAll();
        }
    }

    /// <summary>One key a frame: what follows waits, so that combinations and edits keep their order in slow frames too.</summary>
    private static bool TakeKey(Key key, bool down)
    {
        var repeats = down && IsHeld(key);
        if (!repeats && _hasKey || !Switch(Code(key), down))
            return false;
        _hasKey |= down && !repeats && key is not (Key.Shift or Key.Control or Key.Alt);
        return true;
    }

    /// <summary>False when the same button already changed in this frame.</summary>
    private static bool Switch(int code, bool down)
    {
        if (_held.Contains(code) == down)
        {
            if (down)
                _repeated.Add(code);
            return true;
        }

        if (_pressed.Contains(code) || _released.Contains(code))
            return false;
        (down ? _pressed : _released).Add(code);
        _ = down ? _held.Add(code) : _held.Remove(code);
        return true;
    }

    /// <summary>Lets go of everything; false while something was pressed only in this frame.</summary>
    private static bool ReleaseAll()
    {
        if (_pressed.Count > 0 || _touches.Exists(t => t.phase == TouchPhase.Began))
            return false;
        _released.UnionWith(_held);
        _held.Clear();
        for (var i = 0; i < _touches.Count; i++)
            if (!_touches[i].isOver)
                _touches[i] = _touches[i] with { phase = TouchPhase.Canceled };
        return true;
    }

    private static bool MoveTouch(int id, TouchPhase phase, Vector2 position)
    {
        var at = _touches.FindIndex(t => t.id == id);
        if (at < 0)
        {
            if (phase == TouchPhase.Began)
                _touches.Add(new Touch(id, position, Vector2.Zero, phase));
            return true;
        }

        var known = _touches[at];
        if (known.phase == TouchPhase.Began || known.isOver)
            return false;
        _touches[at] = known with { position = position, delta = known.delta + position - known.position, phase = phase };
        return true;
    }

    private static int Code(Key key) => MouseButtons + (int)key;

    private static void Reset()
    {
        _touches.Clear();
        _held.Clear();
        _pressed.Clear();
        _released.Clear();
        mousePosition = Vector2.Zero;
        wheel = Vector2.Zero;
        typed = "";
        composing = "";
        textArea = null;
    }
}
