public class VaelLuaClientTest : ScriptTest
{
    public VaelLuaClientTest() => scripts["Main"] = "function Main() started = (started or 0) + 1 end";

    [Test]
    public void RunsMainOnce()
    {
        host.DoFile("Main");
        Assert.That((host.lua!.Get<int>("started"), VaelLuaClient.isInit), Is.EqualTo((1, true)));
    }

    [Test]
    public void CallsFunctionsByName()
    {
        Run("Fleet = {Size = function(a, b) return a + b end, Name = function() return 'Vanguard' end, Ready = function() end}");
        Assert.That(host.Invoke<int, int, int>("Fleet.Size", 2, 3), Is.EqualTo(5));
        Assert.That(host.Invoke<string>("Fleet.Name"), Is.EqualTo("Vanguard"));
        Assert.That(host.Invoke<bool>("Fleet.Ready"), Is.False);
        Assert.That(host.Invoke<int[]>("Fleet.Missing"), Is.Null);
        Assert.That(host.GetFunction("Fleet.Name"), Is.InstanceOf<LuaFunction>());
        host.Call("Fleet.Missing", 1);
    }

    [Test]
    public void AnErrorReachesTheCallerAndHarmsNothing()
    {
        Run("function Aim(x) return x.y end");
        Assert.That(Assert.Throws<LuaException>(() => host.Call("Aim"))!.Message, Does.StartWith("test:1: "));
        Assert.That(host.Invoke<LuaTable, int>("Aim", Run<LuaTable>("return {y = 3}")!), Is.EqualTo(3));
    }

    [Test]
    public void TheLogTellsWhereTheScriptIs()
    {
        VaelLog.Init();
        Run("StartCoroutine(function()\n\nfunction aim() VaelLog.Warning('lost') end aim() end)");
        Assert.That(log.Last().text, Does.Contain("lost").And.Contain("test:3: in function 'aim'"));
        Assert.That(Task.Run(VaelLuaClient.GetStackTrack).Result, Is.Empty, "other threads leave the scripts alone");
    }

    [Test]
    public void AFailedFileRunsAgain()
    {
        scripts["Once"] = "count = (count or 0) + 1 if count == 1 then error('not yet') end";
        Assert.Throws<LuaException>(() => host.DoFile("Once"));
        host.DoFile("Once");
        host.DoFile("Once");
        Assert.That(host.lua!.Get<int>("count"), Is.EqualTo(2));
    }

    [Test]
    public void BeginsAnewAfterClose()
    {
        host.Close();
        host.Call("Main");
        Assert.That(VaelLuaClient.isInit, Is.False);
        host.Init();
        Assert.That(host.lua!.Get<int>("started"), Is.EqualTo(1));
        Assert.That(Run<string>("return EngineBridge.SceneObject.New('Ship').name"), Is.EqualTo("Ship"));
    }

    [Test]
    public void CallsScriptsEachFrameUntilTheyLeave()
    {
        Run("""
            n = 0
            Frames.OnUpdate(function() n = n + 1 end)
            Frames.OnLateUpdate(function() error("late") end)
            function once() n = n + 10 Frames.Remove(once) end
            Frames.OnUpdate(once)
            """);
        RunFrames();
        ExpectError("late");
        RunFrames();
        ExpectError("late");
        Assert.That(host.lua!.Get<int>("n"), Is.EqualTo(12));
    }

    [TestCase("Drive", "cs Drive", TestName = "a C# class goes first")]
    [TestCase("Drive.lua", "lua Drive")]
    [TestCase("Sail", "lua SailLua")]
    [TestCase("Oar.lua", "lua Code2Lua.Oar")]
    [TestCase("Host", null, TestName = "a class of another family is none")]
    [TestCase("Drive.cs.lua", null)]
    public void MakesWhatAClassNameMeans(string name, string? expected)
    {
        Run("Drive, SailLua, Code2Lua = {}, {}, {Oar = {}}");
        string? made = null;
        var isMade = LuaUtils.SmartCreate<IDrive>(name, type => made = "cs " + type.Name, lua => made = "lua " + lua);
        Assert.That((made, isMade), Is.EqualTo((expected, expected is not null)));
        if (!isMade)
            ExpectError("Find ");
    }

    [TestCase("BrokenDrive", "Create cs-class fail : BrokenDrive:no fuel (InvalidOperationException at BrokenDrive..ctor()")]
    [TestCase("Sail", "no wind (LuaException at ")]
    public void AClassThatCannotBeMadeTellsWhy(string name, string told)
    {
        Run("SailLua = {}");
        Assert.That(LuaUtils.SmartCreate<IDrive>(name, type => Activator.CreateInstance(type), _ => Run("error('no wind')")), Is.False);
        ExpectError(told);
    }

    [Test]
    public void ShowsTheGamesClassesInTheirModules() => Assert.That(Run<bool>("""
        return VaelLog ~= nil and VaelLua.VaelLuaClient.instance ~= nil and VaelFramework.VaelFacade.instance:HasManager("x") == false
            and VaelLog.New() ~= nil and VaelLogLevel.IntToEnum(3.9) == VaelLogLevel.Info
        """), Is.True);

    [Test]
    public void WeightsMayBeFractions() =>
        Assert.That(Run<int>("local n = 0 for i = 1, 100 do n = n + VaelRandom.Choose(0.5, 0.5) end return n"), Is.InRange(20, 80));

    [Test]
    public void ChanceInScriptsBelongsToTheBattle()
    {
        const string draws = """
            local t = {}
            for i = 1, 200 do t[i] = math.random(3) .. math.random(-1, 1) .. (math.random() < 1 and '' or '!') end
            return table.concat(t, ' ')
            """;
        EngineRandom.Seed(3);
        var first = Run<string>(draws)!;
        EngineRandom.Seed(3);
        Assert.That(Run<string>("math.randomseed(7) " + draws), Is.EqualTo(first));
        Assert.That(first.Split(' ').Distinct(), Is.EquivalentTo((string[])["1-1", "10", "11", "2-1", "20", "21", "3-1", "30", "31"]));
    }

    [Test]
    public void RequestsAreBuiltOfTables() =>
        Assert.That(Run<string>("local body = JsonNode.New() body:Set('ship', {crew = {5, 'six'}}) return tostring(body)"),
            Is.EqualTo("""{"ship":{"crew":[5,"six"]}}"""));
}

public interface IDrive;

public class Drive : IDrive;

public class BrokenDrive : IDrive
{
    public BrokenDrive() => throw new InvalidOperationException("no fuel");
}

public class Host;
