/// <summary>Where an object of the field lies. It is there only while the camera is near.</summary>
public class BattleObjectPoint : EngineComponent
{
    /// <summary>How far around the camera at least, and how far beyond the edge of the picture: nobody sees it come or go.</summary>
    private const float Sight = 70, Margin = 10;

    public string modelName = "";
    public int faction;
    public string? style;
    public float faceAngle;
    public bool autoDelete;
    public Action<SceneObject>? onCreate, onAutoFree;

    private Model? _thing;
    private bool _isMade;

    private static float sight =>
        BattleCamera.cameraInstance.Live() is { } camera ? Math.Max(Sight, new Vector2(camera.aspect, 1).Length() * camera.orthographicSize + Margin) : Sight;

    public override void Update()
    {
        if (BattleCamera.instance == null)
            return;
        var isNear = (transform.position - BattleCamera.instance.transform.position).Flat().Length() < sight;
        if (isNear && !_isMade)
            Make();
        else if (!isNear && _isMade && autoDelete)
            Free();
    }

    private void Make()
    {
        _isMade = true;
        _thing = BattleObjectManager.Create().Take(modelName, faction, style);
        if (_thing == null)
            return;
        _thing.transform.SetParent(transform);
        _thing.transform.localPosition = default;
        _thing.transform.localAngle = faceAngle;
        _thing.Init();
        onCreate?.Invoke(_thing.sceneObject);
    }

    private void Free()
    {
        _isMade = false;
        if (_thing == null)
            return;
        BattleObjectManager.Create().PutAside(_thing.sceneObject);
        onAutoFree?.Invoke(_thing.sceneObject);
        _thing = null;
    }
}

/// <summary>What lies far away moves with the camera a little, and so seems to be far.</summary>
public class BattleObjectFarLayer : EngineComponent
{
    public BattleObjectLayer layer;

    /// <summary>Of the camera's way.</summary>
    public static float ShareOf(BattleObjectLayer layer) => layer switch { BattleObjectLayer.Far => 0.3f, BattleObjectLayer.VeryFar => 0.7f, _ => 0 };

    public override void LateUpdate()
    {
        if (layer != BattleObjectLayer.Normal && BattleCamera.instance != null)
            transform.position = (BattleCamera.instance.transform.position.Flat() * ShareOf(layer)).WithDepth(transform.position.Z);
    }
}
