/// <summary>Shows one of several entries, and all of them when it is clicked.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    private SceneObject? _shade;

    /// <summary>The texts to choose from.</summary>
    public List<string> options { get; set; } = [];

    /// <summary>The text of the chosen entry.</summary>
    public Text label;

    /// <summary>Hidden until it is needed. Its scroll view, or itself, holds the rows.</summary>
    public SceneObject list;

    /// <summary>A button with a text; copied for each entry.</summary>
    public Button row;

    /// <summary>Lies on the row, and is seen on that of the chosen entry.</summary>
    public SceneObject? mark;

    [Kept] private int _value;

    /// <summary>Raised only when another entry is chosen.</summary>
    public event Action<int>? onChange;

    /// <summary>The number of the chosen entry; -1 for none, which shows nothing and tells nobody.</summary>
    public int value
    {
        get => _value;
        set
        {
            if (SetQuietly(value) && _value >= 0)
                onChange?.Invoke(_value);
        }
    }

    /// <summary>Sets the entry and tells nobody.</summary>
    public bool SetQuietly(int wanted)
    {
        wanted = wanted < 0 ? -1 : Math.Min(wanted, Math.Max(0, options.Count - 1));
        var isNew = wanted != _value;
        _value = wanted;
        Refresh();
        return isNew;
    }

    /// <summary>Shows the entries as they are now.</summary>
    public void Refresh() => label.text = _value >= 0 && _value < options.Count ? options[_value] : "";

    public override void Awake()
    {
        row.sceneObject.isActive = false;
        list.isActive = false;
        Refresh();
    }

    public void OnPointerClick(PointerEvent eventData)
    {
        if (!isUsable)
            return;
        if (_shade.Live() is null)
            Open();
        else
            Close();
    }

    public override void OnDisable() => Close();

    private void Open()
    {
        if (GetAbove<Canvas>() is not { } canvas)
            return;

        Unfolded.Add(this, Close);

        // Over everything else, with a shade that takes the click beside the list.
        _shade = new SceneObject("Shade", canvas.transform);
        _shade.rect!.Fill();
        _shade.Add<Image>().color = Color.clear;
        _shade.Add<Button>().onClick += Close;
        var place = new SceneObject("Place", _shade.transform);
        place.rect!.pivot = rect!.pivot;
        place.rect.sizeDelta = rect.size;
        place.transform.position = transform.position;
        list.transform.SetParent(place.transform, keepWorld: false);

        RectTransform? current = null;
        for (var i = 0; i < options.Count; i++)
        {
            var number = i;
            if (mark.Live() is { } chosen)
                chosen.isActive = i == _value;
            var entry = row.sceneObject.Copy(row.transform.parent);
            entry.name = options[i];
            entry.GetBelow<Text>(inactive: true)!.text = options[i];
            entry.Get<Button>()!.onClick += () =>
            {
                value = number;
                Close();
            };
            entry.isActive = true;
            current = i == _value ? entry.rect : current;
        }

        list.isActive = true;
        Layout.Rebuild(list.transform);
        if (list.GetBelow<ScrollView>() is { } view)
            FitInto(view, canvas, current);
        KeepOnScreen(place.transform, canvas);
    }

    /// <summary>As high as its rows, up to half the screen, with the chosen one in sight.</summary>
    private void FitInto(ScrollView view, Canvas canvas, RectTransform? current)
    {
        var own = list.rect!;
        var around = own.size.Y - view.rect!.size.Y;
        own.size = own.size with { Y = Math.Min(view.content.size.Y + around, canvas.rect!.size.Y / 2) };
        if (current is not null)
            view.Reveal(current);
    }

    /// <summary>Near the lower edge the list moves up.</summary>
    private void KeepOnScreen(Transform place, Canvas canvas)
    {
        Span<Vector2> screen = stackalloc Vector2[4], shown = stackalloc Vector2[4];
        canvas.rect!.GetWorldCorners(screen);
        list.rect!.GetWorldCorners(shown);
        place.position += new Vector3(0, Math.Max(0, screen[0].Y - shown[0].Y), 0);
    }

    private void Close()
    {
        if (_shade.Live() is not { } shade)
            return;
        _shade = null;
        Unfolded.Remove(this);
        list.isActive = false;
        list.transform.SetParent(transform, keepWorld: false);
        var rows = row.transform.parent!;
        for (var i = rows.childCount - 1; i >= 0; i--)
            if (rows.Child(i) != row.transform)
                rows.Child(i).sceneObject.DestroyImmediate();
        shade.Destroy();
    }
}
