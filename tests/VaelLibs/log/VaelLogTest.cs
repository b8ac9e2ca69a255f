public class VaelLogTest : EngineTest
{
    private const string Info = "<color=#60FF60FF>[Info]</color>";

    [TestCase(VaelLogLevel.Debug2, 8)]
    [TestCase(VaelLogLevel.Info, 5)]
    [TestCase(VaelLogLevel.NoLog, 4)]
    public void OnlyDebugAndInfoCanBeSilenced(VaelLogLevel level, int written)
    {
        VaelLog.level = level;
        for (var entry = VaelLogLevel.Debug2; entry <= VaelLogLevel.NoLog + 1; entry++)
            VaelLog.Log(entry, "x");

        Assert.That(log, Has.Count.EqualTo(written));
        ExpectError(VaelLog.errorTag + "x");
        ExpectError(VaelLog.exceptionTag + "x");
        Assert.That(log.Select(l => l.type), Does.Contain(LogEntryType.Warning).And.Contain(LogEntryType.Log));
    }

    [Test]
    public void TextsStandAsTheyAreGiven()
    {
        VaelLog.MInfo("Net", "{0} {");
        VaelLog.Warning("late", "");
        VaelLog.Warning("late", "at A");

        Assert.That(log.Select(l => l.text), Is.EqualTo((string[])
        [
            Info + "<color=#D1F4FFFF>[Net]</color>{0} {",
            VaelLog.warnTag + "late",
            VaelLog.warnTag + "late\n[StackTrace]\nat A",
        ]));
    }

    [Test]
    public void ErrorsCarryTheScriptStackOnce()
    {
        VaelLog.Init();
        VaelLog.Init();
        VaelLog.getLuaStackCallback = () => "stack traceback:\n\tMain:12\n\n";

        EngineLog.Error("a");
        VaelLog.ErrorLua("b");
        EngineLog.Log("c");
        EngineLog.Exception(new FakeLuaException("bad call\nstack traceback:\n\tMain:7"));
        VaelLog.getLuaStackCallback = () => "stack traceback:";
        EngineLog.Error("d");

        ExpectError("a\n[LuaTrace]\nMain:12\n");
        ExpectError("b\n[LuaTrace]\nMain:12\n");
        ExpectError("LuaException:bad call\n[LuaTrace]\nMain:7\n\n[StackTrace]");
        ExpectError("d");
        Assert.That(log.Select(l => l.text.Split(VaelLog.LuaTraceTag).Length - 1), Is.EqualTo((int[])[1, 1, 0, 1, 0]));
    }

    [TestCaseSource(nameof(Faults))]
    public void WhatWasThrownIsToldWithItsCause(Action fault, string told)
    {
        try
        {
            fault();
        }
        catch (Exception e)
        {
            VaelLog.Error("Ship 7: ", e);
        }

        var text = log[0].text;
        ExpectError($"{VaelLog.errorTag}Ship 7: {told} at VaelLogTest.");
        Assert.That(text, Does.Contain("VaelLogTest.cs:line").And.Contain("\n[StackTrace]\n"));
    }

    private static IEnumerable<TestCaseData> Faults()
    {
        yield return Case("a fault of our own", () => throw new FormatException("no fuel"), "no fuel (FormatException");
        yield return Case("a fault that the runtime noticed", () => _ = int.Parse("x"), "The input string 'x' was not in a correct format. (FormatException");
        yield return Case("in a constructor", () => Activator.CreateInstance<Broken>(), "no fuel (InvalidOperationException");
        yield return Case("in a constructor found by name", () => Activator.CreateInstance(typeof(Broken), 7), "no fuel (InvalidOperationException");
        yield return Case("with a text around it", () => Pack("Tank 2"), "Tank 2: no fuel (FormatException");
        yield return Case("with its own text around it", () => Pack("Tank 2 has no fuel"), "Tank 2 has no fuel (FormatException");

        static TestCaseData Case(string name, Action fault, string told) => new TestCaseData(fault, told).SetArgDisplayNames(name);

        static void Pack(string text)
        {
            try
            {
                throw new FormatException("no fuel");
            }
            catch (Exception e)
            {
                throw new InvalidOperationException(text, e);
            }
        }
    }

    [Test]
    public void SectionsMoveIntoTheTrace()
    {
        var message = $"{VaelLog.errorTag}A\n[StackTrace]\nB\n[LuaTrace]\nC";
        string? trace = "T\n at EngineLog.Error()";
        VaelLog.HandleMessageAndTrace(ref message, ref trace);
        string? pure = message;
        VaelLog.HandleColorForPureText(ref pure, ref trace);

        Assert.That(pure, Is.EqualTo("[Error]A"));
        Assert.That(trace, Is.EqualTo("[EngineStack] [N] T [N] [StackTrace] [N] B [N] [LuaTrace] [N] C [N] "));
    }

    [TestCase(null, "")]
    [TestCase("\"a\"\t'b'\r\nC:\\d", "*a* *b* [N] C:/d")]
    public void TextsFitIntoJson(string? text, string expected)
    {
        VaelLog.HandleCharForJSON(ref text);
        Assert.That(text, Is.EqualTo(expected));
    }

    [TestCase("""{"userToken":"a\"b","n":1}""", """{"userToken":***,"n":1}""")]
    [TestCase("""{"body":"{\"password\":\"abc\",\"n\":1}"}""", """{"body":"{\"password\":***,\"n\":1}"}""")]
    [TestCase("GET /login?token=abc&n=1", "GET /login?token=***&n=1")]
    [TestCase("GET /go?to=%2Flogin%3Ftoken%3Dabc%26n%3D1&n=1", "GET /go?to=%2Flogin%3Ftoken%3D***&n=1")]
    [TestCase("<User><Password>a b</Password><Token kind=\"x\">c</Token><Gid>7</Gid></User>",
        "<User><Password>***</Password><Token kind=\"x\">***</Token><Gid>7</Gid></User>")]
    [TestCase("unexpected token: }", "unexpected token: }")]
    [TestCase("at Foo(CancellationToken token) in Token.cs:line 5", "at Foo(CancellationToken token) in Token.cs:line 5")]
    [TestCase("""User.xml(2): password="a,b&quot;c" is no number""", "User.xml(2): password=*** is no number")]
    [TestCase("{ ['password'] = 'a\\'b', pwd = \"c\", n = 1 }", "{ ['password'] = ***, pwd = ***, n = 1 }", TestName = "a Lua table")]
    [TestCase("Authorization: Bearer a.b c\nHost: x", "Authorization: ***\nHost: x")]
    [TestCase("""POST /login?password=a"b,c;d&n=1""", "POST /login?password=***&n=1")]
    [TestCase("""{"url":"/login?token=abc","n":1}""", """{"url":"/login?token=***","n":1}""")]
    [TestCase("""{"b":"{\"password\":\"a\\\"b,c\",\"n\":1}"}""", """{"b":"{\"password\":***,\"n\":1}"}""")]
    [TestCase("""{"tokens":["a",{"b":"]"}],"sessionKey":"c","authorization":"d e","n":1}""", """{"tokens":***,"sessionKey":***,"authorization":***,"n":1}""")]
    [TestCase("""{"token":"abc""", """{"token":***""", TestName = "a cut answer")]
    public void SecretsAreHidden(string text, string expected)
    {
        VaelLog.Init();
        VaelLog.Info(text);
        Assert.That(log[0].text, Is.EqualTo(Info + expected));
        EngineLog.Exception(new FormatException(text));
        ExpectError(expected);
    }

    [Test]
    public void InnerExceptionsKeepSecretsToo()
    {
        VaelLog.Init();
        EngineLog.Exception(new InvalidOperationException("no answer", new FormatException("token=abc")));
        ExpectError("no answer");
        Assert.That(log[0].text, Does.Contain("FormatException").And.Not.Contain("abc"));
    }

    [TestCase("pwd")]
    [TestCase("<pwd")]
    [TestCase("<pwd>")]
    [TestCase("pwd=")]
    [TestCase("pwd:\"\\\"")]
    [TestCase("pwd:[")]
    [TestCase("pwd\\")]
    [TestCase("pwd=\\")]
    [TestCase("\\")]
    public void LongAnswersAreCleanedInNoTime(string part)
    {
        var text = "pwd=" + string.Concat(Enumerable.Repeat(part, 100_000));
        var watch = System.Diagnostics.Stopwatch.StartNew();
        LogSecrets.Hide(text);
        Assert.That(watch.Elapsed.TotalSeconds, Is.LessThan(2));
    }

    private class Broken
    {
        public Broken() => throw new InvalidOperationException("no fuel");
        public Broken(int tank) : this() => _ = tank;
    }

    private class FakeLuaException(string message) : Exception(message);
}
