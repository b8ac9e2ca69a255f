/// <summary>
/// A loose grid over the battlefield. A shape lies in the cell of its centre, on the first level whose cells are
/// at least its size, so a query looks half a cell further. What is far outside shares the cells at the rim.
/// </summary>
internal sealed class ShapeGrid
{
    public const int Cells = 64;

    public static readonly float[] sizes = [8, 32, 128, 4096];

    /// <summary>
    /// Heads of doubly linked lists that run through the shapes' own next and previous, indexed by
    /// row * Cells + column. A shape is in one list at a time.
    /// </summary>
    public readonly Shape?[][] first = [.. sizes.Select(_ => new Shape?[Cells * Cells])];
    /// <summary>
    /// Shapes per level, kept in step by Place and Remove so that a walk can skip an empty level.
    /// </summary>
    public readonly int[] counts = new int[sizes.Length];

    public void Place(Shape shape)
    {
        // Reads the world box, so the shape's own Place must have run first. A box of 20 by 5 has
        // size 20 and goes to level 1, whose cells are 32 wide.
        var size = Math.Max(shape.max.X - shape.min.X, shape.max.Y - shape.min.Y);
        var level = 0;
        while (level < sizes.Length - 1 && size > sizes[level])
            level++;
        var center = (shape.min + shape.max) / 2;
        var cell = CellOf(center.Y, level) * Cells + CellOf(center.X, level);
        // Moving within a cell needs no relinking: walks read the box from the shape itself.
        if (shape.level == level && shape.cell == cell)
            return;

        // Must come before level and cell are overwritten, since Remove finds the old list by
        // them. It also clears previous, which the new head relies on.
        Remove(shape);
        ref var head = ref first[level][cell];
        shape.next = head;
        if (head is not null)
            head.previous = shape;
        head = shape;
        shape.level = level;
        shape.cell = cell;
        counts[level]++;
    }

    public void Remove(Shape shape)
    {
        if (shape.level < 0)
            return;
        // Without a previous the shape is the head, so the cell itself must point to the next one.
        if (shape.previous is null)
            first[shape.level][shape.cell] = shape.next;
        else
            shape.previous.next = shape.next;
        if (shape.next is not null)
            shape.next.previous = shape.previous;
        counts[shape.level]--;
        shape.next = shape.previous = null;
        shape.level = -1;
    }

    /// <summary>
    /// Cell 32 begins at 0. On level 0, 20 gives 34.5 and so cell 34; -20 gives 29.5 and so 29.
    /// Clamping before the cast keeps far places within the array.
    /// </summary>
    public static int CellOf(float place, int level) => (int)Math.Clamp(place / sizes[level] + Cells / 2, 0, Cells - 1);
}

/// <summary>Walks over all shapes of a mask whose boxes meet a box, or the way of a moving circle.</summary>
internal struct GridWalk
{
    private readonly ShapeGrid _grid;
    private readonly Vector2 _from, _way;
    private readonly float _radius;
    private readonly Vector2 _min, _max;
    private readonly int _mask;
    private int _level, _row, _lastRow, _column, _lastColumn;
    private bool _isSlanting;
    private Shape? _next;

    public Shape current { get; private set; } = null!;

    public GridWalk(ShapeGrid grid, Vector2 min, Vector2 max, int mask)
    {
        _grid = grid;
        _min = min;
        _max = max;
        _mask = mask;
        _level = -1;
        _row = _lastRow = _column = _lastColumn = 0;
    }

    public GridWalk(ShapeGrid grid, Vector2 from, Vector2 way, float radius, int mask)
        : this(grid, Vector2.Min(from, from + way) - new Vector2(radius), Vector2.Max(from, from + way) + new Vector2(radius), mask)
    {
        _from = from;
        _way = way;
        _radius = radius;
    }

    public bool MoveNext()
    {
        while (true)
        {
            while (_next is { } shape)
            {
                // Taken before the shape is handed out, because Remove clears next: the caller may
                // remove the current shape and the walk still goes on.
                _next = shape.next;
                if ((shape.layerBit & _mask) == 0 || !Shape.Overlap(shape.min, shape.max, _min, _max))
                    continue;
                current = shape;
                return true;
            }

            if (_column < _lastColumn)
                _column++;
            else if (!NextRow())
                return false;
            _next = _grid.first[_level][_row * ShapeGrid.Cells + _column];
        }
    }

    private bool NextRow()
    {
        do
        {
            if (_level >= 0 && _row < _lastRow)
                _row++;
            else if (!NextLevel())
                return false;
        }
        while (!FindColumns());
        return true;
    }

    private bool NextLevel()
    {
        do
        {
            if (++_level == ShapeGrid.sizes.Length)
                return false;
        }
        while (_grid.counts[_level] == 0);

        // On level 1 a shape 32 high centred at -16 still reaches 0, so a query from 0 must start
        // at row 31.
        var loose = ShapeGrid.sizes[_level] / 2;
        _row = ShapeGrid.CellOf(_min.Y - loose, _level);
        _lastRow = ShapeGrid.CellOf(_max.Y + loose, _level);
        // FindColumns divides by the Y of the way, so it must not be 0. Up to three rows simply
        // use the whole box.
        _isSlanting = _way.Y != 0 && _lastRow - _row > 2;
        return true;
    }

    /// <summary>The cells of this row that the moving circle can meet. A long slanting ray crosses only a few of each row.</summary>
    private bool FindColumns()
    {
        var size = ShapeGrid.sizes[_level];
        var (left, right) = (_min.X, _max.X);
        if (_isSlanting)
        {
            // The rows at the rim hold everything beyond them.
            var reach = _radius + size / 2;
            var low = _row == 0 ? float.MinValue : (_row - ShapeGrid.Cells / 2) * size - reach;
            var high = _row == ShapeGrid.Cells - 1 ? float.MaxValue : (_row + 1 - ShapeGrid.Cells / 2) * size + reach;
            // Fractions of the way at which it enters and leaves the row's band. From (0, 0) along
            // (50, 100) with radius 1, row 32 of level 0 spans -5 to 13, which gives 0 to 0.13 and
            // columns 31 to 33 instead of 31 to 38.
            var (enter, leave) = ((low - _from.Y) / _way.Y, (high - _from.Y) / _way.Y);
            if (enter > leave)
                (enter, leave) = (leave, enter);
            (enter, leave) = (Math.Max(enter, 0), Math.Min(leave, 1));
            // The way ends before this row or starts beyond it; NextRow then tries the next one.
            if (enter > leave)
                return false;
            var (a, b) = (_from.X + _way.X * enter, _from.X + _way.X * leave);
            (left, right) = (Math.Min(a, b) - _radius, Math.Max(a, b) + _radius);
        }

        _column = ShapeGrid.CellOf(left - size / 2, _level);
        _lastColumn = ShapeGrid.CellOf(right + size / 2, _level);
        return true;
    }
}
