/// <summary>
/// Makes a model from its drawing: what is seen, the form that can be hit, and a point for each engine, muzzle and lamp and
/// for the bars of its hull and shield. Nobody keeps a second list of places.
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
            else if (place.name == "lamp")
                Point("Light", place.position, place.angle, place.scale, Const.Tag_ChildrenEffectNode);

        if (hasBars)
        {
            // A ship that draws no muzzle of its own fires from its bow.
            if (!picture.places.Any(place => place.name == "muzzle"))
                Point("FirePoint", new Vector2(0, picture.box.max.Y), tag: Const.Tag_FirePoint);
            Point("HpBar", new Vector2(0, picture.box.min.Y - BarGap));
            Point("ShieldBar", new Vector2(0, picture.box.min.Y - BarGap + 12));
        }

        if (hasJets)
            AddJets();
    }

    /// <summary>The left ones push the bow to the right and the stern to the left; those that look ahead brake.</summary>
    private void AddJets()
    {
        var (bow, stern) = (picture.box.max.Y * 0.6f, picture.box.min.Y * 0.6f);
        foreach (var side in new[] { -Vector2.UnitX, Vector2.UnitX })
        {
            Jet(side.X < 0 ? "FlameLeft" : "FlameRight", new Vector2(0, bow), side);
            Jet(side.X < 0 ? "FlameRight" : "FlameLeft", new Vector2(0, stern), side);
            Jet("FlameBack", side * RimFrom(Vector2.Zero, side) * 0.6f, Vector2.UnitY);
        }
    }

    private void Jet(string name, Vector2 from, Vector2 way) =>
        Point(name, from + way * (RimFrom(from, way) - 3), Transform.HeadingOf(-way), JetScale, Const.Tag_ChildrenEffectNodeFlame);

    /// <summary>How far the hull reaches from a point along one axis.</summary>
    private float RimFrom(Vector2 from, Vector2 way)
    {
        var rim = 0f;
        foreach (var piece in picture.solids)
            for (var i = 0; i < piece.Length; i++)
            {
                var (a, b) = (piece[i] - from, piece[(i + 1) % piece.Length] - from);
                var (left, right) = (Vector2.Cross(way, a), Vector2.Cross(way, b));
                if (left > 0 != right > 0)
                    rim = Math.Max(rim, Vector2.Dot(Vector2.Lerp(a, b, left / (left - right)), way));
            }

        return rim;
    }

    private void Point(string name, Vector2 place, float angle = 0, float scale = 1, string tag = "")
    {
        var point = new SceneObject(name, transform) { tag = tag }.transform;
        point.localPosition = place.WithDepth(0);
        point.localAngle = angle;
        point.localScale = new Vector3(scale);
    }
}
