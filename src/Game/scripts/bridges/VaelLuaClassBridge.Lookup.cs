// Lua instances on scene objects, found by the name of their class.
public partial class VaelLuaClassBridge
{
    public static LuaTable? AddComponent(SceneObject go, string luaClassName) => go.Add<VaelLuaClassBridge>().LuaAwake(luaClassName);

    public static LuaTable? GetComponent(SceneObject go, string luaClassName) => GetComponents(go, luaClassName).FirstOrDefault();

    public static LuaTable[] GetComponents(SceneObject go, string luaClassName) => Tables(go.GetAll<VaelLuaClassBridge>(), luaClassName);

    public static LuaTable? GetComponentInChildren(SceneObject go, string luaClassName) => GetComponentsInChildren(go, luaClassName).FirstOrDefault();

    public static LuaTable[] GetComponentsInChildren(SceneObject go, string luaClassName) =>
        Tables(go.GetAllBelow<VaelLuaClassBridge>(), luaClassName);

    public static LuaTable? GetComponentInParent(SceneObject go, string luaClassName) =>
        Tables(VaelLuaComponentCall.Above<VaelLuaClassBridge>(go), luaClassName).FirstOrDefault();

    /// <summary>Unlike its sisters, this one goes by the name of the C# class.</summary>
    public static LuaTable[] GetComponentsInParent(SceneObject go, string typeName) =>
        [.. VaelLuaComponentCall.Above<VaelLuaClassBridge>(go).Where(b => b.GetType().Name == typeName).Select(b => b.Table).OfType<LuaTable>()];

    private static LuaTable[] Tables(IEnumerable<VaelLuaClassBridge> bridges, string luaClassName) =>
        [.. bridges.Where(b => b.luaClassName == luaClassName).Select(b => b.Table).OfType<LuaTable>()];
}
