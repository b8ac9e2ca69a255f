using System.Text;
using System.Xml.Serialization;

public class XmlDictionaryTest : EngineTest
{
    [XmlRoot("Item")]
    public class Ship
    {
        [XmlAttribute] public string name = "";
        [XmlAttribute] public int id;
        [XmlAttribute] public int hull = 100;
    }

    [XmlRoot("Ships")]
    public class Ships : VaelXmlDictionary_Item<Ship>;

    [XmlRoot("Ships")]
    public class ShipsById : VaelXmlDictionary_Id_Item<Ship>;

    [XmlRoot("Table")]
    public class Table
    {
        public VaelXmlDictionary_ItemValueInt Prices = [];
        public Ships Ships = [];
        [XmlAttribute] public string note = "";
    }

    [Test]
    public void TablesLeaveTheirNeighboursAlone()
    {
        var table = XmlMapper.Read<Table>("""
            <Table note="n">
              <Prices/>
              <Ships>
                <!-- no name: passed over with all it holds -->
                <Item hull="1"><Part/></Item>
                <Item name="Swift" hull="50"/>
                <Item name="Anvil"/>
              </Ships>
            </Table>
            """, "Table.xml");

        Assert.That(table.Prices, Is.Empty);
        Assert.That(table.Ships.Values.Select(s => (s.name, s.hull)), Is.EqualTo(((string, int)[])[("Swift", 50), ("Anvil", 100)]));
        Assert.That(log.Single().text, Does.EndWith("Prices empty xml"));
    }

    [Test]
    public void OfTwoWithTheSameNameOrNumberTheFirstStays()
    {
        const string xml = """<Ships><Item name="A" id="1" hull="1"/><Item name="A" id="1" hull="2"/><Item name="B" id="x"/></Ships>""";
        Assert.That(VaelXmlSerialize.Deserialize<Ships>("Ships", Encoding.UTF8.GetBytes(xml), default)!.Values.Single().hull, Is.EqualTo(1));
        ExpectError("Ships(1): name=\"A\" stands here for the second time");
        Assert.That(XmlMapper.Read<ShipsById>(xml.Replace("id=\"x\"", ""), "Ships.xml").Values.Single().hull, Is.EqualTo(1));
        ExpectError("duplicated key :1");
    }

    [Test]
    public void OnlyItemsOfTheAskedNameCount()
    {
        var prices = XmlMapper.Read<VaelXmlDictionary_ItemValueInt>(
            """<VaelXmlDictionary_ItemValueInt><Item name="a" value="1"/><Other name="b" value="x"/><Item value="2"/></VaelXmlDictionary_ItemValueInt>""", "");
        Assert.That(prices, Is.EqualTo(new Dictionary<string, int> { ["a"] = 1 }));
    }

    public static readonly object[] written =
    [
        new VaelXmlDictionary_Content { ["a"] = "x < y", ["b"] = "" },
        new VaelXmlDictionary_ContentInt { ["a"] = -1 },
        new VaelXmlDictionary_Value { ["a"] = "x", ["b"] = null },
        new VaelXmlDictionary_ItemValue { ["a b"] = "x" },
        new VaelXmlDictionary_ItemValueInt { ["a b"] = 3 },
    ];

    [TestCaseSource(nameof(written))]
    public void WhatIsWrittenIsReadAgain(object dictionary) =>
        Assert.That(XmlMapper.Read(dictionary.GetType(), XmlMapper.Write(dictionary), ""), Is.EqualTo(dictionary));

    [Test]
    public void RecordsAreWrittenUnderTheirOwnName()
    {
        var xml = Encoding.UTF8.GetString(XmlMapper.Write(new Ships { ["Swift"] = new Ship { name = "Swift" } }));
        Assert.That(xml, Does.Contain("<Item name=\"Swift\" id=\"0\" hull=\"100\" />"));
        Assert.That(XmlMapper.Read<Ships>(xml, "").Keys, Is.EqualTo((string[])["Swift"]));
    }

    [TestCase("<VaelXmlDictionary_Content><a/></VaelXmlDictionary_Content>", 0)]
    [TestCase("<VaelXmlDictionary_Content><a>7</a></VaelXmlDictionary_Content>", 7)]
    public void AnEmptyNumberIsZero(string xml, int expected) =>
        Assert.That(XmlMapper.Read<VaelXmlDictionary_ContentInt>(xml, "")["a"], Is.EqualTo(expected));
}
