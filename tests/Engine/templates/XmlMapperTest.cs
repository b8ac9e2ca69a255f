using System.Text;
using System.Xml.Serialization;

public class XmlMapperTest
{
    private const string Whole = """
        <Fleet name="First" class="fall-back" targets="Ships Mines" speed="2.5">
          <!-- ships may stand anywhere -->
          <Ship name="Halberd" hull="0">Hold the line</Ship>
          <range max="9" min="2" />
          <Extras z="1" a="2"></Extras>
          <Ports><Port>Beta</Port><Port>Gamma</Port></Ports>
          <Ship name="Swift" />
          <guests><Named name="Guest" /></guests>
          <crew> 12 </crew>
        </Fleet>
        """;

    [Test]
    public void ReadsAllFormsOfFields()
    {
        var fleet = XmlMapper.Read<Fleet>(Whole, "a.xml");

        Assert.Multiple(() =>
        {
            Assert.That((fleet.name, fleet.stance, fleet.targets, fleet.speed, fleet.crew),
                Is.EqualTo(("First", Stance.FallBack, Targets.Ships | Targets.Mines, 2.5f, 12)));
            Assert.That((fleet.range.min, fleet.range.max), Is.EqualTo((2, 9)));
            Assert.That(fleet.ships.Select(s => (s.name, s.hull, s.motto)), Is.EqualTo(new[] { ("Halberd", 0, "Hold the line"), ("Swift", 10, "") }));
            Assert.That(fleet.ports, Is.EqualTo(new[] { "Beta", "Gamma" }));
            Assert.That(fleet.guests.Single().name, Is.EqualTo("Guest"));
            Assert.That(fleet.Extras!.Keys, Is.EqualTo(new[] { "z", "a" }));
        });
    }

    [Test]
    public void KeepsWhatTheFileLeavesOut()
    {
        var fleet = XmlMapper.Read<Fleet>("<Fleet />", "a.xml");
        Assert.That((fleet.speed, fleet.crew, fleet.ports.Length, fleet.Extras), Is.EqualTo((1f, 3, 1, (Extras?)null)));
    }

    [Test]
    public void SingleValuesMayStandInAnAttribute()
    {
        Assert.That(XmlMapper.Read<Fleet>("<Fleet><crew value='12' /></Fleet>", "a.xml").crew, Is.EqualTo(12));
        Assert.That(() => XmlMapper.Read<Fleet>("<Fleet><crew value='1o' /></Fleet>", "a.xml"),
            Throws.Exception.With.Message.EqualTo("a.xml(1): <crew value=\"1o\"> is not a whole number"));
    }

    [Test]
    public void TheLaterOfTwoNamesWins()
    {
        Assert.That(XmlMapper.Read<Fleet>("<Fleet class2='Attack' class='Hold' />", "a.xml").stance, Is.EqualTo(Stance.Hold));
        Assert.That(XmlMapper.Read<Fleet>("<Fleet class='Hold' class2='Attack' />", "a.xml").stance, Is.EqualTo(Stance.Attack));
    }

    [Test]
    public void WritesWhatTheClassLibraryWrites()
    {
        var fleet = XmlMapper.Read<Fleet>(Whole, "a.xml");
        fleet.ships[0].motto = "a < b & \"c\"";

        var expected = new MemoryStream();
        var none = new XmlSerializerNamespaces([System.Xml.XmlQualifiedName.Empty]);
        new XmlSerializer(typeof(Fleet)).Serialize(new StreamWriter(expected, new UTF8Encoding(false)), fleet, none);

        var written = XmlMapper.Write(fleet);
        Assert.That(Encoding.UTF8.GetString(written), Is.EqualTo(Encoding.UTF8.GetString(expected.ToArray()).ReplaceLineEndings("\n")));
        Assert.That(XmlMapper.Write(XmlMapper.Read<Fleet>(written, "again.xml")), Is.EqualTo(written));
    }

    [Test]
    public void TellsAllMistakesAndLoadsTheRest()
    {
        const string broken = """
            <Fleet name="First" class="Atack" sped="3">
              <crew>many</crew>
              <Ship name="Halberd" hull="-1" />
              <Ship name="Swift"
                    hull="1o" />
              <Shipp name="Anvil" />
              <range min="1" max="2,5" />
            </Fleet>
            """;
        var mistakes = new List<Mistake>();
        var fleet = XmlMapper.Read<Fleet>(broken, "Data/First.xml", mistakes)!;

        Assert.That(mistakes.Select(m => m.ToString()), Is.EqualTo(new[]
        {
            "Data/First.xml(1): class=\"Atack\" is no Stance; did you mean \"Attack\"?",
            "Data/First.xml(1): <Fleet> has no \"sped\"; did you mean \"speed\"?",
            "Data/First.xml(2): <crew>many</crew> is not a whole number",
            "Data/First.xml(3): hull=\"-1\" is refused: a hull is 0 or more",
            "Data/First.xml(5): hull=\"1o\" is not a whole number",
            "Data/First.xml(6): <Fleet> has no <Shipp>; did you mean \"Ship\"?",
            "Data/First.xml(7): max=\"2,5\" is not a whole number",
        }));
        Assert.That((fleet.name, fleet.ships.Count, fleet.range.min), Is.EqualTo(("First", 2, 1)));
        Assert.That(() => XmlMapper.Read<Fleet>(broken, "Data/First.xml"), Throws.TypeOf<MistakesException>().With.Message.Contains("(7)"));
    }

    [TestCase("NaN")]
    [TestCase("1e39")]
    [TestCase("Infinity")]
    public void OnlyFiniteNumbersAreNumbers(string number) =>
        Assert.That(() => XmlMapper.Read<Fleet>($"<Fleet\nspeed='{number}' />", "a.xml"),
            Throws.TypeOf<MistakesException>().With.Message.Contains($"a.xml(2): speed=\"{number}\" is not a number"));

    public class Nest
    {
        public Nest? inner;
    }

    [TestCase(100, true)]
    [TestCase(10_000, false)]
    public void WhatIsNestedForEverIsRefused(int depth, bool loads)
    {
        var xml = "<Nest>" + string.Concat(Enumerable.Repeat("<inner>", depth)) + string.Concat(Enumerable.Repeat("</inner>", depth)) + "</Nest>";
        Assert.That(() => XmlMapper.Read<Nest>(xml, "a.xml"),
            loads ? Throws.Nothing : Throws.TypeOf<MistakesException>().With.Message.Contains("nested too deeply"));
    }

    [TestCase("<Fleet sped='3'><Unknown><Fleet /></Unknown></Fleet>", true, TestName = "Unknown names are no reason to refuse a file")]
    [TestCase("<Flet />", false, TestName = "Another root is")]
    [TestCase("<Fleet><Ship /></Flet>", false, TestName = "So is broken XML")]
    [TestCase("", false, TestName = "So is an empty file")]
    public void RefusesOnlyWhatCannotBeMapped(string xml, bool loads)
    {
        Assert.That(() => XmlMapper.Read<Fleet>(xml, "a.xml"), loads ? Throws.Nothing : Throws.TypeOf<MistakesException>());
    }

    [Test]
    public void TypesThatReadThemselvesMapTheirPartsAndTellMistakesInPlace()
    {
        const string xml = """
            <Docks>
              <Ship name="Halberd" hull="5" />
              <Ship name="Swift" hull="x" />
              <Ship name="Halberd" hull="6" />
              <Ship name="Anvil">Slow</Ship>
            </Docks>
            """;
        var mistakes = new List<Mistake>();
        var docks = XmlMapper.Read<Docks>(xml, "Docks.xml", mistakes)!;

        Assert.That(docks.Keys, Is.EqualTo(new[] { "Halberd", "Swift", "Anvil" }));
        Assert.That(docks["Halberd"].hull, Is.EqualTo(5));
        Assert.That(mistakes.Select(m => m.ToString()), Is.EqualTo(new[]
        {
            "Docks.xml(3): hull=\"x\" is not a whole number",
            "Docks.xml(4): \"Halberd\" is there already",
        }));
    }

    [Test]
    public void AListMayHaveAttributes()
    {
        var convoy = XmlMapper.Read<Convoy>("<Convoy route='North'><Ship name='A' /><Ship name='B' /></Convoy>", "a.xml");
        Assert.That((convoy.route, convoy.Count), Is.EqualTo(("North", 2)));
        Assert.That(XmlMapper.Read<Convoy>(XmlMapper.Write(convoy), "b.xml")[1].name, Is.EqualTo("B"));
    }
}
