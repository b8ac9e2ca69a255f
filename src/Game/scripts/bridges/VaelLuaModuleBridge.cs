/// <summary>Hands what happens to a component on to the functions of a Lua module, such as "LobbyMain.Start".</summary>
public class VaelLuaModuleBridge : VaelView
{
    public string luaFile = "";
    public string luaModule = "";

    private LuaFunction? _update, _fixedUpdate, _lateUpdate;

    public override void Awake()
    {
        // The file runs before the module is bound, because LuaAwake looks the module's functions
        // up at once.
        if (luaFile != "")
            VaelLuaClient.instance.DoFile(luaFile);
        if (luaModule != "")
            LuaAwake(luaModule);
    }

    /// <summary>Binds the module, or the one named like this object, and gives what its "New" makes.</summary>
    public virtual LuaTable? LuaAwake(string moduleName)
    {
        luaModule = moduleName != "" ? moduleName : sceneObject.name;
        var host = VaelLuaClient.instance;
        // LuaAwake can be called again, with another module or the same one. The handles of the
        // earlier binding are disposed here, before the lines below overwrite them.
        Release();
        host.Join(this);
        // These three are looked up once and kept, so a frame needs no search by name; Tell passes
        // the full name at each call instead. A function that is not found stays null, and its
        // step then does nothing.
        _update = host.GetFunction(luaModule + ".Update");
        _fixedUpdate = host.GetFunction(luaModule + ".FixedUpdate");
        _lateUpdate = host.GetFunction(luaModule + ".LateUpdate");
        host.Call(luaModule + ".Awake", sceneObject, this);
        return host.Invoke<LuaTable>(luaModule + ".New");
    }

    public override void Start() => Tell(".Start", this);
    public override void Update() => _update?.Call();
    public override void FixedUpdate() => _fixedUpdate?.Call();
    public override void LateUpdate() => _lateUpdate?.Call();
    public override void OnEnable() => Tell(".OnEnable");
    public override void OnDisable() => Tell(".OnDisable");
    public override void OnApplicationPause(bool paused) => Tell(".OnApplicationPause");
    public override void OnApplicationQuit() => Tell(".OnApplicationQuit");
    public override void OnMessage(IVaelMessage message) => Tell(".OnMessage", message);
    public virtual void MC_OnMessage(IVaelMessage message) => Tell(".MC_OnMessage", message);

    public override void OnDestroy()
    {
        // The module has to hear of its end before luaModule is emptied, since Tell is silent
        // without a name. Emptying it stops later events from reaching Lua.
        Tell(".OnDestroy");
        Release();
        luaModule = "";
    }

    /// <summary>
    /// Joins the names, so "LobbyMain" and ".Start" call "LobbyMain.Start". Without a module
    /// nothing is called.
    /// </summary>
    private void Tell(string function)
    {
        if (luaModule != "")
            VaelLuaClient.instance.Call(luaModule + function);
    }

    private void Tell<T>(string function, T argument)
    {
        if (luaModule != "")
            VaelLuaClient.instance.Call(luaModule + function, argument);
    }

    private void Release()
    {
        _update?.Dispose();
        _fixedUpdate?.Dispose();
        _lateUpdate?.Dispose();
        // Null makes a second Release harmless and turns later frame steps into nothing.
        _update = _fixedUpdate = _lateUpdate = null;
    }
}
