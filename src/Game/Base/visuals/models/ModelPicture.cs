/// <summary>
/// Makes a model from its drawing: what is seen, the form that can be hit, and a point for each engine, each muzzle and the
/// bars of its hull and shield. Nobody keeps a second list of places.
/// </summary>
public sealed class ModelPicture : EngineComponent
{
    private const float BarGap = 34;

    public Sprite picture;

    /// <summary>Only ships have bars, which lie behind the stern, where they cover neither the hull nor its target.</summary>
    public bool hasBars;

    public override void Awake()
    {
        if (Get<SpriteRenderer>() is { } shown)
            shown.sprite = picture;
        if (Get<PolygonCollider>() is { } hull)
            hull.sprite = picture;

        foreach (var place in picture.places)
            if (place.name == "burn")
                Point("FlameMain", Const.Tag_ChildrenEffectNodeFlame, place);
            else if (place.name == "muzzle")
                Point("FirePoint", Const.Tag_FirePoint, place);

        if (!hasBars)
            return;
        var stern = new Vector2(0, picture.box.min.Y);
        Point("HpBar", "", new SpritePlace("", stern - new Vector2(0, BarGap), 0, 1));
        Point("ShieldBar", "", new SpritePlace("", stern - new Vector2(0, BarGap - 12), 0, 1));
    }

    private void Point(string name, string tag, SpritePlace place)
    {
        var point = new SceneObject(name, transform) { tag = tag }.transform;
        (point.localPosition, point.localAngle, point.localScale) = (place.position.WithDepth(0), place.angle, new Vector3(place.scale));
    }
}

/// <summary>Puts its object where the drawing of the model has a place for it, such as a weapon mount.</summary>
public sealed class AtPlace : EngineComponent
{
    public string place;

    /// <summary>Which one of several, from 0.</summary>
    public int number;

    public override void Awake()
    {
        var found = Array.FindAll(GetAbove<ModelPicture>()!.picture.places, p => p.name == place);
        if (number >= found.Length)
        {
            EngineLog.Error($"{this}: the drawing has only {found.Length} places {place}.", this);
            return;
        }

        (transform.localPosition, transform.localAngle) = (found[number].position.WithDepth(0), found[number].angle);
        transform.localScale = new Vector3(found[number].scale);
    }
}
