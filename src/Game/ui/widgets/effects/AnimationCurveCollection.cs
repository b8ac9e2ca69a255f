/// <summary>Curves that scripts share.</summary>
public class AnimationCurveCollection : EngineComponent
{
    static AnimationCurveCollection() => GameLoop.onReset += () => instance = null;

    public static AnimationCurveCollection? instance;

    public List<AnimationCurve> curveListSearch = [];

    /// <summary>Makes it from its template, once.</summary>
    public static void Create()
    {
        if (instance != null)
            return;
        var made = VaelResourceManager.instance.LoadAsset<SceneObject>("GlobalObject", nameof(AnimationCurveCollection))!.Copy();
        made.KeepAcrossScenes();
        instance = made.Get<AnimationCurveCollection>();
    }
}

/// <summary>A place far out of sight, for objects that must be there without being seen.</summary>
public class HelperNode : EngineComponent
{
    static HelperNode() => GameLoop.onReset += () => instance = null;

    public static HelperNode? instance { get; private set; }

    public static void Create()
    {
        if (instance != null)
            return;
        var made = new SceneObject(nameof(HelperNode));
        made.transform.position = new Vector3(20000, 20000, 0);
        made.KeepAcrossScenes();
        instance = made.Add<HelperNode>();
    }
}
