/// <summary>Finds components by the type of their script, from a scene object or any of its components.</summary>
public static class VaelLuaComponentCall
{
    public static IVaelLuaComponentCall? GetComponent(EngineObject obj, string typeName) => First(Of(obj).GetAll<IVaelLuaComponentCall>(), typeName);

    public static IVaelLuaComponentCall[] GetComponents(EngineObject obj, string typeName) => All(Of(obj).GetAll<IVaelLuaComponentCall>(), typeName);

    public static IVaelLuaComponentCall? GetComponentInChildren(EngineObject obj, string typeName) =>
        First(Of(obj).GetAllBelow<IVaelLuaComponentCall>(), typeName);

    public static IVaelLuaComponentCall[] GetComponentsInChildren(EngineObject obj, string typeName) =>
        All(Of(obj).GetAllBelow<IVaelLuaComponentCall>(), typeName);

    public static IVaelLuaComponentCall? GetComponentInParent(EngineObject obj, string typeName) => First(Above<IVaelLuaComponentCall>(Of(obj)), typeName);

    /// <summary>Unlike its sisters, this one goes by the name of the C# class.</summary>
    public static IVaelLuaComponentCall[] GetComponentsInParent(EngineObject obj, string typeName) =>
        [.. Above<IVaelLuaComponentCall>(Of(obj)).Where(c => c.GetType().Name == typeName)];

    /// <summary>On this object and all above it that are active, nearest first.</summary>
    internal static IEnumerable<T> Above<T>(SceneObject from) where T : class
    {
        for (var at = from.transform; at != null; at = at.parent)
            if (at.sceneObject.isActiveInScene)
                foreach (var component in at.sceneObject.GetAll<T>())
                    yield return component;
    }

    private static SceneObject Of(EngineObject obj) => obj is SceneObject own ? own : ((Component)obj).sceneObject;

    private static IVaelLuaComponentCall? First(IEnumerable<IVaelLuaComponentCall> found, string typeName) => found.FirstOrDefault(c => c.IsType(typeName));

    private static IVaelLuaComponentCall[] All(IEnumerable<IVaelLuaComponentCall> found, string typeName) => [.. found.Where(c => c.IsType(typeName))];
}
