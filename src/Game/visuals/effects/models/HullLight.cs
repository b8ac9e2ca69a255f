using System.Xml.Serialization;

/// <summary>
/// Draws a ship's hull and guns once more in their very form, with a material that makes light or shade of them. Shaders find
/// in `spot` the place on the ship: 1 and -1 are bow and stern, and with onGuns muzzle and rear of each gun.
/// </summary>
public sealed class HullLight : Renderer
{
    /// <summary>Only the guns; a ship whose guns are part of its hull shows it on its bow.</summary>
    public bool onGuns;

    /// <summary>Windows and engines too; their corners are black.</summary>
    public bool withLamps;

    /// <summary>Light around each gun, this many times as large as it; its corners are red. 0 for none.</summary>
    public float halo;

    private readonly List<SpriteRenderer> _parts = [];
    private Model? _ship;
    private bool _hasGuns;

    /// <summary>Half the length of the ship, or of its longest gun, in pixels.</summary>
    [XmlIgnore] public float size { get; private set; }

    /// <summary>The ship as it is now: parts may have joined it.</summary>
    public void LieOn(Model ship)
    {
        _ship = ship;
        _parts.Clear();
        if (onGuns)
            foreach (var gun in ship.childModels)
                gun.Live()?.GetModelSpriteRenderer(_parts);
        _hasGuns = _parts.Count > 0;
        if (!_hasGuns)
            ship.GetModelSpriteRenderer(_parts);
        size = 1;
        foreach (var part in _parts)
            if (part != null && part.sprite != null)
                size = Math.Max(size, part.sprite.size.Y / 2);
    }

    public override void Draw(Batcher batch)
    {
        if (_ship == null)
            return;
        var toShip = _ship.transform.worldToLocal;
        foreach (var part in _parts)
            if (part != null && part.enabled && part.opacity > 0 && part.sceneObject.isActiveInScene && part.sprite.Live() is { } shown)
            {
                if (halo > 0 && _hasGuns)
                    Surround(batch, part, shown);
                foreach (var layer in shown.layers)
                    if (!layer.isTinted && (withLamps || !layer.isLight))
                        Cover(batch, part, shown, layer, toShip);
            }
    }

    private void Surround(Batcher batch, SpriteRenderer part, Sprite shown)
    {
        var place = part.transform.localToWorld;
        var (middle, reach) = (shown.box.center, shown.size.Y / 2 * halo);
        var ink = new Color(1, 0, 0).Pack();
        var quad = batch.Add(1, shown.layers[0].texture, sharedMaterial);
        quad[0] = Corner(new Vector2(-1, -1));
        quad[1] = Corner(new Vector2(1, -1));
        quad[2] = Corner(Vector2.One);
        quad[3] = Corner(new Vector2(-1, 1));

        Vertex Corner(Vector2 way) => new(Vector2.Transform(middle + way * reach, place), Vector2.Zero, way, ink);
    }

    private void Cover(Batcher batch, SpriteRenderer part, Sprite shown, SpriteLayer layer, in Matrix3x2 toShip)
    {
        var place = Matrix3x2.CreateScale(part.flipX ? -1 : 1, part.flipY ? -1 : 1) * part.transform.localToWorld;
        var spots = onGuns
            ? Matrix3x2.CreateTranslation(-shown.box.center) * Matrix3x2.CreateScale(2 / shown.size.Y)
            : place * toShip * Matrix3x2.CreateScale(1 / size);
        var (low, high, area) = (layer.place.min, layer.place.max, layer.area);
        var ink = (layer.isLight ? Color.black : Color.white).Pack();
        var quad = batch.Add(1, layer.texture, sharedMaterial);
        quad[0] = Corner(low, new Vector2(area.left, area.bottom));
        quad[1] = Corner(new Vector2(high.X, low.Y), new Vector2(area.right, area.bottom));
        quad[2] = Corner(high, new Vector2(area.right, area.top));
        quad[3] = Corner(new Vector2(low.X, high.Y), new Vector2(area.left, area.top));

        Vertex Corner(Vector2 at, Vector2 uv) => new(Vector2.Transform(at, place), uv, Vector2.Transform(at, spots), ink);
    }
}
