/// <summary>Curves that scripts share.</summary>
public class AnimationCurveCollection : Manager<AnimationCurveCollection>
{
    public List<AnimationCurve> curveListSearch = [];

    /// <summary>Makes it from its template, once.</summary>
    public static new void Create()
    {
        if (instance == null)
            VaelResourceManager.instance.LoadAsset<SceneObject>("GlobalObject", nameof(AnimationCurveCollection))!.Copy();
    }
}

/// <summary>A place far out of sight, for objects that must be there without being seen.</summary>
public class HelperNode : Manager<HelperNode>
{
    public override void Awake()
    {
        base.Awake();
        transform.position = new Vector3(20000, 20000, 0);
    }
}
