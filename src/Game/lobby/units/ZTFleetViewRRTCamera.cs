/// <summary>Draws one unit into a picture of its own, with the light of its shield. It draws only while it is told to, or once.</summary>
public class ZTFleetViewRRTCamera : EngineComponent
{
    public Camera _camera = null!;
    public RenderTexture? rt;

    private ShieldPostprocessTargeted _glow = null!;

    public bool inRendering { get; private set; }

    /// <summary>The unit stands in front of it.</summary>
    public Transform point => transform;

    public static ZTFleetViewRRTCamera Create(Transform p, float offset)
    {
        var made = new SceneObject("FleetViewRRTCamera", p).Add<ZTFleetViewRRTCamera>();
        made.transform.localPosition = new Vector3(0, offset, 0);
        return made;
    }

    public override void Awake()
    {
        _glow = sceneObject.Need<ShieldPostprocessTargeted>();
        _camera = sceneObject.Add<Camera>();
        _camera.background = Color.clear;
        _camera.orthographicSize = 22;
        _camera.enabled = false;
    }

    /// <summary>Craft need a smaller picture than ships.</summary>
    public void Init(ZT2GenericSource source)
    {
        var (size, half) = source.type == GenericType.SimpleUnit ? (256, 20) : (512, 25);
        rt.Live()?.Destroy();
        _camera.target = rt = new RenderTexture(size, size);
        _camera.orthographicSize = half;

        var shield = source.unit.Live()?.shield as ShieldWithGlow;
        _glow.ClearAllShield();
        _glow.enabled = shield != null && shield.glowEffect != null;
        if (_glow.enabled)
            _glow.AddShield(shield!.glowEffect!);
        StopRender();
    }

    public void StartRender() => _camera.enabled = inRendering = true;
    public void StopRender() => _camera.enabled = inRendering = false;
    public void Render() => _camera.Render();

    public override void OnDestroy() => rt.Live()?.Destroy();
}
