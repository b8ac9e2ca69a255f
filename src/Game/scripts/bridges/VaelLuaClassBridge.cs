/// <summary>Makes one instance of a Lua class and lets it live as this component.</summary>
public partial class VaelLuaClassBridge : LuaInstanceBridge, IVaelLuaComponentCall
{
    /// <summary>A script to run before the class is looked up.</summary>
    public string luaFile = "";

    public string luaClassName = "";

    /// <summary>What the template gives the instance.</summary>
    public List<VaelLuaDataBind> dataBind = [];

    /// <summary>Whom the instance knows as its component, where that only lives through this bridge.</summary>
    internal EngineComponent? owner;

    private LuaFunction? _update, _fixedUpdate, _lateUpdate;

    private EngineComponent self => owner.Live() ?? this;

    public override void Awake()
    {
        if (luaFile != "")
            VaelLuaClient.instance.DoFile(luaFile);
        if (luaClassName != "")
            LuaAwake(luaClassName);
    }

    /// <summary>Makes the instance, or gives the one there is; null when there is no such class.</summary>
    public virtual LuaTable? LuaAwake(string className)
    {
        if (Table is not null)
            return Table;
        luaClassName = className;
        if (VaelLuaClient.instance.CreateLuaObject(className, nameof(VaelLuaClassBridge)) is not { } table)
            return null;

        SetTable(table);
        foreach (var value in dataBind)
            value.Apply(table);
        if (table.TryBegin("Awake", out var awake))
            awake.With(sceneObject).With(self).Run();

        // It may have given itself some methods just now.
        FeelContacts();
        _update = table.Get<LuaFunction>("Update");
        _fixedUpdate = table.Get<LuaFunction>("FixedUpdate");
        _lateUpdate = table.Get<LuaFunction>("LateUpdate");
        return table;
    }

    public bool IsType(string typeName) => luaClassName == typeName;

    public override void Start() => Tell("Start", self);
    public override void Update() => _update?.Call(Table);
    public override void FixedUpdate() => _fixedUpdate?.Call(Table);
    public override void LateUpdate() => _lateUpdate?.Call(Table);

    public override void OnDestroy()
    {
        base.OnDestroy();
        _update?.Dispose();
        _fixedUpdate?.Dispose();
        _lateUpdate?.Dispose();
        _update = _fixedUpdate = _lateUpdate = null;
    }
}
