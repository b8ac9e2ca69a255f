/// <summary>Component searches for scripts, which name the class as a value. On an object or any of its components.</summary>
public static class ScriptLookups
{
    public static Component? One(EngineObject from, Type type) => Of(from).Get(type);

    /// <summary>By the name of the class.</summary>
    public static Component? Named(EngineObject from, string type) => Of(from).GetAll<Component>().Find(c => c.GetType().Name == type);

    public static Component[] All(EngineObject from, Type type) => Of(from).GetAll<Component>().Where(type.IsInstanceOfType).ToArray();

    public static void Fill(EngineObject from, Type type, List<Component> results) => results.AddRange(All(from, type));

    public static Component? Below(EngineObject from, Type type, bool inactive = false) => AllBelow(from, type, inactive).FirstOrDefault();

    public static Component[] AllBelow(EngineObject from, Type type, bool inactive = false) =>
        Of(from).GetAllBelow<Component>(inactive).Where(type.IsInstanceOfType).ToArray();

    public static Component? Above(EngineObject from, Type type) => AllAbove(from, type).FirstOrDefault();

    public static Component[] AllAbove(EngineObject from, Type type, bool inactive = false)
    {
        var found = new List<Component>();
        for (Transform? at = Of(from).transform; at != null; at = at.parent)
            if (inactive || at.sceneObject.isActiveInScene)
                found.AddRange(All(at, type));
        return [.. found];
    }

    private static SceneObject Of(EngineObject from) => from is SceneObject own ? own : ((Component)from).sceneObject;
}
