/// <summary>How far behind the battle an object lies.</summary>
public enum BattleObjectLayer
{
    Normal,
    Far,
    VeryFar,
}

/// <summary>Rocks, wrecks and all else on the field that does not fight.</summary>
public class BattleObjectManager : Manager<BattleObjectManager>, IBattleManager
{
    private const string Folder = "BattleObject/";

    private readonly Spares<(string name, int faction, string style), Model> _pool = new();
    private readonly Transform[] _layers = new Transform[3];
    private Transform _direct = null!, _spare = null!;

    public override void Awake()
    {
        base.Awake();
        foreach (var layer in Enum.GetValues<BattleObjectLayer>())
        {
            _layers[(int)layer] = Below($"{layer}Layer");
            _layers[(int)layer].sceneObject.Add<BattleObjectFarLayer>().layer = layer;
        }

        _direct = Below("DirectLayer");
        _spare = Below("RecycleNode");

        Transform Below(string name) => new SceneObject(name, transform).transform;
    }

    /// <summary>Puts it where it is seen at this place when the camera is there. It is only made while the camera is near.</summary>
    /// <param name="autoDelete">It goes when the camera does, and comes again with it.</param>
    public static void CreateObject(BattleObjectLayer objectLayer, string objectName, int faction, string? style, Vector3 position,
        float faceAngle, bool autoDelete = true, Action<SceneObject>? onCreate = null, Action<SceneObject>? onAutoFree = null)
    {
        var layer = Create().GetLayerNode(objectLayer);
        if (layer == null)
            return;
        var point = new SceneObject($"{Path.GetFileName(objectName)}-Point", layer).Add<BattleObjectPoint>();
        point.modelName = objectName;
        point.faction = faction;
        point.style = style;
        point.faceAngle = faceAngle;
        point.autoDelete = autoDelete;
        point.onCreate = onCreate;
        point.onAutoFree = onAutoFree;
        point.transform.localPosition = position * (1 - BattleObjectFarLayer.ShareOf(objectLayer));
    }

    /// <summary>Takes it away, with the place where it would come again.</summary>
    public static void DestroyObject(SceneObject go)
    {
        var point = go.transform.parent.Live()?.Get<BattleObjectPoint>();
        if (point == null)
        {
            go.Destroy();
            return;
        }

        Create().PutAside(go);
        point.sceneObject.Destroy();
    }

    public static SceneObject? CreateObjectDirectly(string modelName, int faction, string? style, Vector3 position, float faceAngle)
    {
        var made = Create().Take(modelName, faction, style);
        if (made == null)
            return null;
        made.transform.SetParent(instance!._direct);
        made.transform.position = position;
        made.transform.localAngle = faceAngle;
        made.Init();
        return made.sceneObject;
    }

    public static void DestroyObjectDirectly(SceneObject go)
    {
        if (go.transform.parent == Create()._direct)
            instance!.PutAside(go);
        else
            go.Destroy();
    }

    /// <summary>Leaves the dead unit on the field for the rest of the battle.</summary>
    public static void AddUnitWreckage(Unit unit)
    {
        unit.transform.SetParent(Create()._direct);
        unit.sceneObject.Need<BattleObjectUnitWreckage>().Init(unit);
    }

    public static void Clear()
    {
        if (instance == null)
            return;
        instance._pool.Clear();
        foreach (var place in (Transform[])[.. instance._layers, instance._direct, instance._spare])
            for (var i = place.childCount - 1; i >= 0; i--)
                place.Child(i).sceneObject.Destroy();
    }

    /// <summary>What lies at this depth; null for a depth that there isn't.</summary>
    public Transform? GetLayerNode(BattleObjectLayer objectLayer) => _layers.ElementAtOrDefault((int)objectLayer);

    public void BattleBegin() { }
    public void BattleEnd() => Clear();

    internal Model? Take(string name, int faction, string? style)
    {
        style ??= InfoFaction.GetDefaultStyle(faction);
        if (!name.StartsWith(Folder))
            name = Folder + name;
        if (!_pool.TryTake((Path.GetFileName(name), faction, style), out var known))
            return Model.CreateModel(name, faction, style, Color.clear, 0, 0, 0, null);
        known.sceneObject.isActive = true;
        known.transform.localScale = known.templateOriginScale * known.refScale;
        return known;
    }

    internal void PutAside(SceneObject thing)
    {
        if (thing.Get<Model>() is not { } model)
        {
            thing.Destroy();
            return;
        }

        thing.isActive = false;
        thing.transform.SetParent(_spare);
        thing.transform.position = ConstBattle.FarAwayPosition;
        _pool.Add((thing.name, model.faction, model.style), model);
    }
}

/// <summary>On what is left of a unit that stays on the field.</summary>
public class BattleObjectUnitWreckage : EngineComponent
{
    public void Init(Unit unit) => unit.enabled = false;
}
