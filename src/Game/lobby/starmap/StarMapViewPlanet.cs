/// <summary>A planet of the star map: it turns about its axis, and its day side looks towards its sun.</summary>
public class StarMapViewPlanet : EngineComponent
{
    private const string Light = "_MyWorldSpaceLightPos";

    public SceneObject planet;
    public SceneObject? atmosphere;
    public Material? atmospherelPlanet;
    public Transform sun;

    /// <summary>Seconds for one turn.</summary>
    public float rotateDuration = 15;

    /// <summary>How far above the sun its light comes from.</summary>
    public float lightHeight = 300;

    public Material materialInstance1 { get; private set; } = null!;
    public Material? materialInstance2 { get; private set; }

    public override void Awake()
    {
        materialInstance1 = Ball(planet).sharedMaterial!;
        if (atmosphere.Live() is { } air)
            Ball(air).sharedMaterial = materialInstance2 = new Material(atmospherelPlanet!);
        ShowLight();
    }

    public override void OnEnable() => ShowLight();

    public override void Update() => planet.transform.localAngle += GameTime.deltaTime * 360 / rotateDuration;

    private static MeshRenderer Ball(SceneObject shown)
    {
        var renderer = shown.Get<MeshRenderer>()!;
        if (renderer.mesh == null)
            renderer.mesh = Mesh.Quad(Vector2.One);
        return renderer;
    }

    private void ShowLight()
    {
        if (materialInstance1 == null)
            return;
        var way = new Vector4(sun.position + new Vector3(0, lightHeight, 0) - transform.position, 0);
        materialInstance1.SetVector(Light, way);
        materialInstance2.Live()?.SetVector(Light, way);
    }
}
