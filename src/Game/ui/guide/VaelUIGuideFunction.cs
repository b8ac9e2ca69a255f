using System.Xml.Serialization;

/// <summary>
/// What a step does or waits for beyond its table. A step names one, and the class is UIGuideFunction_ with that name; for "Lua_Name" it
/// is the script class UIGuideFunction_Name in the folder UIGuide. Each is made once and used again.
/// </summary>
public class VaelUIGuideFunction : EngineComponent
{
    private const string ClassPrefix = "UIGuideFunction_";
    private const string ScriptPrefix = "Lua_";

    [XmlIgnore] public VaelUIGuideInfoFunction infoFunction = null!;
    [XmlIgnore] public VaelUIGuideInfoItem infoItem = null!;

    public virtual void Init(VaelUIGuideInfoFunction infoFunction, VaelUIGuideInfoItem infoItem) =>
        (this.infoFunction, this.infoItem) = (infoFunction, infoItem);

    // Asked 20 times a second while a step waits for them.
    public virtual bool EnterCondition() => true;
    public virtual bool LeaveCondition() => true;

    /// <summary>The last chance to show something else than the table says.</summary>
    public virtual void OnFocusCheck(VaelUIGuideFocus[] focus)
    {
    }

    public virtual void Show(VaelUIGuideFocus[] focus) => sceneObject.isActive = true;
    public virtual void Hide() => sceneObject.isActive = false;

    /// <summary>Null where there is no such class.</summary>
    internal static VaelUIGuideFunction? Find(string name, Transform node)
    {
        if (node.Find(name) is { } known)
            return known.Get<VaelUIGuideFunction>();
        var isScript = name.StartsWith(ScriptPrefix, StringComparison.Ordinal);
        var type = isScript ? typeof(VaelUIGuideFunctionLua) : ComponentNames.Find(ClassOf(name));
        if (type is null)
            return null;
        var home = new SceneObject(name);
        home.transform.SetParent(node, keepWorld: false);
        var made = (VaelUIGuideFunction)home.Add(type);
        if (isScript)
            ((VaelUIGuideFunctionLua)made).LuaAwake(ClassOf(name), "UIGuide/" + ClassOf(name));
        return made;
    }

    /// <summary>What a step means by a name.</summary>
    internal static string ClassOf(string name) => ClassPrefix + (name.StartsWith(ScriptPrefix, StringComparison.Ordinal) ? name[ScriptPrefix.Length..] : name);
}

/// <summary>One whose behaviour is a script. Without it, or where it lacks a function, the step goes on.</summary>
public class VaelUIGuideFunctionLua : VaelUIGuideFunction
{
    public string luaFile = "", luaClassName = "";

    private VaelLuaClassBridge? _script;

    public LuaTable? tableObject => _script.Live()?.Table;

    public override void Awake()
    {
        if (luaFile != "")
            VaelLuaClient.instance.DoFile(luaFile);
        if (luaClassName != "")
            LuaAwake(luaClassName, "");
    }

    public virtual LuaTable? LuaAwake(string className, string doLuaFile)
    {
        if (tableObject is { } made)
            return made;
        if (doLuaFile != "")
            VaelLuaClient.instance.DoFile(doLuaFile);
        luaClassName = className;
        using var scriptClass = VaelLuaClient.instance.lua!.Get<LuaTable>(className);
        if (scriptClass is null)
        {
            VaelLog.Warning("Function_Lua: class no found, class=" + className);
            return null;
        }

        _script = _script.Live() ?? sceneObject.Add<VaelLuaClassBridge>();
        _script.owner = this;
        return _script.LuaAwake(className);
    }

    public override void Init(VaelUIGuideInfoFunction infoFunction, VaelUIGuideInfoItem infoItem)
    {
        base.Init(infoFunction, infoItem);
        if (Begins("Init", out var call))
            call.With(infoFunction).With(infoItem).Run();
    }

    public override bool EnterCondition() => !Begins(nameof(EnterCondition), out var call) || call.Get<bool>();
    public override bool LeaveCondition() => !Begins(nameof(LeaveCondition), out var call) || call.Get<bool>();

    public override void OnFocusCheck(VaelUIGuideFocus[] focus)
    {
        if (Begins(nameof(OnFocusCheck), out var call))
            call.With(focus).Run();
    }

    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        if (Begins(nameof(Show), out var call))
            call.With(focus).Run();
    }

    public override void Hide()
    {
        base.Hide();
        if (Begins(nameof(Hide), out var call))
            call.Run();
    }

    private bool Begins(string method, out LuaCall call)
    {
        call = default;
        return tableObject is { } table && table.TryBegin(method, out call);
    }
}
