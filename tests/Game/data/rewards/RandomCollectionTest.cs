public class RandomCollectionTest : TableTest
{
    [SetUp]
    public void LoadTable()
    {
        Given("Data/Config/PlayerCollectionRandom.xml", """
            <PlayerCollectionRandom>
              <WildcardKind name="Relic">
                <Subclass name="Common" prob="1" min="1" max="3" clevelMinExp="5" clevelMaxExp="9" align="2"> <Item name="Chart" weight="1" /> </Subclass>
                <Subclass name="Empty" />
              </WildcardKind>
            </PlayerCollectionRandom>
            """);
        Assert.That(ConfigPlayerCollectionRandom.Init());
    }

    [TestCase(0, new[] { 0, 2 })]
    [TestCase(100, new[] { 4, 6, 8 })]
    [TestCase(150, new[] { 6, 8, 10, 12 })]
    public void AmountsGrowWithTheChallenge(int cLevel, int[] amounts)
    {
        var draws = Enumerable.Range(0, 300).Select(_ => ConfigPlayerCollectionRandom.CreateRandom("Relic", "", -1, cLevel)!);
        Assert.That(draws.Select(r => r.amount).Distinct().Order(), Is.EqualTo(amounts));
    }

    [Test]
    public void ScriptsMayChangeTheChances()
    {
        var kind = ConfigPlayerCollectionRandom._.wildcardKinds[0];
        Assert.That(kind.GetRandomSubclassName(), Is.EqualTo("Common"));
        (kind.subclasses[0].prob, kind.subclasses[1].prob) = (0, 1);
        Assert.That((kind.GetRandomSubclass()!.name, kind.GetRandomSubclassName()), Is.EqualTo(("Empty", "Empty")));
    }

    [Test]
    public void WhatIsMissingGivesNothingAndSaysSo()
    {
        Assert.That(ConfigPlayerCollectionRandom.CreateRandomName("Relics"), Is.Empty);
        ExpectError("wildcardKindName not found: Relics");
        Assert.That(ConfigPlayerCollectionRandom.CreateRandom("Relic", "Rare"), Is.Null);
        ExpectError("subclass not found: Rare");
        Assert.That(ConfigPlayerCollectionRandom.CreateRandom("Relic", "Empty"), Is.Null);
        ExpectError("subclass has no valid item: Empty");
    }
}
