using System.Collections;

/// <summary>Hosts an object of game code that was written in Lua from C#.</summary>
public class BridgeComponent : LuaInstanceBridge, IVaelLuaComponentCall
{
    private readonly LuaFunction?[] _updates = new LuaFunction?[3];
    private readonly StepTask?[] _updateTasks = new StepTask?[3];
    private bool _isAwake, _isStarted;

    /// <summary>Full name of the Lua class; empty until a script binds the component.</summary>
    public string LuaClass = "";

    /// <summary>The object's saved fields, in a form that only its Lua side knows, and the objects they refer to.</summary>
    public string SerializeData = "";

    public EngineObject?[] SerializeObjects = [];
    public List<VaelLuaDataBind> dataBind = [];

    public override void Awake()
    {
        if (Table is null && LuaClass != "")
            SetTable(VaelCompiledLuaClient.BindLua(this));
        Tell("Awake");
        _isAwake = true;
    }

    /// <summary>Gives the component its object. One that was there before hears now what it has missed.</summary>
    public void Bind(LuaTable table, string? luaClass)
    {
        SetTable(table);
        if (!string.IsNullOrEmpty(luaClass))
            LuaClass = luaClass;
        if (!_isAwake)
            return;
        Tell("Awake");
        if (isActiveAndEnabled)
            OnEnable();
        if (_isStarted)
            Start();
    }

    /// <summary>Says what the component will hold, before it is bound.</summary>
    public void ConvertSerialize(string luaClass, string serializeData, EngineObject?[] serializeObjects)
    {
        LuaClass = luaClass;
        SerializeData = serializeData;
        SerializeObjects = serializeObjects;
    }

    /// <summary>Writes the template's values into an object.</summary>
    public void BindData(LuaTable table)
    {
        foreach (var value in dataBind)
            value.Apply(table);
    }

    public bool IsType(string typeName) =>
        VaelLuaClient.instance.Invoke<string, LuaTable?, bool>("IsInstanceOfTypeWithTypeName", typeName, Table);

    public override void Start()
    {
        _isStarted = true;
        using var start = Table?.Get<LuaFunction>("Start");
        if (start is not null)
            VaelLuaClient.instance.Call("BridgeComponentStart", Table, start);
    }

    public override void OnEnable()
    {
        base.OnEnable();
        if (Table is not null)
            StartUpdate();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        // Else the tasks of before would run beside those of the next OnEnable.
        for (var slot = 0; slot < _updateTasks.Length; slot++)
            StopUpdate(slot);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        for (var slot = 0; slot < _updates.Length; slot++)
        {
            _updates[slot]?.Dispose();
            _updates[slot] = null;
        }
    }

    /// <summary>Has a function called again and again: each frame (0), physics step (1) or end of frame (2). Begins with <see cref="StartUpdate"/>.</summary>
    public void RegisterUpdate(int instructionIndex, LuaFunction updateFn) => _updates[instructionIndex] = updateFn;

    public void StartUpdate()
    {
        for (var slot = 0; slot < _updates.Length; slot++)
        {
            StopUpdate(slot);
            if (_updates[slot] is { } update)
                _updateTasks[slot] = StartTask(Repeat(slot, update));
        }
    }

    private void StopUpdate(int slot)
    {
        _updateTasks[slot]?.Stop();
        _updateTasks[slot] = null;
    }

    private IEnumerator Repeat(int slot, LuaFunction update)
    {
        while (true)
        {
            yield return slot switch { 1 => WaitPhysicsStep.next, 2 => WaitEndOfFrame.next, _ => null };
            update.Call(Table);
        }
    }
}
