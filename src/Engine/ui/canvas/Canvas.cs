/// <summary>How a canvas lies on the screen.</summary>
public enum CanvasMode
{
    /// <summary>Over everything; its world positions are pixels of the screen from the bottom left.</summary>
    Overlay,
    /// <summary>Fills the view of a camera, and is drawn among the things it sees.</summary>
    Camera,
    /// <summary>Stands somewhere in the world like any other object.</summary>
    World,
}

/// <summary>
/// Draws the UI objects below it, each over the one before, and finds them under a pointer. One that lies below another
/// canvas keeps its own rectangle there, and has an order of its own.
/// </summary>
[UpdateOrder(100)]
public sealed partial class Canvas : EngineComponent, IPointerTargets
{
    private static readonly List<Canvas> _overlays = [];

    private CanvasRenderer? _renderer;

    static Canvas()
    {
        GameLoop.onReset += _overlays.Clear;
        GameLoop.onReset += () => Drawing.onOverlay -= DrawOverlays;
    }

    public CanvasMode mode
    {
        get;
        set
        {
            if (field == value)
                return;
            var isShown = isAwake && isActiveAndEnabled;
            if (isShown)
                OnDisable();
            field = value;
            if (isShown)
                OnEnable();
        }
    }

    /// <summary>The camera that shows this canvas; none for an overlay.</summary>
    public Camera? camera { get; set; }

    /// <summary>Among overlays, and among the things of its sorting layer: higher ones lie on top.</summary>
    public int order { get; set; }

    public string sortingLayerName { get; set; } = "Default";

    /// <summary>Pixels of the screen for one unit of this canvas.</summary>
    public float scaleFactor { get; set; } = 1;

    public float pointerOrder => mode == CanvasMode.Overlay ? 1_000_000 + order : (camera.Live()?.depth ?? 0) * 1000 + order;

    /// <summary>The camera to use for turning screen points into points of this canvas.</summary>
    public Camera? eventCamera => mode == CanvasMode.Overlay ? null : camera.Live() ?? Camera.main;

    private Canvas? outer => transform.parent is { } above ? above.GetAbove<Canvas>() : null;

    public override void Awake()
    {
        if (outer is { } around)
        {
            mode = around.mode;
            camera = around.camera;

            // What opens in a window must not lie behind it.
            order = Math.Max(order, around.order);
        }
    }

    public override void OnEnable()
    {
        PointerTargets.Add(this);
        if (mode == CanvasMode.Overlay)
        {
            if (_overlays.Count == 0)
                Drawing.onOverlay += DrawOverlays;
            _overlays.Add(this);
        }
        else
        {
            _renderer = sceneObject.Need<CanvasRenderer>();
            _renderer.canvas = this;
            _renderer.enabled = true;
        }

        MarkTree();
        FitScreen();
    }

    public override void OnDisable()
    {
        PointerTargets.Remove(this);
        if (_renderer.Live() is { } renderer)
            renderer.enabled = false;
        if (_overlays.Remove(this) && _overlays.Count == 0)
            Drawing.onOverlay -= DrawOverlays;
    }

    public override void LateUpdate()
    {
        FitScreen();
        if (_renderer.Live() is { } renderer)
        {
            renderer.order = order;
            renderer.sortingLayerName = sortingLayerName;
        }
    }

    /// <summary>Objects came, went or changed their order.</summary>
    internal void MarkTree() => _isStale = true;

    /// <summary>Takes the size of the screen, or of the view of the camera.</summary>
    public void FitScreen()
    {
        if (mode == CanvasMode.World || rect is not { } own || outer is not null)
            return;
        if (Get<CanvasScaler>() is { } scaler)
            scaleFactor = scaler.Scale(Drawing.screenSize);
        own.sizeDelta = Drawing.screenSize / scaleFactor;
        var (place, scale) = (new Vector3(Drawing.screenSize / 2, 0), scaleFactor);
        if (eventCamera is { } view)
        {
            var seen = view.transform.position;
            place = new Vector3(seen.X, seen.Y, own.position.Z);
            scale *= view.orthographicSize * 2 / (Drawing.screenSize.Y * view.viewport.height);
            own.angle = view.transform.angle;
        }

        own.position = place;
        own.localScale = new Vector3(scale, scale, scale);
    }

    /// <summary>From pixels of the screen to a point of the plane on which this canvas lies.</summary>
    public Vector2 ScreenToWorld(Vector2 screenPoint)
    {
        if (eventCamera is not { } view)
            return screenPoint;
        var world = view.ScreenToWorld(new Vector3(screenPoint, 0));
        return new Vector2(world.X, world.Y);
    }

    public void Cast(Vector2 screenPoint, List<RaycastResult> found)
    {
        var point = ScreenToWorld(screenPoint);
        var graphics = CurrentGraphics();
        for (var i = graphics.Count - 1; i >= 0; i--)
            if (graphics[i] is { isGone: false } graphic && graphic.IsHit(point))
                found.Add(new RaycastResult(graphic.sceneObject, eventCamera));
    }
}
