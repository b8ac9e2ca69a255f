/// <summary>Keeps scene objects that are not needed now, by the name of their template, and hands them out again.</summary>
public class VaelObjectPool : EngineComponent
{
    private static VaelObjectPool? _instance;

    private readonly Spares<string, SceneObject> _recycle = new();

    /// <summary>Freed objects come under the pool and far out of sight; otherwise they stay where they are, inactive.</summary>
    public bool moveWhenFree = true;

    /// <summary>Makes the pool, once. A given object must carry this component.</summary>
    public static void Init(SceneObject? pool = null)
    {
        if (_instance != null)
            return;
        if (pool == null)
        {
            pool = new SceneObject(nameof(VaelObjectPool));
            pool.KeepAcrossScenes();
            pool.Add<VaelObjectPool>();
        }

        _instance = pool.Get<VaelObjectPool>();
    }

    /// <summary>A copy of the template, new or used. A used one keeps its last place. Null without a pool.</summary>
    public static SceneObject? Get(SceneObject protoType)
    {
        if (_instance == null)
            return null;

        if (!_instance._recycle.TryTake(protoType.name, out var used))
            return protoType.Copy();
        used.isActive = true;
        return used;
    }

    public static void Free(SceneObject go)
    {
        if (_instance == null)
            return;

        go.isActive = false;
        if (_instance.moveWhenFree)
        {
            go.transform.SetParent(_instance.transform);
            go.transform.position = VaelMath.FarawayVector3;
        }

        _instance._recycle.Add(go.name, go);
    }

    public override void Awake()
    {
        if (_instance == null)
            _instance = this;
    }
}
