using System.Xml;

public class ReadersTest : EngineTest
{
    [Flags]
    private enum Side { None, Left = 1, Right = 4 }

    // How the three readers take the same text; null for a format error.
    [TestCase("yes", true, true, true)]
    [TestCase("off", false, false, false)]
    [TestCase("2", false, true, true)]
    [TestCase("-1", false, false, false)]
    [TestCase("TRUE", false, null, null)]
    [TestCase("", false, null, true)]
    public void EachReaderHasItsBoolWords(string text, bool? param, bool? attribute, bool? plain)
    {
        Assert.That(Try(() => Param(text).GetBool("a", true)), Is.EqualTo(param));
        Assert.That(Try(() => VaelXmlUtils.ReadAttrBool(Element(text), "a", true)), Is.EqualTo(attribute));
        Assert.That(Try(() => VaelStrReader.ReadBool(text, true)), Is.EqualTo(plain));
    }

    [TestCase("Left", 1, 1, 1)]
    [TestCase(" Left | Right ", 5, 5, 5)]
    [TestCase("", 9, 9, 9)]
    [TestCase("  ", null, 9, 9)]
    [TestCase("Left||Right", null, null, null)]
    [TestCase("left", null, null, null)]
    public void FlagsAreNamesWithBars(string text, int? param, int? attribute, int? plain)
    {
        Assert.That(Try(() => (int)Param(text).GetEnumCombin("a", (Side)9)), Is.EqualTo(param));
        Assert.That(Try(() => (int)VaelXmlUtils.ReadAttrEnumCombin(Element(text), "a", (Side)9)), Is.EqualTo(attribute));
        Assert.That(Try(() => (int)VaelStrReader.ReadEnumCombin(text, (Side)9)), Is.EqualTo(plain));
    }

    [Test]
    public void EmptyIsNotMissing()
    {
        Assert.That(Param("").GetStr("a", "x"), Is.Empty);
        Assert.That(Param("").GetStr("b", "x"), Is.EqualTo("x"));
        Assert.That(() => Param("").GetInt("a", 3), Throws.TypeOf<FormatException>());
        Assert.That(VaelStrReader.ReadInt("", 3), Is.EqualTo(3));
        Assert.That(Param("x,,y").GetStrList("a"), Is.EqualTo((string[])["x", "", "y"]));
        Assert.That(Param("").GetStrList("a", ',', ["z"]), Is.EqualTo((string[])["z"]));
        Assert.That(Param("green").GetColor("a", Color.white), Is.EqualTo(Color.white));
        Assert.That(VaelXmlUtils.ReadAttrColor(Element("green"), "a", Color.white), Is.EqualTo(Color.clear));
    }

    [Test]
    public void ACommaIsNoDecimalPoint()
    {
        Assert.That(Param(" 1.5e1 ").GetFloat("a"), Is.EqualTo(15));
        Assert.That(() => Param("1,5").GetFloat("a"), Throws.TypeOf<FormatException>());
    }

    [TestCase("<P><Param name='n' speed='2'/><Next/></P>")]
    [TestCase("<P><Param name='n' speed='2'></Param><Next/></P>")]
    public void ParametersLeaveTheNextElementToOthers(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml));
        reader.ReadToFollowing("Param");
        var param = new VaelXmlParam();
        param.ReadXml(reader);

        Assert.That(param, Has.Count.EqualTo(2));
        Assert.That((param.name, param.GetFloat("speed"), reader.Name), Is.EqualTo(("n", 2f, "Next")));
    }

    [Test]
    public void PositionsCountNamedPiecesToo()
    {
        var param = new VaelParamDictionary();
        param.ReadStringParam("7, speed = 2 , Halberd,a=b=c");

        Assert.That(param, Is.EqualTo(new Dictionary<string, string> { ["0"] = "7", ["speed"] = "2", ["2"] = " Halberd" }));
        Assert.That(param.GetInt(0, "speed"), Is.EqualTo(2));
        Assert.That(param.GetInt(0, null), Is.EqualTo(7));
        Assert.That(param.GetInt(5, "count", 4), Is.EqualTo(4));
        Assert.That(() => param.ReadStringParam("a=1,a=2"), Throws.ArgumentException);
    }

    [TestCase("1.2.3", "1.2.3", 0)]
    [TestCase("1.10.0", "1.9.9", 1)]
    [TestCase("1.2.3", "1.2.3b1", -1)]
    [TestCase("1.2.3b2", "1.2.3b10", -1)]
    [TestCase("1.2.3", "1.2", -1)]
    [TestCase("1.2.99999999999", "1.2.3", -1)]
    [TestCase(null, "1.2.3", -1)]
    public void VersionsCompareByNumber(string? a, string b, int expected)
    {
        Assert.That(VaelVersionNumber.Compare(a, b), Is.EqualTo(expected));
        Assert.That(VaelVersionNumber.Check(a, b), Is.EqualTo(expected >= 0));
        foreach (var _ in errors.ToArray())
            ExpectError("VersionNumberTool create ");
    }

    private static VaelXmlParam Param(string text) => new() { ["a"] = text };

    private static XmlElement Element(string text)
    {
        var element = new XmlDocument().CreateElement("E");
        element.SetAttribute("a", text);
        return element;
    }

    private static T? Try<T>(Func<T> read) where T : struct
    {
        try
        {
            return read();
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
