/// <summary>An outline or a soft light that lies under a ship. It shows the ship as it was when the light was made.</summary>
public sealed class RTEffectRenderer : EngineComponent
{
    /// <summary>Grows a little weaker and stronger again, every two seconds.</summary>
    public bool alphaBreath;

    private Material? _material;
    private RenderTexture? _texture;

    public Color color
    {
        get => _material!.color;
        set => _material!.color = value;
    }

    /// <summary>The light of this type that a ship has, or a new white one. Null for ships without a form, and while all of it is hidden.</summary>
    public static RTEffectRenderer? FindOrCreate(EngineComponent target, RTEffectType type)
    {
        // A ship of parts has its form in its hull.
        target = target.GetBelow<Model>(inactive: true) ?? target;
        var name = $"{type}Renderer";
        var known = target.transform.Find(name);
        return known == null ? Create(target, type, name) : known.Get<RTEffectRenderer>();
    }

    public void Init(RenderTexture rt, float x, float y, Color color)
    {
        _texture = rt;
        _material = new Material("RTEffect/Render") { color = color, mainTexture = rt };
        var shown = sceneObject.Add<MeshRenderer>();
        shown.mesh = Mesh.Quad(new Vector2(x, y));
        shown.material = _material;
    }

    public void Show() => sceneObject.isActive = true;
    public void Hide() => sceneObject.isActive = false;

    public override void Update()
    {
        if (alphaBreath)
            color = color with { a = 0.7f + 0.3f * EngineMath.PingPong(EngineTime.time, 1) };
    }

    public override void OnDestroy()
    {
        _material.Live()?.Destroy();
        _texture.Live()?.Destroy();
    }

    private static RTEffectRenderer? Create(EngineComponent target, RTEffectType type, string name)
    {
        var lowest = RTEffectGenerator.Body(target.sceneObject).MinBy(r => r.order);
        if (lowest == null)
            return null;

        // Ships are drawn in pixels and scaled down; the light lies in the space of the drawing.
        var (size, scale) = (target.Get<Model>()?.bound.size ?? Vector3.Zero, target.transform.worldScale);
        var (x, y) = (size.X / Math.Abs(scale.X), size.Y / Math.Abs(scale.Y));
        var texture = RTEffectGenerator.Inst().Create(type, target.sceneObject, ref x, ref y);
        if (texture == null)
            return null;

        var made = new SceneObject(name, target.transform).Add<RTEffectRenderer>();
        made.transform.localPosition = new Vector3(0, 0, 1);
        made.Init(texture, x, y, Color.white);

        // Under all parts of its own ship, but over the ships below.
        var shown = made.Get<MeshRenderer>()!;
        shown.sortingLayer = lowest.sortingLayer;
        shown.order = lowest.order - 1;
        return made;
    }
}
