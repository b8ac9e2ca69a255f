/// <summary>Draws the frame, and gives filters and tools their means: targets, copies, single renderers.</summary>
public static class Drawing
{
    private static Batcher _batch = new();
    private static Rect _area;

    static Drawing() => GameLoop.onReset += () =>
    {
        screen = null;
        active = null;
        _batch = new Batcher();
        onOverlay = null;
        isUnseen = false;
    };

    /// <summary>Stands in for the window: pictures are taken from it.</summary>
    public static RenderTexture? screen { get; set; }

    /// <summary>Nobody looks, so cameras rest. Players made of code pass the time like this.</summary>
    public static bool isUnseen { get; set; }

    public static Vector2 screenSize => screen.Live()?.size ?? Screen.size;

    /// <summary>What is being drawn into; null: the window.</summary>
    public static RenderTexture? active { get; private set; }

    /// <summary>Raised after all cameras, for what lies over everything: the batch counts pixels from the bottom left.</summary>
    public static event Action<Batcher>? onOverlay;

    /// <summary>Draws all cameras that are switched on.</summary>
    public static void Frame()
    {
        // The very first picture, which comes when the first scene is there, waits for nothing that it doesn't show.
        if (EngineTime.frame > 2)
            Texture.TakeOne();
        Camera.Sort();
        if (isUnseen)
            return;
        for (var i = 0; i < Camera.all.Count; i++)
            if (!Camera.all[i].isGone)
                Render(Camera.all[i]);

        if (onOverlay is null)
            return;
        SetTarget(screen);
        _batch.Look(PixelView(screenSize), screenSize);
        onOverlay(_batch);
        _batch.Flush();
    }

    /// <summary>Draws into this texture from now on; null: the screen.</summary>
    public static void SetTarget(RenderTexture? target) => SetTarget(target, new Rect(0, 0, 1, 1));

    public static void Clear(Color color)
    {
        _batch.Flush();
        GraphicsDevice.current.Clear(color);
    }

    /// <summary>Copies a texture into a target. With a material it is drawn on top of what is there.</summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null, int pass = 0)
    {
        var (oldTarget, oldArea, oldView) = (active, _area, _batch.view);
        SetTarget(target);
        if (material == null)
            Clear(Color.clear);
        Cover(source, material ?? copier, pass);
        SetTarget(oldTarget, oldArea);
        _batch.Look(oldView, (active?.size ?? Screen.size) * oldArea.size);
    }

    /// <summary>Draws one renderer as the last camera saw it, with its own material or another one. It is there once the target changes.</summary>
    public static void Draw(Renderer renderer, Material? material = null)
    {
        if (material == null)
        {
            renderer.Draw(_batch);
            return;
        }

        _batch.Flush();
        _batch.substitute = material;
        try
        {
            renderer.Draw(_batch);
            _batch.Flush();
        }
        finally
        {
            _batch.substitute = null;
        }
    }

    internal static void Render(Camera camera, Material? substitute = null)
    {
        using var filters = Scratch<IImageFilter>.Take();
        foreach (var component in camera.sceneObject.components)
            if (component is IImageFilter filter and not EngineComponent { isActiveAndEnabled: false })
                filters.list.Add(filter);

        var target = camera.target.Live() ?? screen;
        var (whole, part) = (new Rect(0, 0, 1, 1), camera.viewport);
        var size = (target?.size ?? screenSize) * part.size;
        var isFiltered = filters.list.Count > 0;

        // Filters may then draw straight into the target. Otherwise it holds other cameras' pictures, beside or below this one.
        var isAlone = part == whole && camera.clears;
        var image = isFiltered ? RenderTexture.Borrow((int)size.X, (int)size.Y) : target;

        SetTarget(image, isFiltered ? whole : part);
        if (camera.clears || isFiltered)
            Clear(camera.clears ? camera.background : Color.clear);
        _batch.substitute = substitute;
        _batch.Look(camera.WorldToView(), size);
        RenderQueue.Draw(_batch, camera.layers);
        _batch.Flush();
        _batch.substitute = null;

        for (var i = 0; i < filters.list.Count; i++)
        {
            var next = isAlone && i == filters.list.Count - 1 ? target : RenderTexture.Borrow((int)size.X, (int)size.Y);
            Filter(filters.list[i], image!, next);
            RenderTexture.GiveBack(image);
            image = next;
        }

        if (!isFiltered || isAlone)
            return;
        SetTarget(target, part);
        if (camera.clears)
            Clear(Color.clear);
        Cover(image!, copier, 0);
        RenderTexture.GiveBack(image);
    }

    /// <summary>A filter that fails leaves the picture as it was.</summary>
    private static void Filter(IImageFilter filter, RenderTexture source, RenderTexture? destination)
    {
        try
        {
            filter.OnRenderImage(source, destination);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, filter as Component);
            Copy(source, destination);
        }
    }

    /// <summary>Fills the target with a texture.</summary>
    private static void Cover(Texture source, Material material, int pass)
    {
        _batch.Look(Matrix3x2.Identity, Vector2.One);
        _batch.Add(1, source, material, pass).SetBox(Matrix3x2.Identity, -Vector2.One, Vector2.One, TextureArea.whole, uint.MaxValue);
        _batch.Flush();
    }

    private static Material copier => field ??= new Material(new Shader("Copy", "void main() { result = texel(uv); }"));

    private static void SetTarget(RenderTexture? target, Rect part)
    {
        _batch.Flush();
        if (active is { isGone: false } done && done != target)
            done.RefreshMipmaps();
        target = target.Live() ?? screen;
        active = target;
        _area = part;
        var size = target?.size ?? Screen.size;
        var low = part.min * size;
        var high = part.max * size;
        GraphicsDevice.current.SetTarget(target?.handle ?? 0,
            (int)MathF.Round(low.X), (int)MathF.Round(size.Y - high.Y), (int)MathF.Round(high.X - low.X), (int)MathF.Round(high.Y - low.Y));
    }

    /// <summary>Pixels from the bottom left.</summary>
    private static Matrix3x2 PixelView(Vector2 size) => new(2 / size.X, 0, 0, 2 / size.Y, -1, -1);
}
