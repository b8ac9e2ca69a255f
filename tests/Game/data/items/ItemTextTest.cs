public class ItemTextTest : TableTest
{
    [SetUp]
    public void BeginTexts()
    {
        Given("Data/Lang/English/Core.xml", """
            <Lang>
              <PlayerCollection> <Blueprint>Plan of {0}</Blueprint> <Blueprint.Old>Old plan</Blueprint.Old> </PlayerCollection>
              <PlayerPermission>
                <PartSingle>Build {0}</PartSingle> <Yard>Yard</Yard> <Yard-2>Great yard</Yard-2> <Slots>Slots {1}</Slots>
                <BuildingLevelMax.Dock.3>{0} up to {1}</BuildingLevelMax.Dock.3> <Reinforce>Now: {0}</Reinforce>
              </PlayerPermission>
              <Building> <Dock>Dock</Dock> </Building>
              <Weapon> <Laser>Laser</Laser> </Weapon>
              <Char> <HpAddPercent>hull</HpAddPercent> <DefenceAdd>defence</DefenceAdd> </Char>
              <BattleReinforceTargetCharFormat> <Light>light ships' {0}</Light> </BattleReinforceTargetCharFormat>
            </Lang>
            """);
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();

        Given("Data/Define/Part/Laser.xml", """<Part type="Weapon" sub="WeaponHeavy" quality="3" package="Tech.Light"/>""");
        Given("Data/Define/PlayerCollection.xml", """<PlayerCollectionList><PlayerCollection name="Blueprint.*" relation="Part"/></PlayerCollectionList>""");
        Given("Data/Define/PlayerPermission.xml", """
            <PlayerPermissionList>
              <PlayerPermission name="PartSingle.*" relation="Part"/> <PlayerPermission name="Yard" quality="2"/> <PlayerPermission name="Slots.Heavy"/>
              <PlayerPermission name="BuildingLevelMax.Dock.3"/> <PlayerPermission name="Reinforce.*" relation="Reinforce"/>
            </PlayerPermissionList>
            """);
        Given("Data/Define/BattleReinforce.xml", """
            <BattleReinforceList>
              <Item name="Drill" type="VarChar" char="HpAddPercent" target="Light"><Sub type="Skill"/><Sub type="Char" char="DefenceAdd" value="5"/></Item>
            </BattleReinforceList>
            """);
        Assert.That(ConfigPartGrowth.Init() && PartDefine.Init() && InfoPlayerCollection.Init() && InfoPlayerPermission.Init() && InfoBattleReinforce.Init());
    }

    [TestCase("Blueprint.Laser", "Plan of Laser", 3)]
    [TestCase("Blueprint.Old", "Old plan", 0)]
    public void CollectablesAreCalledAfterWhatTheyAreAbout(string name, string text, int quality) =>
        Assert.That((InfoPlayerCollection.GetNameText(name), InfoPlayerCollection.GetQuality(name)), Is.EqualTo((text, quality)));

    [TestCase("PartSingle.Laser", 1, "Build Laser", 3)]
    [TestCase("Yard", 1, "Yard", 2)]
    [TestCase("Yard", 2, "Great yard", 2)]
    [TestCase("Slots.Heavy", 4, "Slots 4", 0)]
    [TestCase("BuildingLevelMax.Dock.3", 1, "<color=#A8FAFDFF>Dock</color> up to <color=#A8FAFDFF>3</color>", 0)]
    [TestCase("Reinforce.Drill", 7, "Now: light ships' hull +7%\u00a0of\u00a0base,light ships' defence +5", 0)]
    public void PermissionsSayWhatTheyAllow(string name, int amount, string text, int quality) =>
        Assert.That((InfoPlayerPermission.GetNameText(name, amount), InfoPlayerPermission.GetQuality(name)), Is.EqualTo((text, quality)));

    [Test]
    public void AnUnknownPermissionIsNoAccident()
    {
        Assert.That((InfoPlayerPermission.GetNameText("Gone"), InfoPlayerPermission.GetQuality("Gone")), Is.EqualTo(("Gone", 0)));
        ExpectError("InfoPlayerPermission Get fail:Gone");
        ExpectError("InfoPlayerPermission Get fail:Gone");
    }

    [Test]
    public void PackagesOpenTheirParts() =>
        Assert.That(InfoPlayerPermission.GetPackageParts("PartPackage.Tech.Light").Select(p => (p.name, p.quality, p.type)),
            Is.EqualTo([("Laser", 3, PartType.Weapon)]));

    [TestCase("")]
    [TestCase("PartSingle")]
    [TestCase("PartPackage.Tech.")]
    public void ANameWithoutAPackageOpensNothing(string name) =>
        Assert.That((InfoPlayerPermission.GetPackageParts(name).Count, InfoPlayerPermission.GetPackageAffixes(name).Count), Is.EqualTo((0, 0)));
}
