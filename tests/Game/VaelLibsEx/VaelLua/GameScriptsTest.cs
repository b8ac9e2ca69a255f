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

    [Test]
    public void TheProfilerNamesTheBusiest()
    {
        Run("function aim() for i = 1, 100000 do local x = i * i end end");
        host.AttachProfiler();
        host.Call("aim");
        host.DetachProfiler();
        Assert.That(log.Last().text, Does.EndWith("%  test:1"));
    }

    [Test]
    public void APatrolFliesAboutTheFirstFleet()
    {
        var space = new SceneObject("Space");
        host.Call("GameLoaderLua.OnGlobalLoaded");
        var patrol = space.transform.Child(0);
        var begin = patrol.position;
        Run(seconds: 9);
        Assert.That(patrol.position.Y, Is.EqualTo(-begin.Y).Within(1), "half a round takes it to the other end");
        Assert.That(patrol.up.X, Is.LessThan(-0.9f), "on its way back");
    }

    /// <summary>The template hands its parts to the script, the skin draws them, the script answers their buttons.</summary>
    [Test]
    public void APanelIsATemplateAndAScript()
    {
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        Directory.CreateDirectory(Path.Combine(DataFolder.persistent, "GUI", "Prefab"));
        File.WriteAllText(Path.Combine(DataFolder.persistent, "GUI", "Prefab", "Hangar.xml"), """
            <Use template="GUI/Skin/Panel" rect="center 800x400">
              <Text name="Title" rect="top 0,-40 700x70" style="title" />
              <Use template="GUI/Skin/Button" name="Launch" rect="bottom 0,40" />
              <VaelLuaClassBridge luaClassName="Hangar">
                <VaelLuaDataBind name="ships" type="Int" value="3" />
                <VaelLuaDataBind name="title" type="Object" valueObject="Title" />
                <VaelLuaDataBind name="buttons" type="Array" arrayType="Object" valueObjectArray="Launch" />
              </VaelLuaClassBridge>
            </Use>
            """);
        Run("""
            Hangar = Class("Hangar")
            function Hangar:Awake(object)
                self.title = self.title:GetComponent(EngineBridge.Text)
                self.buttons[0]:GetComponent(EngineBridge.Button):AddListener(function() self:Launch() end)
            end
            function Hangar:Launch()
                self.ships = self.ships - 1
                self.title.text = self.ships .. " left"
            end
            screen = EngineBridge.SceneObject.New("Screen")
            panel = VaelResourceManager.instance:LoadAsset_SceneObject("GUI/Prefab", "Hangar"):Copy(screen.transform)
            """);
        var panel = SceneObject.Find("Screen/Hangar")!;
        panel.GetBelow<Button>()!.OnPointerClick(new PointerEvent());
        Assert.That(panel.transform.Find("Title")!.Get<Text>()!.text, Is.EqualTo("2 left"));
    }
}
