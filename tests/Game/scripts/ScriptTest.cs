using System.Text;

/// <summary>Runs scripts in the game's own script host, with all of its classes.</summary>
public abstract class ScriptTest : EngineTest
{
    protected readonly Dictionary<string, string> scripts = new() { ["Main"] = "" };
    protected VaelLuaClient host = null!;

    /// <summary>Where scripts come from: the test's own ones, unless it wants those of the game.</summary>
    protected virtual VaelLuaLoader loader => new Loader { scripts = scripts };

    [SetUp]
    public void StartHost()
    {
        VaelLuaLoader.Instance = loader;
        VaelFacade.Init(2);
        VaelResourceManager.Create_Resources();
        _ = new LuaWrapBindImplement();
        host = VaelLuaClient.Create();
        host.Init();
    }

    [TearDown]
    public void EndHost()
    {
        GameLoop.Reset();
        VaelLuaLoader.Instance = new VaelLuaLoader();
    }

    protected T? Run<T>(string code) => host.lua!.Run<T>(code, "test");

    protected void Run(string code) => host.lua!.Run(code, "test");

    private class Loader : VaelLuaLoader
    {
        public required Dictionary<string, string> scripts;

        public override byte[]? ReadFile(string name) => scripts.TryGetValue(name, out var text) ? Encoding.UTF8.GetBytes(text) : null;
    }
}
