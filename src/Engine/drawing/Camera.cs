/// <summary>Shows a part of the world, looking along +z, on the screen or in a texture.</summary>
public sealed class Camera : EngineComponent
{
    private static readonly List<Camera> _all = [];

    static Camera() => GameLoop.onReset += _all.Clear;

    /// <summary>Half the height that is seen, in world units.</summary>
    public float orthographicSize { get; set; } = 5;

    /// <summary>Its part of the target, 0 to 1 from the lower left corner.</summary>
    public Rect viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Cameras with a lower one draw first.</summary>
    public float depth { get; set; }

    /// <summary>One bit for each object layer; only those are drawn.</summary>
    public int layers { get; set; } = -1;

    /// <summary>Fills its part of the target first. Off: it draws over what is there.</summary>
    public bool clears { get; set; } = true;

    public Color background { get; set; } = Color.black;

    /// <summary>What it draws into; null: the screen.</summary>
    public RenderTexture? target { get; set; }

    /// <summary>Looked up by everybody: the first live camera with the tag "MainCamera".</summary>
    public static Camera? main => _all.Find(c => !c.isGone && c.sceneObject.tag == "MainCamera");

    /// <summary>All live cameras in their order of drawing.</summary>
    public static IReadOnlyList<Camera> all => _all;

    public float aspect => pixelSize.X / pixelSize.Y;

    private Vector2 targetSize => target.Live()?.size ?? Drawing.screenSize;
    private Vector2 pixelSize => targetSize * viewport.size;

    public void Skip(int layer) => layers &= ~(1 << layer);

    /// <summary>Draws now, also when the camera is switched off. A material given here replaces all others.</summary>
    public void Render(Material? substitute = null) => Drawing.Render(this, substitute);

    /// <summary>A place in the world, 0 to 1 within the camera's view; z is its distance.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector2.Transform(new Vector2(world.X, world.Y), WorldToView());
        return new Vector3(seen / 2 + new Vector2(0.5f), world.Z - transform.position.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        Matrix3x2.Invert(WorldToView(), out var back);
        return new Vector3(Vector2.Transform(new Vector2(point.X, point.Y) * 2 - Vector2.One, back), point.Z + transform.position.Z);
    }

    /// <summary>A place in the world in pixels from the bottom left; z is its distance.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var seen = WorldToViewport(world);
        return new Vector3((viewport.min + new Vector2(seen.X, seen.Y) * viewport.size) * targetSize, seen.Z);
    }

    /// <summary>The place in the world below a point of the screen, at the distance z.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var seen = (new Vector2(point.X, point.Y) / targetSize - viewport.min) / viewport.size;
        return ViewportToWorld(new Vector3(seen, point.Z));
    }

    public override void OnEnable()
    {
        var at = _all.FindIndex(c => c.depth > depth);
        _all.Insert(at < 0 ? _all.Count : at, this);
    }

    public override void OnDisable() => _all.Remove(this);

    /// <summary>Cameras in the order of their depth, which may have changed since they were switched on.</summary>
    internal static void Sort()
    {
        for (var i = 1; i < _all.Count; i++)
            for (var k = i; k > 0 && _all[k - 1].depth > _all[k].depth; k--)
                (_all[k - 1], _all[k]) = (_all[k], _all[k - 1]);
    }

    /// <summary>From the world to -1..1 across the view.</summary>
    internal Matrix3x2 WorldToView()
    {
        var place = transform.position;
        var turn = Matrix3x2.CreateRotation(-transform.angle * MathF.PI / 180);
        var scale = 1 / Math.Max(orthographicSize, 1e-6f);
        return Matrix3x2.CreateTranslation(-place.X, -place.Y) * turn * Matrix3x2.CreateScale(scale / aspect, scale);
    }
}

/// <summary>Changes the finished picture of the camera on the same object.</summary>
public interface IImageFilter
{
    /// <summary>Draws the source into the destination, changed or not; null is the screen.</summary>
    void OnRenderImage(RenderTexture source, RenderTexture? destination);
}
