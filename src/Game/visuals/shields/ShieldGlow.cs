/// <summary>The ball of energy that a shield shows: it closes, opens, and lights up where it is hit.</summary>
public sealed class ShieldGlow : Renderer
{
    private const float HitSeconds = 0.7f;
    private const float SwitchSeconds = 0.6f;

    private static readonly List<ShieldGlow> _all = [];

    private readonly List<(Vector2 place, float radius, float age)> _hits = [];

    // Its own: each ship points elsewhere.
    private readonly Material _ball = new("Ship/Shield"), _ripple = new("Ship/ShieldHit");
    private float _on;

    static ShieldGlow() => GameLoop.onReset += _all.Clear;

    /// <summary>Those of all ships in sight.</summary>
    public static IReadOnlyList<ShieldGlow> all => _all;

    /// <summary>In units of the object's own space.</summary>
    public float radius = 0.5f;

    public Color mainColor = new(0.29f, 0.66f, 1, 0.5f);
    public Color textureColor = new(0.12f, 0.26f, 0.4f);
    public Color patternColor = new(0.64f, 0.83f, 1, 0.5f);
    public Color hitColor = new(0.55f, 0.8f, 1);

    /// <summary>Where the ship's bow points, in the world.</summary>
    public Vector2 direction = Vector2.UnitY;

    /// <summary>Strength of the cells: 2 for a full shield, 0 for an empty one.</summary>
    public float patternPower = 2;

    public bool isOn { get; private set; }

    /// <summary>The number of hits that still show.</summary>
    public int hitCount => _hits.Count;

    /// <summary>Whether there is anything to see.</summary>
    public bool isSeen => isOn || _on > 0 || _hits.Count > 0;

    public void Switch(bool on, bool isAnimated = true)
    {
        isOn = on;
        if (!isAnimated)
            _on = on ? 1 : 0;
    }

    /// <summary>Shows a hit at a point of the world, with this radius in the world.</summary>
    public void Hit(Vector3 point, float hitRadius)
    {
        var local = transform.ToLocal(point);
        _hits.Add((new Vector2(local.X, local.Y), hitRadius / Math.Max(Math.Abs(transform.worldScale.X), 1e-6f), 0));
    }

    public void HideHits() => _hits.Clear();

    public override void OnEnable()
    {
        base.OnEnable();
        _all.Add(this);
    }

    public override void OnDisable()
    {
        base.OnDisable();
        _all.Remove(this);
    }

    public override void Update()
    {
        var step = GameTime.deltaTime;
        _on = Math.Clamp(_on + (isOn ? step : -step) / SwitchSeconds, 0, 1);
        for (var i = _hits.Count - 1; i >= 0; i--)
        {
            var hit = _hits[i];
            hit.age += step / HitSeconds;
            if (hit.age >= 1)
                _hits.RemoveAt(i);
            else
                _hits[i] = hit;
        }
    }

    public override void Draw(Batcher batch)
    {
        if (_on > 0)
            DrawBall(batch);
        if (_hits.Count == 0)
            return;

        var corners = batch.Add(_hits.Count, Texture.white, _ripple);
        for (var i = 0; i < _hits.Count; i++)
        {
            var (place, size, age) = _hits[i];
            var quad = corners.Slice(i * 4, 4);
            var ink = (hitColor with { a = 1 - age }).Pack();
            quad.SetBox(transform.localToWorld, place - new Vector2(size), place + new Vector2(size), TextureArea.whole, ink);
            for (var k = 0; k < 4; k++)
                quad[k].uv = (place + (quad[k].spot * 2 - Vector2.One) * size) / radius;
        }
    }

    private void DrawBall(Batcher batch)
    {
        _ball.SetColor("_MainColor", mainColor);
        _ball.SetColor("_TextureColor", textureColor);
        _ball.SetColor("_PatternColor", patternColor);
        _ball.SetVector("_Direction", new Vector4(Vector2.TransformNormal(direction, transform.worldToLocal).Direction(), 0, 0));
        _ball.SetFloat("_PatternPower", patternPower);
        _ball.SetFloat("_On", _on);
        batch.Add(1, Texture.white, _ball).SetBox(transform.localToWorld, new Vector2(-radius), new Vector2(radius), TextureArea.whole, uint.MaxValue);
    }
}
