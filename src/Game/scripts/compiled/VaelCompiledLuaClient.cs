/// <summary>The way into the Lua side of game code that was written in Lua from C#.</summary>
public class VaelCompiledLuaClient
{
    /// <summary>Makes the Lua object of a bridge component.</summary>
    public static LuaTable? BindLua(BridgeComponent bridge) =>
        Need("EngineBridge.bind").Get<BridgeComponent, string, string, EngineObject?[], LuaTable?>(bridge,
            bridge.LuaClass, bridge.SerializeData, bridge.SerializeObjects);

    /// <summary>Adds a component of a Lua class to an object.</summary>
    public static Component? AddComponent(SceneObject go, string type) =>
        Need("EngineBridge.addComponent").Get<SceneObject, string, Component?>(go, type);

    private static LuaFunction Need(string name) =>
        VaelLuaClient.instance.GetFunction(name) ?? throw new LuaException($"The scripts have no function {name}.");
}
