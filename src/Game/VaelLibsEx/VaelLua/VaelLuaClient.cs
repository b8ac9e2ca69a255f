/// <summary>The script host: owns the Lua machine, starts it with the script "Main" and keeps it through all scenes.</summary>
public partial class VaelLuaClient : EngineComponent
{
    private readonly HashSet<string> _doneFiles = [];
    private LuaFrames? _frames;
    private LuaTable? _profiler;

    static VaelLuaClient() => GameLoop.onReset += () => instance = null!;

    public static VaelLuaClient instance = null!;

    /// <summary>Null before the start and after <see cref="Close"/>.</summary>
    public LuaMachine? lua;

    /// <summary>Whether the start is complete, "Main" included.</summary>
    public bool init { get; private set; }

    public static bool isInit => instance != null && instance.init;

    /// <summary>What the scripts are doing now. Empty on other threads, which must not touch the machine.</summary>
    public static string stackTrack => MainThread.isCurrent && isInit ? instance.lua!.Traceback() : "";

    public static string GetStackTrack() => stackTrack;

    /// <summary>Adds the host to an object, or to a new one that stays through all scenes.</summary>
    public static VaelLuaClient Create(SceneObject? host = null)
    {
        if (host == null)
        {
            host = new SceneObject("VaelLuaClient");
            host.KeepAcrossScenes();
        }

        return host.Add<VaelLuaClient>();
    }

    public override void Awake() => instance = this;

    /// <summary>Opens the machine, shows it the game's classes and runs "Main". An error of that script reaches the caller, who may try again.</summary>
    public virtual void Init()
    {
        Close();
        lua = new LuaMachine(VaelLuaLoader.Instance.ReadFile);
        if (VaelLuaWrapBind.instance is { } binding)
            binding.Bind(lua);
        else
            VaelLog.MError("VaelLuaClient", "VaelLuaWrapBind.instance is null.");
        LuaCoroutine.Register(lua, this);
        _frames = sceneObject.Add<LuaFrames>();
        VaelLog.getLuaStackCallback = GetStackTrack;

        var start = EngineTime.realTime;
        VaelLog.Info2("Call Main start");
        DoFile("Main");
        Call("Main");
        VaelLog.Info2("Call Main cost: " + (EngineTime.realTime - start));
        init = true;
    }

    /// <summary>Runs a script file, unless it has run already.</summary>
    public void DoFile(string filename)
    {
        if (_doneFiles.Contains(filename))
            return;
        lua!.RunFile(filename);
        _doneFiles.Add(filename);
    }

    /// <summary>Whether there is such a script. It is loaded for that, so ask seldom.</summary>
    public bool CheckFile(string fileName)
    {
        if (VaelLuaLoader.Instance.HasFile(fileName))
            return true;
        VaelLog.Error("LuaManager.CheckFile: check fail, no file found :" + fileName);
        return false;
    }

    /// <summary>The function at a dotted global name, for whoever calls it often. Give it back when done.</summary>
    public LuaFunction? GetFunction(string funcName) => lua?.Get<LuaFunction>(funcName);

    /// <summary>A new instance of a Lua class, or null when there is no such class or it has no "New".</summary>
    public LuaTable? CreateLuaObject(string className)
    {
        using var luaClass = lua!.Get<LuaTable>(className);
        if (luaClass is null)
            VaelLog.Warning("There is no Lua class " + className);
        return luaClass is not null && luaClass.TryBegin("New", out var call) ? call.GetOrDefault<LuaTable>() : null;
    }

    /// <summary>A full collection of the scripts' memory, for the pause between battles.</summary>
    public void LuaGC() => lua?.CollectGarbage();

    public void AttachProfiler()
    {
        if (_profiler is not null)
            return;
        _profiler = lua!.Run<LuaTable>("return require 'EngineBridge.Profiler'", "profiler")!;
        if (_profiler.TryBegin("start", out var call))
            call.Run();
    }

    public void DetachProfiler()
    {
        if (_profiler is null)
            return;
        if (_profiler.TryBegin("stop", out var call))
            call.Run();
        _profiler.Dispose();
        _profiler = null;
    }

    /// <summary>Ends the machine. A later <see cref="Init"/> begins with a new one.</summary>
    public void Close()
    {
        _profiler = null;
        _frames.Live()?.Destroy();
        lua?.Dispose();
        lua = null;
        _doneFiles.Clear();
        init = false;
    }

    public override void OnDestroy() => Close();
}
