public class LuaMachineTest : LuaTest
{
    private readonly double _longest = LuaWatch.longest;

    // On a busy machine, a script may take long before it shows another fault.
    [SetUp]
    public void GiveThemTime() => LuaWatch.longest = 60;

    [TearDown]
    public void AsEver() => LuaWatch.longest = _longest;

    [Test]
    public void ReadsScriptsThroughItsLoader()
    {
        files["parts.Hold"] = "\uFEFFlocal hold = {size = 8} return hold";
        files["Main"] = "size = require('parts.Hold').size + #package.loaded['parts.Hold']";
        lua.RunFile("Main");
        Assert.That(lua.Get<int>("size"), Is.EqualTo(8));
        Assert.That(ErrorOf("require 'parts.Gone'"), Does.Contain("no script \"parts.Gone\""));
        files["Broken"] = "\n\nlocal x = y.z";
        Assert.That(Assert.Throws<LuaException>(() => lua.RunFile("Broken"))!.Message, Does.StartWith("Broken:3: "));
    }

    [Test]
    public void TakesNoPrecompiledCode() =>
        Assert.That(Run<string>("return select(2, load(string.dump(function() end)))"), Does.Contain("attempt to load a binary chunk"));

    [Test]
    public void LeavesThePlayersFilesAndItsOwnInsideAlone() => Assert.That(Run<string>("""
        local found = {}
        local names = { "io.open", "os.exit", "os.execute", "os.remove", "os.time",
            "debug.setmetatable", "debug.getregistry", "debug.setupvalue", "debug.traceback" }
        for _, name in ipairs(names) do
            local library, member = name:match("(%a+)%.(%a+)")
            if (_G[library] or {})[member] or (package.loaded[library] or {})[member] then found[#found + 1] = name end
        end
        return table.concat(found, " ")
        """), Is.EqualTo("os.time debug.traceback"));

    [TestCase("\nwhile true do end", "test:2: the script does not end")]
    [TestCase("\n\ncoroutine.wrap(function() while true do end end)()", "test:3: the script does not end")]
    [TestCase("while true do\n pcall(function() while true do end end) end", "test:2: the script does not end")]
    [TestCase("local all = {}\nwhile true do all[#all + 1] = {} end", "test:2: the script fills the memory")]
    [TestCase("local text = 'ship'\nwhile true do if #text < 1 << 30 then text = text .. text end end", "test:2: the script fills the memory",
        Description = "no more than a gigabyte, however late a busy machine looks")]
    public void StopsScriptsThatNeverEnd(string code, string error)
    {
        Assert.That(ErrorOf(code), Is.EqualTo(error));
        Assert.That(Run<int>("local n = 0 for i = 1, 3000000 do n = i end return n"), Is.EqualTo(3000000));
        lua.Tick();
        Assert.That(Run<object>("return debug.gethook()"), Is.Null, "The next frame runs at full speed");
    }

    /// <summary>Each step takes a thousand times as long as a usual one.</summary>
    [TestCase("while true do ('ship'):rep(100000) end")]
    [TestCase("coroutine.wrap(function() while true do ('ship'):rep(100000) end end)()")]
    public void StopsScriptsWhoseStepsAreCostly(string code)
    {
        LuaWatch.longest = 0.5;
        Assert.That(ErrorOf(code), Is.EqualTo("test:1: the script does not end"));
    }

    /// <summary>The computer may be busy with something else, or asleep.</summary>
    [Test]
    public void LeavesScriptsAloneThatHaveToWait()
    {
        // Less than the half second that goes by until it counts.
        LuaWatch.longest = 0.4;
        var script = Run<LuaFunction>("return function(ship) repeat ship:Name() until debug.gethook() for i = 1, 10000 do end return 'done' end")!;
        Assert.That(script.Get<Hull, string>(new Sleeper()), Is.EqualTo("done"));
    }

    [Test]
    public void AnErrorCrossesCSharpAndComesBack()
    {
        Run<object>("rule = Rule(function(n) if n == 0 then error('deep') end return n end)");
        var rule = lua.Get<Func<int, int>>("rule")!;
        var e = Assert.Throws<LuaException>(() => rule(0))!;
        Assert.That(e.text, Is.EqualTo("test:1: deep"));
        Assert.That(e.Message, Does.StartWith("test:1: deep\nstack traceback:").And.Contain("test:1: in function"));
        Assert.That(rule(3), Is.EqualTo(3));
        Assert.That(Run<string>("return select(2, pcall(rule, 0))"), Is.EqualTo("test:1: deep"));
    }

    /// <summary>Errors must never jump over C# frames. It takes collections in between to see whether they did.</summary>
    [Test]
    public void SurvivesAnyNumberOfErrors()
    {
        for (var round = 0; round < 10; round++)
        {
            Assert.That(Run<int>("""
                local ship, caught = Ship.New(), 0
                for i = 1, 1000 do
                    local ok, text = pcall(ship.Fail, ship)
                    if not ok and text == "no fuel" then caught = caught + 1 end
                    ok, text = pcall(function() return ship.nothing end)
                    if text:find("has no member") then caught = caught + 1 end
                    ok, text = coroutine.resume(coroutine.create(ship.Hit), ship, {})
                    if text:find("number expected, got table") then caught = caught + 1 end
                end
                return caught
                """), Is.EqualTo(3000));
            GC.Collect();
        }
    }

    [Test]
    public void CallsMakeNoGarbage()
    {
        var ship = new Ship();
        var each = Run<LuaFunction>("return function(ship, n) ship:Hit(n) ship.hp = ship.hp + ship.plates ship.speed = n return n end")!;
        Play();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);

        void Play()
        {
            for (var i = 0; i < 1000; i++)
                each.Get<Ship, int, int>(ship, i);
        }
    }

    [Test]
    public void ASecondMachineBeginsAnew()
    {
        var function = Run<LuaFunction>("left = 1 return function() return left end")!;
        CloseMachine();
        Assert.That(function.isAlive, Is.False);
        OpenMachine();
        function.Dispose();
        Assert.That(lua.Get<object>("left"), Is.Null);
        Assert.That(Run<double>("return Ship.New().hp"), Is.EqualTo(100));
    }

    [Test]
    public void EndlessRecursionThroughCSharpIsAnError()
    {
        Run<object>("rule = Rule(function(n) deepest = n return rule(n + 1) end)");
        Assert.That(ErrorOf("rule(1)"), Does.Contain("stack overflow"));
        Assert.That(lua.Get<int>("deepest"), Is.GreaterThan(50));
        Assert.That(Run<int>("return coroutine.wrap(function() return Rule(function(n) return n end)(7) end)()"), Is.EqualTo(7));
    }

    [TestCase("return require('cjson').encode({1, 2.5, 'ä', true, require('cjson').null})", "[1,2.5,\"ä\",true,null]")]
    [TestCase("return #require('cjson').encode({1, 2, name = 'x'})", "24", TestName = "no field of a mixed table is lost")]
    [TestCase("local t = require('cjson').decode('{\"a\": {\"b\": [3, null]}}') return t.a.b[1] .. #t.a.b", "32")]
    [TestCase("return tostring(select(1, require('cjson.safe').decode('{')))", "nil")]
    [TestCase("local b = require('bit') return b.bor(1, 6) .. b.bnot(0) .. b.lshift(1, 31) .. b.arshift(-8, 1) .. b.tohex(255)", "7-1-2147483648-4000000ff")]
    [TestCase("return select(2, pcall(function() return require('lpeg').match end))", "test:1: lpeg.match is not supported")]
    [TestCase("return unpack({'old'}) .. math.pow(2, 3)", "old8.0")]
    public void HasItsLibraries(string code, string expected) => Assert.That(Run<string>(code), Is.EqualTo(expected));

    private sealed class Sleeper : Hull
    {
        public override string Name()
        {
            Thread.Sleep(1);
            return "";
        }
    }
}
