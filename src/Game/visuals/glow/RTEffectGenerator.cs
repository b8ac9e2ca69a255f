public enum RTEffectType
{
    Outterline,
    Glow,
}

/// <summary>Makes the light around a ship: its silhouette, drawn into a texture of its own and spread out there.</summary>
public sealed class RTEffectGenerator : EngineComponent
{
    private static RTEffectGenerator? _instance;

    private readonly Material _solid = new("RTEffect/Solid");
    private readonly Material _grow = new("RTEffect/ShapeBlur");
    private readonly Material _cutBody = new("RTEffect/CutoffBody");
    private readonly Material _compose = new("RTEffect/Composer");
    private readonly Material _blur = new("RTEffect/Blur");
    private readonly CommandBuffer _draws = new() { name = "Silhouette" };
    private Camera _camera = null!;

    /// <summary>It lives as long as its scene.</summary>
    public static RTEffectGenerator Inst() => _instance != null ? _instance : _instance = new SceneObject("RTCamera").Add<RTEffectGenerator>();

    /// <param name="x">Width of the target in its own space; then that of the area which the texture covers.</param>
    /// <param name="y">Height of the target, then that of the area.</param>
    /// <returns>One channel with the strength of the light; null when there is nothing to see.</returns>
    public RenderTexture? Create(RTEffectType type, SceneObject target, ref float x, ref float y)
    {
        if (x <= 0 || y <= 0)
            return null;
        switch (type)
        {
            case RTEffectType.Outterline:
                (x, y) = (x * 2, y * 2);
                return Outline(Silhouette(target, x, y));
            case RTEffectType.Glow:
                (x, y) = (x * 4, y * 4);
                return Glow(Silhouette(target, x, y));
            default:
                return null;
        }
    }

    public override void Awake()
    {
        _camera = sceneObject.Add<Camera>();
        _camera.enabled = false;
        _camera.background = Color.clear;
        _camera.layers = 0;
    }

    public override void OnDestroy()
    {
        foreach (var material in new[] { _solid, _grow, _cutBody, _compose, _blur })
            material.Destroy();
    }

    /// <summary>What belongs to the body: engines and lamps would leave marks that stay when they are long out.</summary>
    internal static IEnumerable<SpriteRenderer> Body(SceneObject target) =>
        target.GetAllBelow<SpriteRenderer>().Where(r => r.enabled && !r.isLight && r.GetAbove<Effect>() == null);

    private RenderTexture Silhouette(SceneObject target, float width, float height)
    {
        // The camera stands over the ship as it is, turned and scaled, so that nothing has to be moved for its portrait.
        var place = target.transform;
        var image = new RenderTexture((int)width, (int)height, TextureOptions.Single | TextureOptions.Mipmaps) { name = target.name };
        _camera.transform.position = place.position with { Z = -10 };
        _camera.transform.angle = place.angle;
        _camera.target = image;
        _camera.orthographicSize = height / 2 * Math.Abs(place.worldScale.Y);
        var before = Drawing.active;
        _camera.Render();
        _camera.target = null;

        _draws.Clear();
        _draws.SetTarget(image);
        foreach (var renderer in Body(target))
            _draws.Draw(renderer, _solid);
        _draws.Run();
        Drawing.SetTarget(before);
        return image;
    }

    private RenderTexture Outline(RenderTexture shape)
    {
        var grown = Spread(shape, _grow, steps: 5, width: 0.5f);
        Drawing.Copy(shape, grown, _cutBody);
        Drawing.Copy(grown, shape, _compose);
        RenderTexture.GiveBack(grown);
        return shape;
    }

    private RenderTexture Glow(RenderTexture shape)
    {
        const int steps = 8;
        const float width = 4;
        var soft = Spread(shape, _blur, steps, width);
        Step(soft, shape, _blur, steps, width, pass: 9);
        RenderTexture.GiveBack(soft);
        return shape;
    }

    /// <summary>Each step reaches further than the one before. The caller gives the texture back.</summary>
    private static RenderTexture Spread(RenderTexture shape, Material material, int steps, float width)
    {
        var from = RenderTexture.Borrow(shape.width, shape.height, TextureOptions.Single);
        var to = RenderTexture.Borrow(shape.width, shape.height, TextureOptions.Single);
        Drawing.Copy(shape, from);
        for (var i = 0; i < steps; i++)
        {
            Step(from, to, material, i, width);
            (from, to) = (to, from);
        }

        RenderTexture.GiveBack(to);
        return from;
    }

    private static void Step(RenderTexture from, RenderTexture to, Material material, int number, float width, int pass = 0)
    {
        material.SetVector("_Offset", new Vector4(number * width + 0.5f));
        Drawing.Copy(from, to, material, pass);
    }
}
