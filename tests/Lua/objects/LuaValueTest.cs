public class LuaValueTest : LuaTest
{
    [TestCase("local s = Ship.New() return s:Hit(30)", 70)]
    [TestCase("local s = Ship.New() s.hp = '5' return s.hp", 5, TestName = "a text of digits is a number")]
    [TestCase("local s = Ship.New() s:setspeed(4) return s.speed + s:getspeed()", 8)]
    [TestCase("Ship.fleet = 6.9 return Ship.fleet", 6, TestName = "whole numbers are cut")]
    [TestCase("Ship.fleet = -2.9 return Ship.fleet", -2, TestName = "toward zero")]
    [TestCase("Ship.fleet = math.huge return Ship.fleet", int.MaxValue, TestName = "no limit is the largest number")]
    [TestCase("Ship.fleet = 0xFFFFFFFF return Ship.fleet", -1, TestName = "masks keep their bits")]
    [TestCase("return Ship.New().plates", 7, TestName = "members of the base")]
    [TestCase("return Ship.crew", 12)]
    [TestCase("return Ship.Mode.Fight_Int", 2)]
    [TestCase("return #ListOf('int', {4, 5, 6})", 3)]
    [TestCase("local l = ListOf('int', {4, 5, 6}) l[1] = l[1] * 2 return l[0] + l:get(1)", 14)]
    [TestCase("local l = ListOf('int', {4, 5}) l.this[1] = 7 return l.this[1]", 7)]
    [TestCase("local d = DictionaryOf('string', 'int', {}) d.this.ore = 4 return d:get('ore')", 4)]
    [TestCase("return ListOf('Rule', {setmetatable({}, {__call = function(_, n) return n * 2 end})})[0](4)", 8, TestName = "a table that can be called")]
    [TestCase("return (Vector3(1, 2, 2) * 2):Length()", 6)]
    public void GivesNumbers(string code, double expected) => Assert.That(Run<double>(code), Is.EqualTo(expected).Within(1e-5));

    [TestCase("local s = Ship.New() return s:Name()", "ship")]
    [TestCase("return Hull.Name(Ship.New())", "ship", TestName = "the object's own override")]
    [TestCase("return Ship.New().this.bridge", "bridge!")]
    [TestCase("return tostring(Ship.Mode.Fight)", "Fight")]
    [TestCase("return tostring(Ship.Mode.IntToEnum(12))", "12")]
    [TestCase("return 12", "12")]
    [TestCase("return 'Größe ✓'", "Größe ✓")]
    [TestCase("local t = {} for i, v in pairs(ListOf('string', {'a', 'b'})) do t[#t + 1] = i .. v end return table.concat(t)", "0a1b")]
    [TestCase("local t = '' for k, v in pairs(DictionaryOf('string', 'int', {ore = 4})) do t = t .. k .. v end return t", "ore4")]
    [TestCase("return DictionaryOf('string', 'int', {ore = 4}):get('ore') .. ''", "4")]
    public void GivesTexts(string code, string expected) => Assert.That(Run<string>(code), Is.EqualTo(expected));

    [TestCase("return Ship.New():Aim(Vector3(1, 0, 0)) == Ship.Mode.Fight", TestName = "one value for each number")]
    [TestCase("return Ship.Mode.Fight ~= 2")]
    [TestCase("return Vector2(1, 2) + Vector2(2, 1) == Vector2(3, 3)")]
    [TestCase("local a = Range.New() local b = Range.__clone__(a) a.min = 5 return a.min == 5 and b.min == 0", TestName = "a value is a copy")]
    [TestCase("return Range.New() ~= Range.New()")]
    [TestCase("local c = coroutine.create(print) return ListOf('any', {c})[0] == c", TestName = "a coroutine stays the same")]
    [TestCase("return IsGone(nil) and not IsGone(Ship.New())")]
    public void Holds(string code) => Assert.That(Run<bool>(code), Is.True);

    [TestCase("Ship.New():Hit()", "test:1: no overload for method takes '1' arguments")]
    [TestCase("Ship.New():Hit(true)", "test:1: bad argument #2 to 'Hit' (number expected, got boolean)")]
    [TestCase("Ship.Hit(Range.New(), 1)", "test:1: bad argument #1 to 'Hit' (Ship expected, got Range)")]
    [TestCase("Ship.New():Fail()", "test:1: no fuel")]
    [TestCase("Ship.getspeed(nil)", "test:1: attempt to index speed on a nil value")]
    [TestCase("Ship.New().plates = 1", "test:1: plates is read-only")]
    [TestCase("Ship.New().hp = true", "test:1: hp cannot be set: number expected, got boolean")]
    [TestCase("ListOf('int', {1})[0] = 'x'", "test:1: the value cannot be set: number expected, got string")]
    [TestCase("ListOf('int', {1}).this[0] = 'x'", "test:1: the value cannot be set: number expected, got string")]
    [TestCase("Ship.New().this.bridge = 1", "test:1: this is read-only")]
    [TestCase("Ship.Mode.Fight = 1", "test:1: Fight is read-only")]
    [TestCase("Ship.Mode.Rest = 1", "test:1: Ship.Mode has no member 'Rest'")]
    [TestCase("ListOf('Rule', {{}})", "test:1: bad value in 'ListOf' (Func<int,int> expected, got table)")]
    [TestCase("return ListOf('int', {1, 2})[2]", "test:1: [2] is outside the list: places count from 0, and it holds 2")]
    [TestCase("ListOf('int', {2, 1}):Sort(function() error('mutiny') end)", "test:1: mutiny")]
    [TestCase("ListOf('int', {1, true})", "test:1: bad value in 'ListOf' (number expected, got boolean)")]
    [TestCase("local d = DictionaryOf('double', 'int', {}) d:Add(0/0, 1) d:ToTable()", "test:1: a key is no number (NaN)")]
    [TestCase("local t = load('return {' .. ('a=nil,'):rep(40) .. '}')() for i = 0, 30 do t[1 << i] = i end ListOf('int', t)",
        "test:1: a table with 31 values in 1073741824 places is no list")]
    [TestCase("Ship.New().wings = 1", "test:1: Ship has no member 'wings'")]
    [TestCase("Ship.Hit = nil", "test:1: Hit is read-only")]
    [TestCase("return Ship.hp", "test:1: hp belongs to an object of Ship, not to the class")]
    [TestCase("\n\nerror('lost')", "test:3: lost")]
    [TestCase("local x = = 1", "test:1: unexpected symbol near '='")]
    public void NamesWhatIsWrong(string code, string message) => Assert.That(ErrorOf(code), Is.EqualTo(message));

    /// <summary>To scripts a destroyed object is nil, which no table takes as a key and which would end a loop.</summary>
    [Test]
    public void DestroyedKeysAreLeftOut()
    {
        var (left, gone) = (new Wing(), new Wing());
        lua.Set("loads", new Dictionary<Wing, int> { [gone] = 1, [left] = 2 });
        lua.Set("wings", new HashSet<Wing> { gone, left });
        gone.Destroy();
        Assert.That(Run<int>("""
            local sum = 0
            for _, load in pairs(loads:ToTable()) do sum = sum + load end
            for _, load in pairs(loads) do sum = sum + load * 10 end
            for wing in pairs(wings) do sum = sum + wing.lift * 100 end
            return sum
            """), Is.EqualTo(322));
    }

    [Test]
    public void SetsAreOpenToScripts()
    {
        var crew = new HashSet<string> { "cook", "gunner" };
        lua.Set("crew", crew);
        Assert.That(Run<string>("""
            local told = tostring(crew:Add("pilot")) .. tostring(crew:Add("cook")) .. tostring(crew:Remove("gunner")) .. #crew .. crew.Count
            for name in pairs(crew) do told = told .. name end
            for _, name in pairs(crew) do if crew:Contains(name) then crew:Remove(name) end end
            return told .. #crew:ToTable()
            """), Does.StartWith("truefalsetrue22").And.Contain("cook").And.Contain("pilot").And.EndsWith("0"));
        Assert.That(crew, Is.Empty);
    }

    [Test]
    public void KeepsIdentity()
    {
        var ship = new Ship();
        lua.Set("a", ship);
        lua.Set("b", ship);
        Assert.That(Run<bool>("return a == b and ({[a] = true})[b]"), Is.True);
        Assert.That(lua.Get<Ship>("a"), Is.SameAs(ship));
    }

    [Test]
    public void ADestroyedObjectIsNothing()
    {
        var wing = new Wing();
        lua.Set("wing", wing);
        wing.Destroy();
        for (var i = 0; i < 2; i++)
        {
            Assert.That(Run<bool>("return IsGone(wing) and Wing.__eq(wing, nil)"), Is.True);
            lua.CollectGarbage();
        }

        Assert.That(ErrorOf("return wing.lift"), Does.EndWith("attempt to index lift on a nil value"));
        lua.Set("again", wing);
        Assert.That(Run<bool>("return again == nil"), Is.True);
    }

    /// <summary>As every panel does whose script listens to its buttons.</summary>
    [Test]
    public void AnObjectAndItsListenerEndTogether()
    {
        var wing = Listened();
        for (var i = 0; i < 4; i++)
        {
            lua.CollectGarbage();
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        Assert.That(wing.IsAlive, Is.False);

        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        WeakReference Listened()
        {
            var wing = new Wing();
            using var listen = Run<LuaFunction>("return function(wing) return Rule(function(n) return wing.lift + n end) end")!;
            wing.onFlap = listen.Get<Wing, Func<int, int>>(wing);
            Assert.That(wing.onFlap(4), Is.EqualTo(7));
            wing.Destroy();
            return new WeakReference(wing);
        }
    }

    [Test]
    public void LetsGoOfWhatNoScriptHolds()
    {
        Run<object>("kept = Ship.New() for i = 1, 5000 do Ship.New() end");
        var before = LuaObjects.count;
        lua.CollectGarbage();
        Assert.That(before - LuaObjects.count, Is.GreaterThan(4900));
        Assert.That(Run<double>("return kept.hp"), Is.EqualTo(100));
    }

    [Test]
    public void CallbacksRunTheirFunction()
    {
        Run<object>("local me = {n = 2} function double(x) return x * 2 end rule = Rule(double) mine = Rule(function(self, x) return self.n + x end, me)");
        Assert.That(lua.Get<Func<int, int>>("rule")!(4), Is.EqualTo(8));
        Assert.That(lua.Get<Func<int, int>>("mine")!(4), Is.EqualTo(6));
        Assert.That(Run<bool>("return Rule(double) == rule and rule(5) == 10"), Is.True, "the same function gives the same callback");
        Assert.That(Run<Func<int, int>>("return Rule(nil)")!(3), Is.Zero);
        Assert.That(ErrorOf("Rule(1)"), Does.EndWith("(function expected, got number)"));
    }

    [Test]
    public void ACallbackWithoutItsResultFails()
    {
        var rule = Run<Func<int, int>>("return Rule(function() end)")!;
        Assert.Throws(Is.InstanceOf<Exception>(), () => rule(1));
    }
}
