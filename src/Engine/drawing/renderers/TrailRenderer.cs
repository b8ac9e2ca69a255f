/// <summary>The band that a moving thing leaves behind, fading from its head to its end.</summary>
public sealed class TrailRenderer : Renderer
{
    private static RibbonPoint[] _row = new RibbonPoint[64];
    private readonly List<(Vector2 place, float time)> _points = [];
    private Vector2 _last;

    /// <summary>How long a point stays, in seconds.</summary>
    public float time { get; set; } = 0.5f;

    public float startWidth { get; set; } = 1;
    public float endWidth { get; set; }
    public Color startColor { get; set; } = Color.white;
    public Color endColor { get; set; } = Color.white with { a = 0 };
    public bool isLight { get; set; } = true;
    public Sprite? sprite { get; set; }

    /// <summary>The object moves this far before there is a new point.</summary>
    public float minDistance { get; set; } = 4;

    private Vector2 head => new(transform.position.X, transform.position.Y);

    /// <summary>Forgets the way so far; for things that jump.</summary>
    public void Clear() => _points.Clear();

    public override void OnEnable()
    {
        Clear();
        base.OnEnable();
    }

    public override void LateUpdate()
    {
        var now = EngineTime.time;
        if (_points.Count == 0 || Vector2.Distance(_last, head) >= minDistance)
        {
            _last = head;
            _points.Add((head, now));
        }

        // One older point stays, so that the end shrinks smoothly towards the next.
        var old = 0;
        while (old + 1 < _points.Count && _points[old + 1].time < now - time)
            old++;
        _points.RemoveRange(0, old);
    }

    public override void Draw(Batcher batch)
    {
        if (_points.Count == 0 || time <= 0)
            return;
        if (_row.Length < _points.Count + 1)
            Array.Resize(ref _row, _points.Count * 2);

        var count = 0;
        (Vector2 place, float age) older = default;
        foreach (var (place, made) in _points)
        {
            var age = (EngineTime.time - made) / time;
            if (count == 1 && older.age > 1 && older.age > age)
                _row[0] = Point(Vector2.Lerp(place, older.place, (1 - age) / (older.age - age)), 1);
            _row[count++] = Point(place, age);
            older = (place, age);
        }

        // Behind a thing that stands still the last bit shrinks, too.
        if (count == 1 && older.age > 1)
            _row[0] = Point(Vector2.Lerp(head, older.place, 1 / older.age), 1);
        _row[count++] = Point(head, 0);
        Ribbon.Draw(batch, _row.AsSpan(0, count), sprite.Live(), sharedMaterial, isLight);
    }

    private RibbonPoint Point(Vector2 place, float age)
    {
        age = Math.Clamp(age, 0, 1);
        return new RibbonPoint(place, startWidth + (endWidth - startWidth) * age, Color.Lerp(startColor, endColor, age), 1 - age);
    }
}
