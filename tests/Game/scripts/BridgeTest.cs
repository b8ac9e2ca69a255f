public class BridgeTest : ScriptTest
{
    private const string Ship = """
        Ship = {}
        Ship.__index = Ship
        log = {}
        function Ship.New(class) return setmetatable({x = 0}, class) end
        function Ship:Awake(object, bridge) self.object = object log[#log + 1] = "awake" .. (self.title or "") end
        function Ship:Start(bridge) log[#log + 1] = "start" end
        function Ship:Update() self.x = self.x + 1 self.object.transform.position = Vector3(self.x, 2, 0) end
        function Ship:OnDisable() log[#log + 1] = "off" end
        function Ship:OnDestroy() log[#log + 1] = "gone" end
        function Ship:OnMessage(message) log[#log + 1] = message.name .. message.body end
        function Ship:OnCall(message) return VaelFramework.VaelMessage.New("answer", message.body * 2) end
        """;

    private string told => Run<string>("return table.concat(log, ' ')")!;

    [SetUp]
    public void LoadShip() => Run(Ship);

    [Test]
    public void AScriptLivesAsAComponent()
    {
        var ship = new SceneObject("Ship");
        var bridge = ship.Add<VaelLuaClassBridge>();
        bridge.dataBind.Add(new VaelLuaDataBind { name = "title", type = VaelLuaDataBindType.String, value = "!" });
        var table = bridge.LuaAwake("Ship");
        Assert.That(bridge.LuaAwake("Ship"), Is.SameAs(table));
        RunFrames(3);
        Assert.That(ship.transform.position, Is.EqualTo(new Vector3(3, 2, 0)));

        bridge.RegisterMessage("Hit");
        VaelFacade.instance.SendMessageCommand("Hit", 7);
        Assert.That(bridge.OnCall(new VaelMessage("ask", 4))!.body, Is.EqualTo(8));
        ship.Destroy();
        RunFrames();
        Assert.That(told, Is.EqualTo("awake! start Hit7 off gone"));
        Assert.That(table!.isAlive, Is.False);
    }

    [Test]
    public void AStepOfTheGuideTellsItsScriptWhatItIsFor()
    {
        Run("Look = setmetatable({}, Ship) Look.__index = Look function Look:Start(step) log[#log + 1] = step.infoFunction.name end");
        scripts["Words"] = "log[#log + 1] = 'file'";
        var step = new SceneObject("Step") { isActive = false }.Add<VaelUIGuideFunctionLua>();
        step.luaFile = "Words";
        step.sceneObject.isActive = true;
        Assert.That(step.LuaAwake("Loook", ""), Is.Null);
        step.LuaAwake("Look", "");
        step.Init(new VaelUIGuideInfoFunction { name = "Lua_Look" }, new VaelUIGuideInfoItem());
        RunFrames();
        Assert.That(told, Is.EqualTo("file awake Lua_Look"));
    }

    [Test]
    public void AScriptFeelsWhatItsObjectTouches()
    {
        Run("Mine = setmetatable({}, Ship) Mine.__index = Mine function Mine:OnTriggerEnter2D(other) log[#log + 1] = other.sceneObject.name end");
        var mine = new SceneObject("Mine");
        mine.Add<CircleCollider>().isTrigger = true;
        new SceneObject("Frigate").Add<CircleCollider>().transform.position = new Vector3(1, 2, 0);
        VaelLuaClassBridge.AddComponent(mine, "Mine");
        RunFrames(4);
        Assert.That(told, Does.Contain("Frigate"));
    }

    [Test]
    public void AScriptMayMakeItsMethodsInItsAwake()
    {
        Run("""
            Mine = setmetatable({}, Ship) Mine.__index = Mine
            function Mine:Awake(object)
                self.object = object
                function self:OnCall(message) return message end
                function self:OnTriggerEnter2D(other) log[#log + 1] = other.name end
            end
            """);
        var mine = new SceneObject("Mine");
        mine.Add<CircleCollider>().isTrigger = true;
        new SceneObject("Frigate").Add<CircleCollider>().transform.position = new Vector3(1, 2, 0);
        VaelLuaClassBridge.AddComponent(mine, "Mine");
        RunFrames(4);
        Assert.That((told, mine.Get<VaelLuaClassBridge>()!.OnCall(new VaelMessage("ask"))?.name), Is.EqualTo(("start Frigate", "ask")));
    }

    [Test]
    public void AMineIsToldWhoLeftItEvenIfThatShipIsGone()
    {
        Run("""
            Mine = setmetatable({inside = {}}, Ship) Mine.__index = Mine
            function Mine:OnTriggerEnter2D(other) self.inside[other] = true end
            function Mine:OnTriggerExit2D(other) log[#log + 1] = other.name .. tostring(self.inside[other]) end
            """);
        var mine = new SceneObject("Mine");
        mine.Add<CircleCollider>().isTrigger = true;
        VaelLuaClassBridge.AddComponent(mine, "Mine");
        var frigate = new SceneObject("Frigate");
        frigate.Add<CircleCollider>().transform.position = new Vector3(1, 2, 0);
        RunFrames(4);
        frigate.Destroy();
        RunFrames(4);
        Assert.That(told, Does.Contain("Frigatetrue"));
    }

    [Test]
    public void ScriptsOnKeptObjectsHearTheEnd()
    {
        var ship = new SceneObject("Ship");
        ship.KeepAcrossScenes();
        VaelLuaClassBridge.AddComponent(ship, "Ship");
        var said = "";
        EngineLog.onEntry += Note;
        Run("function Ship:OnDestroy() print('farewell') end");
        GameLoop.End();
        EngineLog.onEntry -= Note;
        Assert.That(said, Does.Contain("farewell"));

        void Note(string text, string stack, LogEntryType type) => said += text;
    }

    [Test]
    public void AfterTheMachineItsComponentsAndButtonsAreSilent()
    {
        VaelLuaClassBridge.AddComponent(new SceneObject("Ship"), "Ship");
        Run("Lobby = {Update = function() end}");
        new SceneObject("Lobby").Add<VaelLuaModuleBridge>().LuaAwake("");
        var button = new SceneObject("Fire").Add<Button>();
        host.lua!.Set("button", button);
        Run("button:AddListener(function() error('late') end)");
        RunFrames();
        host.Close();
        RunFrames(2);
        button.OnPointerClick(new PointerEvent());
        Assert.That(errors, Is.Empty);
    }

    [Test]
    public void TimersGoWithTheirOwner()
    {
        Run("""
            n, ship = 0, {}
            local function count() n = n + 1 end
            BattleTimer.DelayCall(ship, 1, count)
            BattleTimer.DelayCall("ship 4", 1, count)
            BattleTimer.DelayCall({}, 1, count)
            BattleTimer.RemoveTimer(ship)
            BattleTimer.RemoveTimer("ship " .. 4)
            """);
        BattleTimer.instance.Update(2);
        Assert.That(Run<int>("return n"), Is.EqualTo(1));
    }

    [Test]
    public void ATemplateNamesItsScript()
    {
        scripts["Ships"] = "Ship.fromFile = true";
        var template = new SceneObject("Ship") { isActive = false };
        var bridge = template.Add<VaelLuaClassBridge>();
        bridge.luaFile = "Ships";
        bridge.luaClassName = "Ship";
        var copy = template.Copy();
        copy.isActive = true;
        Assert.That(VaelLuaClassBridge.GetComponent(copy, "Ship")!.Get<bool>("fromFile"), Is.True);
        Assert.That(copy.Get<VaelLuaClassBridge>()!.Table, Is.Not.SameAs(bridge.Table));
    }

    [TestCase("Nothing", "class no found, class=Nothing")]
    [TestCase("math", "New function no found, class=math")]
    public void SaysWhichClassIsMissing(string name, string warning)
    {
        Assert.That(VaelLuaClassBridge.AddComponent(new SceneObject(), name), Is.Null);
        Assert.That(log.Last().text, Does.Contain(warning));
    }

    [Test]
    public void AModuleIsAComponentToo()
    {
        Run("""
            Lobby = {n = 0}
            function Lobby.Awake(o, b) Lobby.o = o end
            function Lobby.New() return {k = 5} end
            function Lobby.Update() Lobby.n = Lobby.n + 1 end
            function Lobby.OnMessage(m) Lobby.m = m.name end
            """);
        var bridge = new SceneObject("Lobby").Add<VaelLuaModuleBridge>();
        Assert.That(bridge.LuaAwake("")!.Get<int>("k"), Is.EqualTo(5));
        bridge.RegisterMessage(["Open"]);
        VaelFacade.instance.SendMessageCommand("Open");
        RunFrames(2);
        Assert.That(Run<string>("return Lobby.o.name .. Lobby.n .. Lobby.m"), Is.EqualTo("Lobby2Open"));
    }

    [Test]
    public void ScriptsOpenPanels()
    {
        var screen = new SceneObject("Screen");
        host.lua!.Set("screen", screen.transform);
        Assert.That(Run<string>("""
            local manager = VaelLua.VaelLuaUIViewManager.instance
            local panel = manager:CreateClassPanel(screen, "GUI/Skin", "Button", "Ship")
            return panel.object.name .. tostring(manager:CreateClassPanel("Nowhere", "Button")) .. tostring(manager:CreatePanel(screen, "GUI", "None", "Ship"))
            """), Is.EqualTo("Buttonnilnil"));
        Assert.That(screen.transform.childCount, Is.EqualTo(1));
        Assert.That(VaelLuaUIViewManager.Find(screen.transform.root, "Button"), Is.SameAs(screen.transform.Child(0)));
    }

    [TestCase(VaelLuaDataBindType.Float, "x", "0.0")]
    [TestCase(VaelLuaDataBindType.Int, "12", "12")]
    [TestCase(VaelLuaDataBindType.Color, "FF0000FF", "(1.0, 0.0, 0.0, 1.0)")]
    public void BindsValues(VaelLuaDataBindType type, string value, string expected)
    {
        var table = Run<LuaTable>("t = {} return t")!;
        new VaelLuaDataBind { name = "v", type = type, value = value }.Apply(table);
        new VaelLuaDataBind { name = "all", type = VaelLuaDataBindType.Array, arrayType = type, valueArray = [value, value] }.Apply(table);
        Assert.That(Run<string>("return tostring(t.v)"), Is.EqualTo(expected).Or.EqualTo(expected.Replace(".0", "")));
        Assert.That(Run<int>("return #t.all"), Is.EqualTo(2));
    }

    [Test]
    public void ScriptsFindEachOther()
    {
        Run("""
            top, below = EngineBridge.SceneObject.New("Top"), nil
            below = EngineBridge.SceneObject.New("Below", top.transform)
            ship = VaelLua.VaelLuaClassBridge.AddComponent(below, "Ship")
            """);
        Assert.That(Run<bool>("""
            local Bridge, Call = VaelLua.VaelLuaClassBridge, VaelLua.VaelLuaComponentCall
            local bridge = below:GetComponent(Bridge)
            return Bridge.GetComponentInChildren(top, "Ship") == ship and Bridge.GetComponent(top, "Ship") == nil
                and Call.GetComponentInParent(below.transform, "Ship") == bridge and bridge:IsType("Ship")
                and #Bridge.GetComponentsInParent(below, "Ship") == 0 and #Bridge.GetComponentsInParent(below, "VaelLuaClassBridge") == 1
                and bridge:GetComponent("VaelLuaClassBridge") == bridge and top:GetComponentInChildren(EngineBridge.Transform) == top.transform
            """), Is.True);
    }

    [Test]
    public void ScriptsTellAndAskThoseOnAnObject()
    {
        Run("""
            function Ship:MC_OnMessage(message) log[#log + 1] = message.name .. message.body end
            local View, Enum = CompiledLua.VaelCompiledLuaView, CompiledLua.VaelCompiledLuaEnum
            local fleet = EngineBridge.SceneObject.New("Fleet")
            local flagship = EngineBridge.SceneObject.New("Flagship", fleet.transform)
            VaelLua.VaelLuaClassBridge.AddComponent(flagship, "Ship")
            View.ViewBroadcastMessage(fleet, "Alarm", 3, true)
            View.ViewSendMessage(fleet, "Nobody", 1, false)
            if Enum.Equals(SkillCategory.Mine, 5) then log[#log + 1] = Enum.ToString(5, SkillCategory) end
            """);
        Assert.That(told, Does.EndWith("Alarm3 Mine"));
    }

    [Test]
    public void AScriptAnswersMessagesInPlaceOfTheViews()
    {
        Run("""
            Order = {}
            Order.__index = Order
            function Order.New(class) return setmetatable({}, class) end
            function Order:Execute(message) log[#log + 1] = message.name .. message.body end
            VaelFramework.VaelFacade.instance:RegisterCommand("Attack", Order)
            VaelFramework.VaelFacade.instance:RegisterNsMultiCommand(1, Order, "Hold", "Retreat")
            """);
        VaelFacade.instance.SendMessageCommand("Attack", 1);
        VaelFacade.instance.SendNsMessageCommand(1, "Retreat", 2);
        Assert.That(told, Is.EqualTo("Attack1 Retreat2"));
    }

    [Test]
    public void CompiledCodeUpdatesOncePerFrameHoweverOftenItIsSwitched()
    {
        Run("""
            EngineBridge.bind = function(bridge, class, data)
                made = {n = 0, class = class .. data}
                bridge:RegisterUpdate(0, function(self) self.n = self.n + 1 end)
                return made
            end
            function BridgeComponentStart(object, start) start(object) end
            """);
        var template = new SceneObject { isActive = false };
        template.Add<BridgeComponent>().LuaClass = "Panel";
        template.Get<BridgeComponent>()!.SerializeData = "{}";
        template.isActive = true;
        var bridge = template.Get<BridgeComponent>()!;
        (bridge.enabled, bridge.enabled) = (false, true);
        bridge.StartUpdate();
        RunFrames(3);
        Assert.That(Run<string>("return made.class .. made.n"), Is.EqualTo("Panel{}3"));
        Assert.Throws<IndexOutOfRangeException>(() => bridge.RegisterUpdate(3, null!));
    }

    [Test]
    public void LuaObjectsCanBeWalkedInCSharp()
    {
        var walk = Run<System.Collections.IEnumerator>("""
            three = {i = 0, MoveNext = function(self) self.i = self.i + 1 return self.i <= 3 end, getCurrent = function(self) return self.i end}
            return three
            """)!;
        Assert.That(Run<System.Collections.IEnumerator>("return three"), Is.SameAs(walk));
        host.lua!.Set("same", walk);
        Assert.That(Run<bool>("return same == three"), Is.True);
        var sum = 0.0;
        while (walk.MoveNext())
            sum += (double)walk.Current!;
        Assert.That(sum, Is.EqualTo(6));
    }
}
