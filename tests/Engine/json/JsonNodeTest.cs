public class JsonNodeTest
{
    [TestCase("""{"b":1,"a":[true,null,{}],"c":{"z":"x","y":2.5}}""")]
    [TestCase("""["quote \" backslash \\ line \n tab \t bell \u0007 舰队 é /"]""")]
    [TestCase("[9007199254740993,-9223372036854775808,0.1,1E+300]")]
    public void PrintsWhatItRead(string text)
    {
        Assert.That(JsonNode.Parse(text).ToString(), Is.EqualTo(text));
    }

    [TestCase("12", 12, 12.0)]
    [TestCase("2.0", 2, 2.0)]
    [TestCase("2e3", 2000, 2000.0)]
    [TestCase("2.5", 0, 2.5)]
    [TestCase("1577808000123", 1577808000123, 1577808000123.0)]
    [TestCase("\"12\"", 0, 0.0)]
    [TestCase("[12]", 0, 0.0)]
    public void NumbersHaveAnIntegerFormIfTheyAreWhole(string text, long integer, double number)
    {
        var node = JsonNode.Parse(text);
        Assert.That((node.asLong, node.asDouble), Is.EqualTo((integer, number)));
    }

    [Test]
    public void ReadingNeverThrows()
    {
        var node = JsonNode.Parse("""{"a":{"b":[1]},"n":null}""");
        Assert.That(node["x"], Is.Null);
        Assert.That(node["a"]?["b"]?[7], Is.Null);
        Assert.That(node["a"]?["b"]?["name"], Is.Null);
        Assert.That(node["a"]?.asString, Is.Null);
        Assert.That(node["a"]?.asBool, Is.False);
        Assert.That(node["n"]?.isNull, Is.True);
        Assert.That(node["n"]?.items, Is.Empty);
    }

    [TestCase("")]
    [TestCase(null)]
    [TestCase("<html>")]
    [TestCase("""{"a":1""")]
    [TestCase("""{"a":1} x""")]
    public void ABrokenTextIsANullNodeWithAnError(string? text)
    {
        Assert.That(JsonNode.Parse(text).isNull, Is.True);
        Assert.That(JsonNode.TryParse(text, out _, out var error), Is.False);
        Assert.That(error, Is.Not.Empty);
    }

    [Test]
    public void EndlesslyNestedTextIsAnErrorAndNoCrash()
    {
        Assert.That(JsonNode.TryParse(new string('[', 1_000_000), out _, out _), Is.False);
    }

    [Test]
    public void RequestsAreBuiltInOrder()
    {
        var request = new JsonNode { ["v"] = 3, ["id"] = "a\"b", ["speed"] = 0.1f, ["v"] = 4L, ["none"] = null };
        request.NeedArray("parts").Add(7);
        request.NeedArray("parts").Add(new JsonNode { ["ok"] = true });
        request.NeedObject("more")["half"] = 0.5;
        request["raw"] = JsonNode.Baked("[1, 2]");
        Assert.That(request.ToString(), Is.EqualTo(
            """{"v":4,"id":"a\"b","speed":0.1,"none":null,"parts":[7,{"ok":true}],"more":{"half":0.5},"raw":[1, 2]}"""));
    }

    [Test]
    public void SettingOutsideOrOnOtherKindsDoesNothing()
    {
        var array = JsonNode.Array(1, 2);
        array[2] = 3;
        array["name"] = 3;
        JsonNode number = 5;
        number.Add(1);
        number["x"] = 1;
        Assert.That((array.ToString(), number.ToString()), Is.EqualTo(("[1,2]", "5")));
    }

    [Test]
    public void ACopyIsDeepWhileNodesAreShared()
    {
        var inner = new JsonNode { ["hp"] = 1 };
        var outer = new JsonNode { ["ship"] = inner };
        var copy = outer.Copy();
        inner["hp"] = 2;
        Assert.That((outer.ToString(), copy.ToString()), Is.EqualTo(("""{"ship":{"hp":2}}""", """{"ship":{"hp":1}}""")));
    }

    [Test]
    public void WhatHoldsItselfIsAnErrorAndNoCrash()
    {
        var node = new JsonNode();
        node["me"] = JsonNode.Array(node);
        Assert.That(() => node.Copy(), Throws.InvalidOperationException);
        Assert.That(() => node.ToString(), Throws.InvalidOperationException);
    }

    [Test]
    public void TextsWithHalfACharacterStillPrintAsJson()
    {
        Assert.That(JsonNode.Parse(JsonNode.Array("a\ud800b").ToString()).count, Is.EqualTo(1));
    }

    [Test]
    public void HalfACharacterCostsNothingBesideIt()
    {
        var names = JsonNode.Parse("""{"a\udE00":["Ann\uD83d","\ud83d\ud83d\uDE00","\\ud83d"]}""");
        Assert.That(names["a\uFFFD"]!.items.Select(name => name.asString), Is.EqualTo(new[] { "Ann\uFFFD", "\uFFFD😀", @"\ud83d" }));
    }

    [Test]
    public void ObjectsAreFilledByFieldName()
    {
        var answer = JsonMapper.Read<Answer>(JsonNode.Parse("""{"code":"3","names":["x"],"mode":"Append","extra":{"k":[1]},"unknown":1}"""))!;
        Assert.That((answer.code, answer.app, answer.names[0], answer.mode, answer.extra!.ToString()),
            Is.EqualTo((3, -1, "x", FileMode.Append, """{"k":[1]}""")));
        Assert.That(() => JsonMapper.Read<Answer>(JsonNode.Parse("""{"code":{}}""")),
            Throws.TypeOf<FormatException>().With.Message.Contains("code"));
    }

    public class Answer
    {
        public int code = -1, app = -1;
        public List<string> names = [];
        public FileMode mode;
        public JsonNode? extra;
    }
}
