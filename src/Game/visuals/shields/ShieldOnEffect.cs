/// <summary>A mesh around a ship that takes the colour of its shield, vertex by vertex.</summary>
public abstract class ShieldMesh : EngineComponent
{
    public Color color = Color.white;
    public float whiteLerpWhenUseFactionColor;

    /// <summary>Less for big shields, which would outshine their ships.</summary>
    public float alphaScale = 1;

    private protected MeshRenderer _renderer = null!;
    private Color[] _colors = [];

    public override void Awake()
    {
        _renderer = Get<MeshRenderer>()!;
        _renderer.mesh = Mesh.Quad(Vector2.One);
        _colors = new Color[_renderer.mesh.vertices.Length];
    }

    public virtual void SetColor(Color factionColor)
    {
        color = Color.Lerp(factionColor, Color.white, whiteLerpWhenUseFactionColor);
        Paint(color.a);
    }

    private protected void Paint(float alpha)
    {
        Array.Fill(_colors, color.WithAlpha(alpha));
        _renderer.mesh!.colors = _colors;
    }
}

/// <summary>The bubble of a working shield. It breathes.</summary>
public class ShieldOnEffect : ShieldMesh
{
    private Vector3 _size;

    /// <summary>0 at the top of a breath, 1 at its end a second later.</summary>
    private static float breath => EngineMath.PingPong(EngineTime.time, 1);

    public override void Awake()
    {
        base.Awake();
        _renderer.order = 0;
    }

    // Its owner sets the size after making it.
    public override void Start() => _size = transform.localScale;

    public override void SetColor(Color factionColor)
    {
        base.SetColor(factionColor);
        Breathe();
    }

    public override void Update()
    {
        if (GameTime.pause || !DisplayEffectDetailOption.shieldHitOnEffect)
            return;
        transform.localScale = _size * float.Lerp(1, 0.95f, breath);
        Breathe();
    }

    private void Breathe() => Paint(alphaScale * float.Lerp(1, 0.5f, breath));
}
