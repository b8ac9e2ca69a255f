using System.Xml;

public class TextFormatTest : EngineTest
{
    private static readonly Dictionary<string, string> _values = new()
    {
        ["hp"] = "1234.7", ["chance"] = "0.125", ["gold"] = "25000", ["time"] = "2.5", ["name"] = "$1 abc",
    };

    [SetUp]
    public void Load()
    {
        VaelLocalization.InitEnv();
        var texts = new XmlDocument();
        texts.LoadXml("""
            <Lang>
              <Default><Second>{0} s</Second></Default>
              <Unit><Two>{0} of {1}</Two><Hit>{hp:N0} to {name}#HIDE={hp:N0}</Hit><Hidden>#HIDE={hp}</Hidden><Broken>{0</Broken></Unit>
            </Lang>
            """);
        VaelLocalization.LoadDocManaul(texts, VaelLocalization.Core);
    }

    [TestCase("{hp:N0}|{hp:D6}|{hp}", "1,234|001234|1234.7")]
    [TestCase("{hp:F2} {chance:P2} {chance:%}", "1234.70 12.50% 12.5%")]
    [TestCase("{gold:A} {time:S} {other:N0}", "25K 2.5 s {other:N0}")]
    public void ThePlaceSaysHowAValueIsShown(string text, string shown) =>
        Assert.That(VaelStringFormat.FormatAdvance_Dictionary(text, _values), Is.EqualTo(shown));

    [TestCase("{hp:N999999999}")]
    [TestCase("{hp:D100}")]
    public void NoTextFillsTheMemory(string text)
    {
        Assert.That(VaelStringFormat.FormatAdvance_Dictionary(text, _values), Is.EqualTo(text));
        ExpectError(text);
    }

    [TestCase("{0:N999999999}", false)]
    [TestCase("{0,999999999}", false)]
    [TestCase("{0,-5:N2}|{0:000}|{0:#,##0}", true)]
    public void NorDoPlaces(string text, bool isRight) =>
        Assert.That(() => VaelStringFormat.Format(text, [1]), isRight ? Is.EqualTo("1.00 |001|1") : Throws.TypeOf<FormatException>());

    [Test]
    public void AWrongValueLeavesItsPlace()
    {
        Assert.That(VaelStringFormat.FormatAdvance_KeyValueArray("{name} {name:N0}", ["name"], ["abc"]), Is.EqualTo("abc {name:N0}"));
        ExpectError("VaelStringFormat._FormatOneValue: ");
    }

    [Test]
    public void TextsTellWhatTheyWant()
    {
        var kinds = VaelStringFormat.ParseAttrFmtDefine("{a:N0} {b:F2} {c:P1} {d:%} {e:S} {f} {a:P}");
        Assert.That(string.Join(",", kinds.Select(k => k.Key + k.Value)), Is.EqualTo("aInt,bFloat,cPercent,dPercent,eSecond,f"));
    }

    [Test]
    public void TextsThatCannotBeFilledShowTheirKey()
    {
        Assert.That(VaelLocalization.Format(2, "Unit", "Two", 3, 4), Is.EqualTo("3 of 4"));
        Assert.That(VaelLocalization.Format(2, "Unit", "Two", 3), Is.EqualTo("%2.Unit.Two%"));
        Assert.That(VaelLocalization.Format("Unit", "Broken", 3), Is.EqualTo("%Unit.Broken%"));
        Assert.That(VaelLocalization.FormatWithFillKey("Unit.Two", 3), Is.EqualTo("Unit.Two"));
        Assert.That(VaelLocalization.FormatWithFillKey("Nowhere.Unit.Two", 3), Is.EqualTo("Nowhere.Unit.Two"));
        Assert.That(VaelLocalization.FormatKeyValueArray("Unit", "Hit", ["hp", "name"], ["1"]), Is.EqualTo("%Unit.Hit%"));
        Assert.That(VaelLocalization.FormatDictionary(2, "Unit", "None", _values), Is.EqualTo("%2.Unit.None%"));
        Assert.That(VaelLocalization.FormatAttrFmtStr("Unit", "Hidden", _values), Is.EqualTo("%Unit.Hidden%"));
    }

    [Test]
    public void WithoutValuesThereIsNoText()
    {
        Assert.That(VaelStringFormat.FormatAdvance_Dictionary("a", null) + VaelStringFormat.FormatSimple_Dictionary("b", null)
            + VaelStringFormat.FormatSimple_XmlAttrbute("c", null) + VaelStringFormat.FormatAdvance_KeyValueArray("d", null, null), Is.Empty);
        Assert.That(VaelLocalization.FormatAttrFmtStr("Unit", "Two", null), Is.EqualTo("%Unit.Two%"));
        Assert.That(VaelLocalization.FormatXmlAttributeCollection(2, "Unit", "Two", null), Is.EqualTo("%2.Unit.Two%"));
        foreach (var member in new[]
                 {
                     "FormatAdvance_Dictionary: raw=a", "FormatSimple_Dictionary: raw=b", "FormatSimple_XmlAttrbute: raw=c",
                     "FormatAdvance_KeyValueArray: raw=d", "FormatAttrFmtStr_Dictionary: raw={0} of {1}",
                 })
            ExpectError("VaelStringFormat." + member);
    }

    [Test]
    public void FinishedTextsGoInAsTheyAre() =>
        Assert.That(VaelLocalization.FormatAttrFmtStr(2, "Unit", "Hit", _values), Is.EqualTo("1234.7 to $1 abc"));
}
