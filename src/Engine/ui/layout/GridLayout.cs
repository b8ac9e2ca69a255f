/// <summary>Children of one size in rows, as many in each as there is room for, or a fixed number.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 cellSize { get; set => Set(ref field, value); } = new(100, 100);
    public Vector2 spacing { get; set => Set(ref field, value); }

    /// <summary>0: as many as fit.</summary>
    public int columns { get; set => Set(ref field, value); }

    public override float Preferred(int axis)
    {
        FindItems();
        var across = axis == 0 && columns == 0 ? items.Count : ColumnsNow();
        var count = axis == 0 ? Math.Min(across, items.Count) : (items.Count + across - 1) / across;
        return Padding(axis) + count * cellSize[axis] + Math.Max(0, count - 1) * spacing[axis];
    }

    public override void Arrange(int axis)
    {
        FindItems();
        Remember();
        var across = ColumnsNow();
        var count = axis == 0 ? Math.Min(across, items.Count) : (items.Count + across - 1) / across;
        var used = count * cellSize[axis] + Math.Max(0, count - 1) * spacing[axis];
        var start = (axis == 0 ? padding.X : padding.Y) + (rect!.size[axis] - Padding(axis) - used) * AlignShare(axis);
        for (var i = 0; i < items.Count; i++)
            Place(items[i], axis, start + (axis == 0 ? i % across : i / across) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
    }

    private int ColumnsNow()
    {
        if (columns > 0)
            return columns;
        var room = rect!.size.X - Padding(0) + spacing.X;
        return Math.Max(1, (int)((room + 0.01f) / Math.Max(1, cellSize.X + spacing.X)));
    }
}
