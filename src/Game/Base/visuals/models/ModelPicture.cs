/// <summary>
/// Makes a model from its drawing: what is seen, the form that can be hit, and a point for each engine, each muzzle and the
/// bars of its hull and shield. Nobody keeps a second list of places.
/// </summary>
public sealed class ModelPicture : EngineComponent
{
    private const float BarGap = 34;
    private const float JetScale = 0.42f;

    public Sprite picture;

    /// <summary>Only ships have bars, which lie behind the stern, where they cover neither the hull nor its target.</summary>
    public bool hasBars;

    /// <summary>Large ships turn and brake with small engines along their rim.</summary>
    public bool hasJets;

    public override void Awake()
    {
        if (GetBelow<SpriteRenderer>(inactive: true) is { } shown)
            shown.sprite = picture;
        if (Get<PolygonCollider>() is { } hull)
            hull.sprite = picture;

        foreach (var place in picture.places)
            if (place.name == "burn")
                Point("FlameMain", place.position, place.angle, place.scale, Const.Tag_ChildrenEffectNodeFlame);
            else if (place.name == "muzzle")
                Point("FirePoint", place.position, place.angle, place.scale, Const.Tag_FirePoint);

        if (hasBars)
        {
            Point("HpBar", new Vector2(0, picture.box.min.Y - BarGap));
            Point("ShieldBar", new Vector2(0, picture.box.min.Y - BarGap + 12));
        }

        if (hasJets)
            AddJets();
    }

    /// <summary>The left ones push the bow to the right and the stern to the left.</summary>
    private void AddJets()
    {
        var (bow, stern) = (picture.box.max.Y * 0.6f, picture.box.min.Y * 0.6f);
        Jet("FlameLeft", -1, bow);
        Jet("FlameLeft", 1, stern);
        Jet("FlameRight", 1, bow);
        Jet("FlameRight", -1, stern);

        void Jet(string name, int side, float y) =>
            Point(name, new Vector2(RimAt(y, side) - side * 3, y), side * 90, JetScale, Const.Tag_ChildrenEffectNodeFlame);
    }

    /// <summary>How far the hull reaches to one side at this height.</summary>
    private float RimAt(float y, int side)
    {
        var rim = 0f;
        foreach (var piece in picture.solids)
            for (var i = 0; i < piece.Length; i++)
            {
                var (a, b) = (piece[i], piece[(i + 1) % piece.Length]);
                if (a.Y > y != b.Y > y)
                    rim = side * Math.Max(rim * side, side * (a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y)));
            }

        return rim;
    }

    private void Point(string name, Vector2 place, float angle = 0, float scale = 1, string tag = "")
    {
        var point = new SceneObject(name, transform) { tag = tag }.transform;
        (point.localPosition, point.localAngle, point.localScale) = (place.WithDepth(0), angle, new Vector3(scale));
    }
}
