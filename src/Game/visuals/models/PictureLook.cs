/// <summary>What can lie over a picture of a ship, from the lowest to the uppermost.</summary>
public enum Cover
{
    Wreck,
    Changed,
    Unfolding,
    Appearing,
}

/// <summary>
/// The one owner of how a picture of a model looks. Death, freezing, unfolding and appearing each put on and take off only their
/// own: the uppermost is seen, and below all lies the picture as it was drawn.
/// </summary>
public sealed class PictureLook : EngineComponent
{
    private readonly List<Worn> _worn = [];
    private readonly List<SpriteRenderer> _scars = [];
    private SpriteRenderer _picture = null!;
    private Material? _own;

    /// <param name="opacity">Of the picture: 0 hides it.</param>
    /// <param name="scars">Opacity of the burns that lie on it.</param>
    private readonly record struct Worn(object by, Cover cover, Material? material, float opacity, float scars);

    public static PictureLook Of(SpriteRenderer picture)
    {
        if (picture.Get<PictureLook>() is { } known)
            return known;
        var look = picture.sceneObject.Add<PictureLook>();
        look._picture = picture;
        return look;
    }

    /// <summary>Puts something on, or changes what the same one has put on.</summary>
    /// <param name="material">Null for that of what lies below.</param>
    public void Wear(object by, Cover cover, Material? material, float opacity = 1, float scars = 1)
    {
        if (_worn.Count == 0)
            _own = _picture.sharedMaterial;
        var worn = new Worn(by, cover, material, opacity, scars);
        var at = PlaceOf(by);
        if (at >= 0)
            _worn[at] = worn;
        else
        {
            for (at = _worn.Count; at > 0 && _worn[at - 1].cover > cover; at--) { }
            _worn.Insert(at, worn);
        }

        Show();
    }

    public void TakeOff(object by)
    {
        if (PlaceOf(by) is not (>= 0 and var at))
            return;
        _worn.RemoveAt(at);
        Show();
    }

    /// <summary>Its ship begins anew.</summary>
    public void TakeOffAll()
    {
        if (_worn.Count == 0)
            return;
        _worn.Clear();
        Show();
    }

    /// <summary>As the picture looks without what skills have made of it for a while.</summary>
    public static Material? LastingMaterialOf(SpriteRenderer picture)
    {
        if (picture.Get<PictureLook>() is not { _worn.Count: > 0 } look)
            return picture.sharedMaterial;
        var wreck = look._worn.FindLast(static worn => worn.cover < Cover.Changed);
        return wreck.material.Live() ?? look._own;
    }

    /// <summary>Burns vanish and come back with the picture on which they lie.</summary>
    public void AddScars(SpriteRenderer scars) => _scars.Add(scars);

    private int PlaceOf(object by)
    {
        for (var i = 0; i < _worn.Count; i++)
            if (ReferenceEquals(_worn[i].by, by))
                return i;
        return -1;
    }

    private void Show()
    {
        var (material, opacity, scars) = (_own, 1f, 1f);
        foreach (var worn in _worn)
        {
            material = worn.material.Live() ?? material;
            opacity *= worn.opacity;
            scars *= worn.scars;
        }

        _picture.sharedMaterial = material;
        _picture.opacity = opacity;
        foreach (var scar in _scars)
            if (scar != null)
                scar.opacity = opacity * scars;
    }
}
