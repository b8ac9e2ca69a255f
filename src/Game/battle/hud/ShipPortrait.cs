/// <summary>What a ship carries at this moment, its guns and scars, as a picture that stays when the ship is gone. The hull itself is not in it.</summary>
public class ShipPortrait : EngineComponent
{
    private readonly List<(SpriteRenderer part, int above)> _parts = [];

    public static ShipPortrait Take(Unit ship)
    {
        var made = new SceneObject(ship.unitName) { isActive = false }.Add<ShipPortrait>();
        var hull = ship.model!.GetBelow<ModelPicture>()!.GetBelow<SpriteRenderer>(inactive: true)!;
        foreach (var part in RTEffectGenerator.Body(ship.model.sceneObject))
            if (part != hull)
                made.Add(part, hull);
        return made;
    }

    /// <summary>Lays it over the same hull somewhere else.</summary>
    public void PutOn(SpriteRenderer hull)
    {
        transform.SetParent(hull.transform, keepWorld: false);
        foreach (var (part, above) in _parts)
        {
            part.sortingLayer = hull.sortingLayer;
            part.order = hull.order + above;
        }

        sceneObject.isActive = true;
    }

    private void Add(SpriteRenderer part, SpriteRenderer hull)
    {
        var (from, own) = (part.transform, hull.transform);
        var copy = new SceneObject(part.sceneObject.name, transform).Add<SpriteRenderer>();
        copy.transform.localPosition = own.ToLocal(from.position).Flat().WithDepth(0);
        copy.transform.localAngle = from.angle - own.angle;
        copy.transform.localScale = from.worldScale / own.worldScale;
        copy.sprite = part.sprite;
        copy.flipX = part.flipX;
        copy.flipY = part.flipY;
        copy.color = part.color;

        // The ship may be whole again when it is used for somebody else.
        var look = PictureLook.LastingMaterialOf(part);
        if (look != null)
            copy.material = new Material(look);
        _parts.Add((copy, part.order - hull.order));
    }
}
