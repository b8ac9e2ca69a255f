using System.Xml.Serialization;

/// <summary>A value set by dragging a knob along a track.</summary>
public sealed class Slider : Control, IDrag
{
    [Kept] private float _value;

    public float min { get; set; }
    public float max { get; set; } = 1;

    /// <summary>Shows the value by how much of it is filled.</summary>
    public Image? bar { get; set; }

    /// <summary>Lies at the value, on its way across the object above it.</summary>
    public RectTransform? knob { get; set; }

    public event Action<float>? onChange;

    /// <summary>Setting it tells the listeners if it changes something.</summary>
    public float value
    {
        get => _value;
        set
        {
            if (SetQuietly(value))
                onChange?.Invoke(_value);
        }
    }

    /// <summary>0 to 1 along the track.</summary>
    [XmlIgnore]
    public float share
    {
        get => max > min ? Math.Clamp((_value - min) / (max - min), 0, 1) : 0;
        set => this.value = min + (max - min) * Math.Clamp(value, 0, 1);
    }

    /// <summary>Sets the value and the look, and tells nobody.</summary>
    public bool SetQuietly(float wanted)
    {
        wanted = Math.Clamp(wanted, Math.Min(min, max), Math.Max(min, max));
        var isNew = wanted != _value;
        _value = wanted;
        Show();
        return isNew;
    }

    public override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        OnDrag(eventData);
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (!isUsable || GetAbove<Canvas>() is not { } canvas)
            return;
        var way = knob.Live()?.parent as RectTransform ?? rect!;
        var point = Vector2.Transform(canvas.ScreenToWorld(eventData.position), way.worldToLocal);
        share = (point.X - way.rectangle.x) / Math.Max(1, way.size.X);
    }

    private void Show()
    {
        if (bar.Live() is { } filled)
        {
            filled.fill = ImageFill.Horizontal;
            filled.fillAmount = share;
        }

        if (knob.Live() is { } moved)
        {
            moved.anchorMin = moved.anchorMin with { X = share };
            moved.anchorMax = moved.anchorMax with { X = share };
            moved.anchoredPosition = moved.anchoredPosition with { X = 0 };
        }
    }
}
