/// <summary>Named points of a model, looked up once each.</summary>
public sealed partial class Model
{
    private readonly Dictionary<string, Transform?> _points = [];
    private readonly Dictionary<string, List<Transform>> _pointLists = [];

    /// <summary>The first one of this name. Without one: the model itself if wanted, or else null.</summary>
    public Transform? FindPoint(string name, bool useSelfIfNotFound = false) => FindPoint(name, useSelfIfNotFound ? transform : null);

    /// <summary>Always finds a place: an effect can sit in the middle of the model.</summary>
    public Transform FindPoint_Effect(string name) => FindPoint(name, effectTempNode).Live() ?? effectTempNode!;

    public List<Transform> FindPoints(string name)
    {
        if (_pointLists.TryGetValue(name, out var known))
            return known;
        var found = _pointLists[name] = [];
        VaelTransformFind.FindChildren(transform, name, found);
        return found;
    }

    private Transform? FindPoint(string name, Transform? otherwise)
    {
        if (!_points.TryGetValue(name, out var known))
            _points[name] = known = VaelTransformFind.FindChild(transform, name).Live() ?? otherwise;
        return known.Live();
    }
}
