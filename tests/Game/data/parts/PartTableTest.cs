public class PartTableTest : TableTest
{
    [SetUp]
    public void Tables()
    {
        Given("Data/Define/PartMapping.xml", """
            <InfoPartMappingList>
              <Mapping name="Gun" target="Cannon" quality="3"> <Usage usage="Weapon" target="Lance" /> </Mapping>
              <Other name="Gun" target="Nothing" />
            </InfoPartMappingList>
            """);
        Given("Data/Define/PartStarUpCost.xml", """
            <InfoPartStarUpCostList>
              <StarUpCost name="Cost">
                <Star name="__Bind__" starRequire="2" /> <Star name="__BindMapping__" /> <Star name="__BindMapping__" quality="5" />
                <Star name="__BindMapping#Weapon__" /> <Star name="Scrap" quality="0" />
              </StarUpCost>
            </InfoPartStarUpCostList>
            """);
        Assert.That(InfoPartMapping.Init() && InfoPartStarUpCost.Init(), Is.True);
    }

    [TestCase(0, "Gun", -1, 2)]
    [TestCase(1, "Cannon", 3, -1)]
    [TestCase(2, "Cannon", 5, -1)]
    [TestCase(3, "Lance", -1, -1)]
    [TestCase(4, "Scrap", 0, -1)]
    public void AStarIsPaidWithThePartThatItsLineNames(int star, string part, int quality, int stars)
    {
        Assert.That(InfoPartStarUpCost.Get("Cost", "Gun", star, out var target, out var targetQuality, out var starRequire), Is.True);
        Assert.That((target, targetQuality, starRequire), Is.EqualTo((part, quality, stars)));
    }

    [TestCase(-1)]
    [TestCase(5)]
    public void BeyondTheLastLineThereIsNoPrice(int star)
    {
        Assert.That(InfoPartStarUpCost.Get("Cost", "Gun", star, out var target, out _, out _), Is.False);
        Assert.That(target, Is.EqualTo("Gun"));
        ExpectError("out of range");
    }

    [Test]
    public void ATableWithoutEntriesIsNoTable()
    {
        Given("Data/Define/PartSet.xml", "<PartSetList> </PartSetList>");
        Assert.That(InfoPartSet.Init(), Is.False);
        ExpectError("InfoPartSet Init fail(null)");
    }

    [TestCase("Gun|3|20|1|2|2|0a1b0c2d", "0a1b", "0c2d")]
    [TestCase("Gun|3|20|1|2|2|0a1b0c", "0a1b", "")]
    [TestCase("Gun|3|20|1|2|2|", "", "")]
    public void ACertainPartFitsInOneText(string text, string affix1, string affix2)
    {
        var part = new InfoPartData(text);
        Assert.That((part.name, part.q, part.i, part.l, part.s, part.potential, part.a1, part.a2), Is.EqualTo(("Gun", 3, 20, 1, 2, 2, affix1, affix2)));
        Assert.That(new InfoPartData(part.ToSimpleString()).ToJsonObject().ToString(), Is.EqualTo(part.Clone().ToJsonObject().ToString()));
    }

    [TestCase("""{"n": "Gun", "q": 3, "i": 20, "l": 1, "s": 2, "a1": "0a1b"}""", null)]
    [TestCase("""{"q": 3, "i": 20, "l": 1, "s": 2}""", "\"n\" is missing")]
    [TestCase("""{"n": "Gun", "q": 3, "i": 20, "s": 2}""", "\"l\" is missing")]
    public void ACertainPartIsWholeOrAnError(string json, string? problem)
    {
        var read = () => new InfoPartData(JsonNode.Parse(json)).ToSimpleString();
        if (problem is null)
            Assert.That(read(), Is.EqualTo("Gun|3|20|1|2|0|0a1b"));
        else
            Assert.That(read, Throws.TypeOf<FormatException>().With.Message.EqualTo(problem));
    }

    [Test]
    public void AMadePartHasOnlyTheAffixesThatAreThere()
    {
        var part = new InfoPartData { name = "WH_RailGun", a1 = "0a1b", a3 = "0c2d" };
        ConfigPartGrowth.Init();
        PartDefine.Init();
        Assert.That((part.Create().type, part.Create().affixIds), Is.EqualTo((PartType.Weapon, new[] { "0a1b", "0c2d" })));
    }
}
