/// <summary>Keeps scene objects that are not needed now, by the name of their template, and hands them out again.</summary>
public class VaelObjectPool : EngineComponent
{
    private static VaelObjectPool? _instance;

    private readonly Dictionary<string, Queue<SceneObject>> _recycle = [];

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

        var free = _instance.FreeOnes(protoType.name);
        while (free.TryDequeue(out var used))
        {
            // It may have gone with the scene in which it was parked.
            if (used == null)
                continue;
            used.isActive = true;
            return used;
        }

        return protoType.Copy();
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

        // Freed twice, an object would be handed to two owners.
        var free = _instance.FreeOnes(go.name);
        if (!free.Contains(go))
            free.Enqueue(go);
    }

    public override void Awake()
    {
        if (_instance == null)
            _instance = this;
    }

    private Queue<SceneObject> FreeOnes(string name) =>
        _recycle.TryGetValue(name, out var free) ? free : _recycle[name] = new Queue<SceneObject>();
}
