/// <summary>A glow stays round when the thing it sits on is stretched.</summary>
public class GlowSizeKeep : EngineComponent
{
    public bool keepScaleRatio = true;

    private float _scaleRatio = 1;

    private float ratio => transform.worldScale.X / transform.worldScale.Y;

    public override void Awake()
    {
        if (keepScaleRatio)
            _scaleRatio = ratio;
    }

    // The shorter side grows.
    public override void Start()
    {
        if (!keepScaleRatio || Math.Abs(ratio - _scaleRatio) <= 0.01f)
            return;
        var stretch = ratio / _scaleRatio;
        var size = transform.localScale;
        transform.localScale = stretch > 1 ? new Vector3(size.X, size.Y * stretch, 1) : new Vector3(size.X / stretch, size.Y, 1);
    }
}

/// <summary>Stands upright on the screen however its ship turns.</summary>
public class CameraBillboard : EngineComponent
{
    /// <summary>The main camera, unless it is given.</summary>
    public Camera? targetCamera;

    public override void LateUpdate()
    {
        var camera = targetCamera.Live() ?? Camera.main;
        if (camera != null)
            transform.angle = camera.transform.angle;
    }
}

/// <summary>Stays at a distance from something that it follows, and upright.</summary>
public class CameraBillboardFollow : CameraBillboard
{
    public Transform? target;
    public Vector3 offset;

    public override void LateUpdate()
    {
        base.LateUpdate();
        if (target != null)
            transform.position = target.position + offset;
    }
}
