public class PartCreateTest : TableTest
{
    [SetUp]
    public void Tables()
    {
        GivenPart("Plain", "");
        GivenPart("Hard", "cLevelRequire='41'");
        GivenPart("Late", "playerLevelRequire='2'");
        GivenPart("Locked", "package='Laser'");
        GivenPart("Miner", "", "Mine");
        GivenPart("Relic", "quality='5'");
        Assert.That(ConfigPartRandom.Init() && PartDefine.Init(), Is.True);
    }

    [Test]
    public void APlayerIsGivenWhatHeCanHave()
    {
        Assert.That(Picked(() => PartCreate.Pick_Auto(1, 40, PartSub.WeaponHeavy)), Is.EqualTo(new[] { "Plain" }));
        Assert.That(Picked(() => PartCreate.Pick_Auto(1, 100, 41, [PartSub.WeaponHeavy])), Is.EqualTo(new[] { "Hard" }));
        Assert.That(Picked(() => PartCreate.Pick_Auto(1, 40, PartSub.WeaponHeavy, SimMode.Sim)), Is.EqualTo(new[] { "Miner" }));
        Assert.That(Picked(() => PartCreate.Pick_Auto(5, 40, PartSub.WeaponHeavy)), Is.EqualTo(new[] { "Relic" }), "high qualities are never made by chance");

        ZTWorldData.playerBase.level = 2;
        GivenPermission("PartPackage.Tech.Laser");
        Assert.That(Picked(() => PartCreate.Pick_Auto(1, 40, PartSub.WeaponHeavy)), Is.EquivalentTo(new[] { "Plain", "Late", "Locked" }));
    }

    [Test]
    public void AHeavyWeaponStandsInForWhatDoesNotExist()
    {
        Assert.That(Picked(() => PartCreate.Pick_Random(1, 99, 98, [PartSub.ShieldGen])), Is.EquivalentTo(new[] { "Plain", "Hard" }));
    }

    [Test]
    public void ANewcomerMeetsOtherCaptainsThanThoseOfHisFirstShips()
    {
        string[] first = ["MH_Navigator", "MH_Corsair", "MH_Wingleader"];
        Assert.That(Picked(() => PartCreate.Pick_Auto(1, sub: PartSub.ModuleHero)).Intersect(first), Is.Empty);
    }

    [TestCase(1, "HardenHull")]
    [TestCase(3, "HardenHull AllHands")]
    public void TraitsAreDrawnForTheSkillsThatThePartWillHave(int quality, string skills)
    {
        Assert.That(ConfigBattleCore.Init() && InfoSkill.Init());
        Given("Data/Define/Part/Growing.xml", """
            <Part type="Module" sub="ModuleNormal"> <FixSkillList> <Skill name="HardenHull" /> <Skill name="AllHands" quality="2+" /> </FixSkillList> </Part>
            """);
        Assert.That(PartDefine.Init());
        var part = new DataPartRandomCreator { name = "Growing", quality = quality };
        Assert.That(string.Join(' ', part.skills.Select(s => s.name)), Is.EqualTo(skills));
    }

    private static string[] Picked(Func<string> pick) => [.. Enumerable.Range(0, 60).Select(_ => pick()).Distinct()];

    // So heavy that those of the content are hardly ever picked.
    private void GivenPart(string name, string attributes, string damage = "Kinetic") =>
        Given($"Data/Define/Part/{name}.xml", $"<Part type='Weapon' sub='WeaponHeavy' weight='999999' {attributes}> <Info damageType='{damage}'/> </Part>");
}
