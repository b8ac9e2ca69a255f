/// <summary>Children in a row or a column.</summary>
public abstract class LinearLayout(int axis) : LayoutGroup
{
    private readonly int _along = axis;

    public float spacing { get; set => Set(ref field, value); }

    /// <summary>Gives the children the size they ask for; off: they keep their own.</summary>
    public bool setsWidth { get; set => Set(ref field, value); } = true;

    public bool setsHeight { get; set => Set(ref field, value); } = true;

    /// <summary>Stretches the children over room that nobody asked for.</summary>
    public bool fillsWidth { get; set => Set(ref field, value); } = axis == 1;

    public bool fillsHeight { get; set => Set(ref field, value); } = axis == 0;

    public override float Preferred(int axis) => Sum(axis, Layout.Preferred);
    public override float Minimum(int axis) => Sum(axis, Layout.Minimum);

    public override void Arrange(int axis)
    {
        FindItems();
        Remember();
        var room = rect!.size[axis] - Padding(axis);
        var before = axis == 0 ? padding.X : padding.Y;
        if (axis == _along)
            ArrangeAlong(axis, room, before);
        else
            foreach (var item in items)
            {
                var wanted = !Sets(axis) ? item.size[axis]
                    : Fills(axis) || Layout.Flexible(item, axis) > 0 ? room
                    : Math.Min(room, Layout.Preferred(item, axis));
                Place(item, axis, before + (room - wanted) * AlignShare(axis), wanted);
            }
    }

    private void ArrangeAlong(int axis, float room, float start)
    {
        room -= spacing * Math.Max(0, items.Count - 1);
        var (wanted, least, shares) = (0f, 0f, 0f);
        foreach (var item in items)
        {
            wanted += Wanted(item, axis);
            least += Sets(axis) ? Layout.Minimum(item, axis) : item.size[axis];
            shares += Share(item, axis);
        }

        // Too little room takes from what each item has above its minimum, in proportion.
        var squeeze = wanted > room && wanted > least ? Math.Clamp((room - least) / (wanted - least), 0, 1) : 1;
        var spare = Math.Max(0, room - wanted);
        if (shares == 0 || !Sets(axis))
            start += spare * AlignShare(axis);
        foreach (var item in items)
        {
            var length = Wanted(item, axis);
            if (Sets(axis))
            {
                var minimum = Layout.Minimum(item, axis);
                length = minimum + (length - minimum) * squeeze + (shares > 0 ? spare * Share(item, axis) / shares : 0);
            }

            Place(item, axis, start, length);
            start += length + spacing;
        }
    }

    private float Wanted(RectTransform item, int axis) => Sets(axis) ? Layout.Preferred(item, axis) : item.size[axis];
    private float Share(RectTransform item, int axis) => Math.Max(Layout.Flexible(item, axis), Fills(axis) ? 1 : 0);
    private bool Sets(int axis) => axis == 0 ? setsWidth : setsHeight;
    private bool Fills(int axis) => axis == 0 ? fillsWidth : fillsHeight;

    private float Sum(int axis, Func<Transform, int, float> ask)
    {
        FindItems();
        var sum = 0f;
        foreach (var item in items)
        {
            var size = Sets(axis) ? ask(item, axis) : item.size[axis];
            sum = axis == _along ? sum + size : Math.Max(sum, size);
        }

        return sum + Padding(axis) + (axis == _along ? spacing * Math.Max(0, items.Count - 1) : 0);
    }
}

public sealed class HorizontalLayout() : LinearLayout(0);

public sealed class VerticalLayout() : LinearLayout(1);
