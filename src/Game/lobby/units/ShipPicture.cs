/// <summary>A ship as a flat picture of the interface, with all that is mounted on it, or a craft. It is as large as its object says.</summary>
public class ShipPicture : EngineComponent
{
    /// <summary>Longest side of the largest ship that flies, in the world. What is larger, such as a station, is drawn smaller.</summary>
    private const float LargestShip = 31;

    /// <summary>Engines burn low, so that the ship needs no more room.</summary>
    private const float IdleFlame = 0.65f;

    private string _offer = "";

    public void MC_Show(ZT2GenericSource? source) => Show(source);

    public void Show(ZT2GenericSource? source)
    {
        transform.Clear();
        if (source is { isEmpty: false, type: GenericType.SimpleUnit })
        {
            ShowCraft(source);
            return;
        }

        if (source?.unit is not AssembleUnit { isError: false } ship)
            return;
        ship.ShowUnfolded(() => Draw(ship));
    }

    /// <summary>A ship that can be had, with all that comes with it.</summary>
    /// <param name="ship">A name in Data/Define/CustomUnitTemplate.</param>
    public void ShowOffer(string ship)
    {
        if (_offer == ship)
            return;
        _offer = ship;
        var source = ZT2GenericSource.OfOffer(ship);
        Show(source);
        source.Clear();
    }

    private void Draw(AssembleUnit ship)
    {
        var body = ship.rootPart!.sceneObject.GetAllBelow<SpriteRenderer>(inactive: true).Where(IsBody).OrderBy(r => r.order).ToList();
        var scale = Math.Min(rect!.size.X, rect.size.Y) / body.Select(part => LongestSide(part, ship)).Append(LargestShip).Max();
        // Whoever has other lights than those of the yard sees them here, too.
        if (ship is CustomUnit { dataCustomUnit.skin: not "" })
            foreach (var hull in body)
                foreach (var burn in hull.sprite!.places.Where(static place => place.name == "burn"))
                    Put(Sprites.Find("effects/flame")!, ship.model!.GetStyleColor("flameColor", Color.white), hull.transform,
                        burn with { scale = burn.scale * IdleFlame });
        foreach (var seen in body)
            Put(seen.sprite!, seen.color, seen.transform, new SpritePlace(seen.name, Vector2.Zero, 0, 1));

        void Put(Sprite sprite, Color color, Transform on, SpritePlace at)
        {
            var image = new SceneObject(at.name, transform) { layer = sceneObject.layer }.Add<Image>();
            image.sprite = sprite;
            image.color = color;
            image.isTarget = false;
            var place = image.rect!;
            var own = on.worldScale.Flat() / ship.transform.worldScale.Flat();
            place.sizeDelta = sprite.size;
            place.anchoredPosition = (ship.transform.ToLocal(on.position).Flat() + (at.position + sprite.box.center * at.scale) * own) * scale;
            place.localScale = new Vector3(own * scale * at.scale, 1);
            place.localAngle = on.angle - ship.transform.angle + at.angle;
        }
    }

    private void ShowCraft(ZT2GenericSource craft)
    {
        var image = new SceneObject(craft.name, transform) { layer = sceneObject.layer }.Add<Image>();
        image.sprite = Icons.OfUnit(craft.player, craft.name);
        image.keepsShape = true;
        image.isTarget = false;
        image.rect!.Fill();
    }

    private static float LongestSide(SpriteRenderer part, AssembleUnit ship)
    {
        var size = part.sprite!.box.size * part.transform.worldScale.Flat() / ship.transform.worldScale.Flat();
        return Math.Max(size.X, size.Y);
    }

    /// <summary>Hull and guns, without lights, burns and flames.</summary>
    private static bool IsBody(SpriteRenderer seen) =>
        seen.sprite != null && !seen.isLight
            && (seen.sprite.name.StartsWith("hulls/", StringComparison.Ordinal) || seen.sprite.name.StartsWith("parts/", StringComparison.Ordinal));
}
