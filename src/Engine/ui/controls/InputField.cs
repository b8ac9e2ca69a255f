using System.Xml.Serialization;

/// <summary>What a field takes, and how it shows it.</summary>
public enum FieldKind { Any, Digits, Password }

/// <summary>Takes typed text: letters, Chinese through an input method, and the clipboard.</summary>
public sealed partial class InputField : Control, IDrag, IUpdateSelected, IDeselect
{
    private const float BlinkSeconds = 0.55f;

    [Kept] private string _text = "";
    private int _caret, _anchor;
    private float _typedAt, _pressedAt = float.NegativeInfinity;
    private string _before = "";
    private bool _isDone;

    /// <summary>Shows the text. Its parent is the window that cuts off what is too long.</summary>
    public Text label;

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? hint;

    /// <summary>A thin line before the next letter, below the label.</summary>
    public RectTransform caret;

    /// <summary>Lies behind the marked letters of a line.</summary>
    public RectTransform? marking;

    public FieldKind kind { get; set; }

    public event Action<string>? onChange;

    /// <summary>Return was pressed, or the field lost the keys.</summary>
    public event Action<string>? onEndEdit;

    /// <summary>Setting it tells the listeners if it changes something.</summary>
    public string text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            _caret = _anchor = value.Length;
            Show();
            onChange?.Invoke(value);
        }
    }

    [XmlIgnore] public bool hasFocus => PointerEvents.selected == sceneObject;

    /// <summary>Also keeps the keys here when Return was to end the edit in this frame.</summary>
    public void Focus()
    {
        _isDone = false;
        PointerEvents.selected = sceneObject;
    }

    /// <summary>Gives the keys back to whoever typed here: the caret and what was marked are as he left them.</summary>
    public void Resume()
    {
        var (anchor, caret) = (_anchor, _caret);
        Focus();
        (_anchor, _caret) = (anchor, caret);
        Touched();
    }

    public override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    public override void LateUpdate()
    {
        // Not at once: whoever moves on to the next field at this key must still see where the player is.
        if (_isDone && hasFocus)
            PointerEvents.selected = null;
        _isDone = false;
    }

    public override void OnDisable()
    {
        if (hasFocus)
            PointerEvents.selected = null;
    }

    public override void OnSelect(BaseEvent eventData)
    {
        _before = _text;
        MarkAll();
    }

    /// <summary>The next letter takes the place of the whole text.</summary>
    public void MarkAll()
    {
        _anchor = 0;
        _caret = _text.Length;
        Touched();
    }

    public void OnDeselect(BaseEvent eventData)
    {
        Input.textArea = null;
        Show();
        onEndEdit?.Invoke(_text);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (eventData.pressTime - _pressedAt < PointerEvents.doublePressTime)
        {
            MarkAll();
            return;
        }

        _pressedAt = eventData.pressTime;
        _caret = _anchor = PlaceAt(eventData.position);
        Touched();
    }

    public void OnDrag(PointerEvent eventData)
    {
        _caret = PlaceAt(eventData.position);
        Touched();
    }

    public void OnUpdateSelected(BaseEvent eventData)
    {
        if (!interactable)
            return;

        // No letter is lost in a window that has just come and takes no touches yet.
        if (Input.typed != "")
            Insert(Input.typed);
        if (isUsable && Input.composing == "")
            TakeKeys();
        Show();
    }

    private int PlaceAt(Vector2 screenPoint) => GetAbove<Canvas>() is { } canvas
        ? Math.Min(_text.Length, label.IndexAt(Vector2.Transform(canvas.ScreenToWorld(screenPoint), label.transform.worldToLocal)))
        : 0;

    private void Touched()
    {
        _typedAt = EngineTime.unscaledTime;
        Show();
    }

    /// <summary>Text, hint, caret and marking as they are now; the label slides so that the caret stays in sight.</summary>
    private void Show()
    {
        if (!isAwake)
            return;
        var shown = hasFocus ? _text.Insert(_caret, Input.composing) : _text;
        label.hasTags = false;
        label.text = kind == FieldKind.Password ? new string('•', shown.Length) : shown;
        if (hint.Live() is { } empty)
            empty.isActive = shown == "";

        caret.sceneObject.isActive = hasFocus && (EngineTime.unscaledTime - _typedAt) % (BlinkSeconds * 2) < BlinkSeconds;
        var at = _caret + (hasFocus ? Input.composing.Length : 0);
        KeepInSight(at);
        var pen = Put(caret, at);
        if (marking.Live() is { } marked)
        {
            // Letters that are still being composed are marked as well: they may yet become others.
            var (first, last) = at > _caret ? (_caret, at) : (Math.Min(_anchor, _caret), Math.Max(_anchor, _caret));
            marked.sceneObject.isActive = hasFocus && first != last;
            var (start, end) = (Put(marked, first), label.PenAt(last));
            marked.sizeDelta = marked.sizeDelta with { X = Math.Max(0, end.X - start.X) };
        }

        if (!hasFocus)
            return;
        var place = Vector2.Transform(pen, label.transform.localToWorld);
        var screen = label.canvas.Live()?.eventCamera?.WorldToScreen(place.WithDepth(0)).Flat() ?? place;
        Input.textArea = new Rect(screen, new Vector2(2, label.size * Math.Abs(label.transform.worldScale.Y)));
    }

    /// <summary>Puts a mark before a letter; its pivot decides the rest.</summary>
    private Vector2 Put(RectTransform mark, int index)
    {
        var pen = label.PenAt(index);
        mark.position = Vector2.Transform(pen + new Vector2(0, label.size * 0.35f), label.transform.localToWorld).WithDepth(mark.position.Z);
        return pen;
    }

    private void KeepInSight(int index)
    {
        if (label.transform.parent is not RectTransform window)
            return;
        var pen = Vector2.Transform(label.PenAt(index), label.transform.localToWorld);
        var x = Vector2.Transform(pen, window.worldToLocal).X;
        var (low, high) = (window.rectangle.x, window.rectangle.max.X);
        var own = label.rect!;
        var step = x > high - 4 ? high - 4 - x : x < low ? low - x : 0;
        if (!hasFocus)
            step = -own.anchoredPosition.X;
        if (step != 0)
            own.anchoredPosition += new Vector2(Math.Min(step, -own.anchoredPosition.X), 0);
    }
}
