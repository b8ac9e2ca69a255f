/// <summary>Gathers quads and draws those that follow each other with the same texture and material in one go.</summary>
public sealed class Batcher
{
    private static Material? _plain;

    private Vertex[] _corners = new Vertex[4096];
    private Run[] _runs = new Run[64];
    private int _quads, _last = -1;
    private bool _isNewRun = true;

    static Batcher() => GameLoop.onReset += () => _plain = null;

    /// <summary>From the space of the quads to that of the target, -1 to 1 with up positive.</summary>
    public Matrix3x2 view { get; private set; } = Matrix3x2.Identity;

    /// <summary>Draws everything with this material, whatever each thing asks for.</summary>
    public Material? substitute { get; set; }

    /// <summary>Quads from now on are cut off outside of this area of the target, in pixels from the top left.</summary>
    public Rect? clip
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _isNewRun = true;
        }
    }

    /// <summary>What was added since the last flush.</summary>
    internal ReadOnlySpan<Vertex> corners => _corners.AsSpan(0, _quads * 4);

    private static Material plain => _plain ??= new Material(Shader.sprite);

    /// <summary>How many pixels of the target one unit takes; text is drawn for this size.</summary>
    public float pixelsPerUnit { get; private set; } = 1;

    /// <summary>Begins to draw with another view, into a target or a part of it with so many pixels.</summary>
    public void Look(in Matrix3x2 toTarget, Vector2 pixels)
    {
        Flush();
        view = toTarget;
        pixelsPerUnit = (new Vector2(view.M21, view.M22) * pixels / 2).Length();
    }

    /// <summary>Room for the corners of so many quads. The caller fills in all of them before it asks for more.</summary>
    public Span<Vertex> Add(int quads, Texture texture, Material? material = null, int pass = 0)
    {
        var first = _quads;
        _quads += quads;
        if (_quads * 4 > _corners.Length)
            Array.Resize(ref _corners, Math.Max(_corners.Length * 2, _quads * 4));

        ref var run = ref _runs[Math.Max(0, _last)];
        if (_isNewRun || !ReferenceEquals(run.texture, texture) || !ReferenceEquals(run.material, material) || run.pass != pass)
            run = ref Begin(texture, material, pass);
        run.quads += quads;
        return _corners.AsSpan(first * 4, quads * 4);
    }

    /// <summary>Moves everything gathered so far into a list instead of drawing it.</summary>
    public void Record(QuadList list)
    {
        corners.CopyTo(list.Renew(corners.Length, _last + 1, out var runs));
        for (var i = 0; i <= _last; i++)
            runs[i] = new QuadList.Run(_runs[i].texture, _runs[i].material, _runs[i].quads);
        list.MeasureBounds();
        Forget();
    }

    /// <summary>Sends everything to the device.</summary>
    public void Flush()
    {
        if (_quads == 0)
            return;
        var device = GraphicsDevice.current;
        device.Send(corners);
        var first = 0;
        for (var i = 0; i <= _last; i++)
        {
            ref var run = ref _runs[i];
            device.SetClip(run.clip);
            (substitute ?? run.material ?? plain).Apply(run.texture, view, run.pass);
            for (var done = 0; done < run.quads; done += GraphicsDevice.MostQuads)
                device.Draw(first + done, Math.Min(GraphicsDevice.MostQuads, run.quads - done));
            first += run.quads;
        }

        device.SetClip(null);
        Forget();
    }

    private void Forget()
    {
        Array.Clear(_runs, 0, _last + 1);
        _quads = 0;
        _last = -1;
        _isNewRun = true;
    }

    private ref Run Begin(Texture texture, Material? material, int pass)
    {
        if (++_last == _runs.Length)
            Array.Resize(ref _runs, _last * 2);
        _runs[_last] = new Run { texture = texture, material = material, pass = pass, clip = clip };
        _isNewRun = false;
        return ref _runs[_last];
    }

    private struct Run
    {
        public Texture texture;
        public Material? material;
        public Rect? clip;
        public int pass, quads;
    }
}
