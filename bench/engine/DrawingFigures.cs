/// <summary>What it costs to hand over a frame, with a device that draws nothing.</summary>
internal static class DrawingFigures
{
    // Few enough for the caches of any machine: the comparison is about the work, not about its memory.
    private const int Count = 2000;

    private static readonly string[] _labels = [.. Enumerable.Range(0, 400).Select(i => $"护盾能量 {i * 37} Shield")];

    /// <summary>2,000 moving, turned, tinted sprites.</summary>
    [Figure(3, FigureAttribute.Times)]
    public static double Sprites()
    {
        var (batch, sprite) = (new Batcher(), new Sprite(Texture.white));
        return Measure.Times(() => AddSprites(batch, sprite), new BareQuads(Count).Fill);
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double SpriteBytes()
    {
        var (batch, sprite) = (new Batcher(), new Sprite(Texture.white));
        return Measure.Bytes(() => AddSprites(batch, sprite));
    }

    /// <summary>Sprites as components: a whole frame with its sorting, in which every one of them moves and turns.</summary>
    [Figure(12, FigureAttribute.Times)]
    public static double SpriteComponents() => Measure.Times(SpriteFrame(), new BareQuads(Count).Fill);

    [Figure(0, FigureAttribute.Bytes)]
    public static double SpriteComponentBytes() => Measure.Bytes(SpriteFrame());

    /// <summary>2,000 particles that fly, spin, grow and fade, one step and one picture.</summary>
    [Figure(3, FigureAttribute.Times)]
    public static double Particles() => Measure.Times(ParticleFrame(), new BareQuads(Count).Fill);

    [Figure(0, FigureAttribute.Bytes)]
    public static double ParticleBytes() => Measure.Bytes(ParticleFrame());

    /// <summary>200 labels in Chinese and English that change in every frame, beside as many bare quads as they have letters.</summary>
    [Figure(4.5, FigureAttribute.Times)]
    public static double Labels() => Measure.Times(LabelFrame(), new BareQuads(3000).Fill);

    [Figure(0, FigureAttribute.Bytes)]
    public static double LabelBytes() => Measure.Bytes(LabelFrame());

    private static void AddSprites(Batcher batch, Sprite sprite)
    {
        var time = (EngineTime.frame & 15) * 0.1f;
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i + time);
            batch.Add(sprite, new Matrix3x2(cos, sin, -sin, cos, i % 500 + time, i / 500), new SpriteInk(new Color(1, i / (float)Count, 0.5f, 0.8f)));
        }

        batch.Flush();
    }

    private static Action LabelFrame()
    {
        var layouts = Enumerable.Range(0, 200).Select(_ => new TextLayout()).ToArray();
        var (batch, turn) = (new Batcher(), 0);
        return () =>
        {
            turn ^= 1;
            for (var i = 0; i < layouts.Length; i++)
            {
                layouts[i].Lay(_labels[i * 2 + turn], new Rect(0, 0, 300, 100));
                layouts[i].Build();
                layouts[i].Draw(batch, Matrix3x2.Identity);
            }

            batch.Flush();
        };
    }

    private static Action SpriteFrame()
    {
        new SceneObject("Camera").Add<Camera>();
        var sprite = new Sprite(Texture.white);
        var all = new SpriteRenderer[Count];
        for (var i = 0; i < Count; i++)
        {
            all[i] = new SceneObject("").Add<SpriteRenderer>();
            all[i].sprite = sprite;
            all[i].order = i % 100;
        }

        var time = 0f;
        return () =>
        {
            time += 0.1f;
            for (var i = 0; i < Count; i++)
            {
                all[i].transform.localPosition = new Vector3(i % 500 + time, i / 500, 0);
                all[i].transform.localAngle = i + time;
            }

            Drawing.Frame();
        };
    }

    private static Action ParticleFrame()
    {
        var system = new SceneObject("").Add<ParticleSystem>();
        system.sprite = new Sprite(Texture.white);
        system.mostParticles = Count;
        system.startLife = 1e9f;
        system.rate = 0;
        system.spin = 50;
        system.colorOverLife = Gradient.Parse("0 #ffffff; 1 #ffffff00", null);
        system.sizeOverLife = AnimationCurve.Parse("0,1;1,2");
        system.EmitNow(Count);
        var batch = new Batcher();
        return () =>
        {
            system.Simulate(1 / 60f);
            system.Draw(batch);
            batch.Flush();
        };
    }

    /// <summary>The least that any program must do: turn, move and colour so many quads in a buffer.</summary>
    private sealed class BareQuads(int count)
    {
        private readonly Vertex[] _corners = new Vertex[count * 4];
        private float _time;

        public void Fill()
        {
            _time += 0.1f;
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i + _time);
                var (x, y) = (new Vector2(cos, sin) / 2, new Vector2(-sin, cos) / 2);
                var at = new Vector2(i % 500 + _time, i / 500);
                var color = 0xcc80ff00 | (uint)i;
                var quad = _corners.AsSpan(i * 4, 4);
                quad[0] = new Vertex(at - x - y, Vector2.UnitY, Vector2.Zero, color);
                quad[1] = new Vertex(at + x - y, Vector2.One, Vector2.UnitX, color);
                quad[2] = new Vertex(at + x + y, Vector2.UnitX, Vector2.One, color);
                quad[3] = new Vertex(at - x + y, Vector2.Zero, Vector2.UnitY, color);
            }
        }
    }
}
