/// <summary>
/// The physical world: all colliders and bodies of the loaded scenes. Queries see every object where its transform
/// says it is at that moment, also when it moved a line before.
/// </summary>
public static partial class Physics2D
{
    /// <summary>The mask of all layers.</summary>
    public const int AllLayers = -1;

    private static ShapeGrid _grid = new();
    private static readonly List<Collider2D> _moved = [];
    private static readonly int[] _collisions = new int[32];

    static Physics2D()
    {
        GameLoop.onReset += Reset;
        Reset();
    }

    /// <summary>While set, steps pass without moving any body, so that nothing drifts on in a paused game.</summary>
    public static bool isPaused { get; set; }

    /// <summary>Layers on which a collider without a body is an immovable wall; elsewhere bodies pass through it.</summary>
    public static int wallLayers { get; set; }

    /// <summary>Says which layers the bodies of this layer push against. All do at first.</summary>
    public static void SetCollisions(int layer, int mask)
    {
        _collisions[layer] = mask;
        for (var other = 0; other < 32; other++)
            if ((mask & 1 << other) != 0)
                _collisions[other] |= 1 << layer;
            else
                _collisions[other] &= ~(1 << layer);
    }

    internal static void Add(Collider2D collider) => _moved.Add(collider);

    internal static void Remove(Shape shape) => _grid.Remove(shape);

    /// <summary>Brings all colliders that moved since the last query to their new places.</summary>
    private static void Settle()
    {
        if (_moved.Count == 0)
            return;
        foreach (var collider in _moved)
            if (collider.Settle() is { } shape)
                _grid.Place(shape);
        _moved.Clear();
    }

    private static void Reset()
    {
        _grid = new ShapeGrid();
        _moved.Clear();
        _bodies.Clear();
        _reporters.Clear();
        Array.Fill(_collisions, AllLayers);
        wallLayers = AllLayers;
        isPaused = false;
    }
}
