/// <summary>A ship that only passes by: its engines burn, and it sways a little on its way.</summary>
public class PassingShip : EngineComponent
{
    private const float TowedAngle = 9;

    private static readonly Color _cold = new(0.29f, 0.71f, 1), _warm = new(1, 0.55f, 0.16f);

    private readonly List<Transform> _flames = [];
    private Vector3 _place;
    private float _phase;

    private Color flame => hasWarmLight ? _warm : _cold;

    /// <summary>Mounted where the hull has room for it.</summary>
    public Sprite? heavyWeapon, lightWeapon;

    /// <summary>It hangs on a line, with cold engines.</summary>
    public bool isTowed;

    /// <summary>Its owner has chosen other lights than those of the yard.</summary>
    public bool hasWarmLight;

    /// <summary>How far it leaves its place in the formation.</summary>
    public float sway = 6;

    public override void Start()
    {
        _place = transform.localPosition;
        _phase = ViewRandom.Range(0f, 100f);
        if (isTowed)
        {
            transform.localAngle += TowedAngle;
            return;
        }

        var hull = Get<SpriteRenderer>()!;
        foreach (var place in hull.sprite!.places)
            switch (place.name)
            {
                case "burn":
                    _flames.Add(Put(hull, Sprites.Find("effects/flame"), place, flame, -1));
                    break;
                case "mount-heavy" when heavyWeapon != null:
                    Put(hull, heavyWeapon, place, hull.color, 1);
                    break;
                case "mount-light" when lightWeapon != null:
                    Put(hull, lightWeapon, place, hull.color, 1);
                    break;
            }

        if (_flames.Count == 0)
            _flames.Add(Trail(hull));
    }

    public override void Update()
    {
        var time = EngineTime.unscaledTime * 0.4f + _phase;
        transform.localPosition = _place + new Vector3(MathF.Sin(time) * sway, MathF.Sin(time * 1.3f) * sway, 0);
        foreach (var flame in _flames)
            flame.localScale = flame.localScale with { Y = flame.localScale.X * ViewRandom.Range(1.1f, 1.35f) };
    }

    /// <summary>Fighters have no engine that is worth drawing, but they leave a light behind.</summary>
    private Transform Trail(SpriteRenderer hull) =>
        Put(hull, Sprites.Find("effects/flame"), new SpritePlace("burn", new Vector2(0, hull.sprite!.box.y + 12), 0, 0.45f), flame, -1);

    private static Transform Put(SpriteRenderer hull, Sprite? sprite, SpritePlace place, Color color, int above)
    {
        var part = new SceneObject(place.name, hull.transform).Add<SpriteRenderer>();
        part.sprite = sprite;
        part.color = color;
        part.sortingLayerName = hull.sortingLayerName;
        part.order = hull.order + above;
        part.transform.localPosition = new Vector3(place.position, 0);
        part.transform.localAngle = place.angle;
        part.transform.localScale = new Vector3(place.scale, place.scale, 1);
        return part.transform;
    }
}
