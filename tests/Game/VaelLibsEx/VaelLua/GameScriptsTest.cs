/// <summary>The scripts that come with the game, in the place where the game finds them.</summary>
public class GameScriptsTest : ScriptTest
{
    [SetUp]
    public void UseTheGamesScripts()
    {
        host.Close();
        VaelLuaLoader.Instance = new VaelLuaLoader();
        host.Init();
    }

    [Test]
    public void ScriptedVariantsComeFromTheirFactories()
    {
        Run("Burn = Class('Burn') function Burn:Init(buff) self.buff = buff end Frost = Class('Frost', Burn)");
        var frost = host.Invoke<string, int, LuaTable>("BuffLua.Create", "Frost", 5)!;
        Assert.That(frost.Get<int>("buff"), Is.EqualTo(5));
        Assert.That(host.Invoke<string, LuaTable, bool>("IsInstanceOfTypeWithTypeName", "Burn", frost), Is.True);
        Assert.That(host.Invoke<string, int, LuaTable>("BuffLua.Create", "Nothing", 5), Is.Null);
    }

    [Test]
    public void CompiledCodeHostsItsObjects()
    {
        Run("Code2Lua = {Panel = Class('Code2Lua.Panel')} function Code2Lua.Panel:Start() Yield() self.title = self.title .. '!' end");
        var panel = new SceneObject { isActive = false };
        var bridge = panel.Add<BridgeComponent>();
        bridge.LuaClass = "Code2Lua.Panel";
        bridge.dataBind.Add(new VaelLuaDataBind { name = "title", type = VaelLuaDataBindType.String, value = "Cards" });
        panel.isActive = true;
        RunFrames(3);
        Assert.That(bridge.Table!.Get<string>("title"), Is.EqualTo("Cards!"));
        Assert.That(bridge.IsType("Code2Lua.Panel"), Is.True);
        Assert.That(VaelCompiledLuaClient.AddComponent(new SceneObject(), "Code2Lua.Panel"), Is.InstanceOf<BridgeComponent>());
    }
}
