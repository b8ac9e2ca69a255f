public class InfoAffixTest : TableTest
{
    // Up to the second scope; then 16 kinds of parts of which the first is the shield generator.
    private const string Rest = ",,,,,,,,,,,,,,,,Group,,";

    [SetUp]
    public void Tables()
    {
        ConfigPartGrowth.Init();
        ConfigPartRandom.Init();
        ConfigPartQuality.Init();
        Given("Data/Define/Part/Dome.xml", "<Part type='ShieldGen' sub='ShieldGen' />");
        PartDefine.Init();
    }

    [Test]
    public void AWrongLineCostsOneAffix()
    {
        Load($"""
            # a comment
            ,no,affix
            1,AAA1,1,Dense1,Q,1,5,10,C,ShieldHpAdd,8,,,,,{Rest}
            1,AAA1,1,Dense1,Q,1,5,10,C,ShieldHpAdd,8,,,,,{Rest}
            0,AAA2,1,Calm_02,P,2,5,10,S,Overdrive,3,,,,,{Rest}
            1,AAA3,1,Dense1,Q,6,5,10,C,ShieldHpAdd,8,,,,,{Rest}
            1,AAA4,1,Dense1,Q,1,5,10,X,ShieldHpAdd,8,,,,,{Rest}
            1,AAA,1,Dense1,Q,1,5,10,C,ShieldHpAdd,8,,,,,{Rest}
            """);
        ExpectError("same key");
        ExpectError("quality 6");
        ExpectError("the id \"AAA\" must have 4 letters or digits");
        Assert.That(InfoAffix.GetAll(false).Select(a => (a.id, a.nameKind, a.active)), Is.EqualTo(new[] { ("AAA1", "Dense", true), ("AAA2", "Calm", false) }));
        Assert.That(InfoAffix.GetAffixShowGroup("Group").Single().id, Is.EqualTo("AAA1"), "only those that are still given");
        Assert.That((InfoAffix.countPre[1], InfoAffix.countTotalPre, InfoAffix.countTotalPost), Is.EqualTo((2, 2, 1)), "that of the repeated id, too");

        Given("Data/Info/affix.csv", "");
        Assert.That(InfoAffix.Init(), Is.False);
        ExpectError("InfoAffix Init fail(null)");
        Assert.That((InfoAffix.countPre.Length, InfoAffix.countTotalPre, InfoAffix.countTotalPost), Is.EqualTo((6, 0, 0)));
    }

    [TestCase(PartSub.WeaponHeavy, "Kinetic,AntiShield", InfoAffix.enableWeaponHeavy | InfoAffix.enableWeaponKinetic)]
    [TestCase(PartSub.WeaponHeavy, "Quantum,AntiShield", InfoAffix.enableWeaponHeavy)]
    [TestCase(PartSub.WeaponHeavy, "Mine", InfoAffix.enableWeaponHeavy | InfoAffix.enableWeaponMine)]
    [TestCase(PartSub.WeaponLight, "Kinetic", InfoAffix.enableWeaponLight)]
    public void HeavyWeaponsTakeTheAffixesOfTheirDamage(PartSub sub, string damage, int flag)
    {
        Given("Data/Define/Part/Laser.xml", $"<Part type='Weapon'><Info damageType='{damage}' /></Part>");
        PartDefine.Init();
        Assert.That(InfoAffix._GetEnableFlag(PartType.Weapon, sub, "Laser"), Is.EqualTo(flag));
    }

    [Test]
    public void ChanceGivesOnlyWhatFitsThePart()
    {
        const string Shield = "Y" + Rest;
        Load($"""
            1,LATE,1,Late1,Q,1,30,10,C,ShieldHpAdd,8,,,,,{Shield}
            1,HULL,1,Hull1,Q,1,1,10,C,HpAdd,8,,,,,{Shield}
            1,SOLD,1,Sold1,Q,1,1,10,C,ShieldHpAdd,8,,,,,{Shield.Replace("Group,", "Group,Secret")}
            1,GUNS,1,Guns1,Q,1,1,10,C,ShieldHpAdd,8,,,,,{Rest}
            1,FIT1,1,Fit1,Q,1,1,0,C,ShieldHpAdd,8,,,,,{Shield}
            1,FIT2,1,Fit2,Q,2,1,0,C,ShieldHpAdd,8,,,,,{Shield}
            """);
        var part = new DataPartRandomCreator { name = "Dome", ilvl = 20 };
        Assert.That(InfoAffix.QualityRandom(part, 2, InfoAffix.Category.Pre)!.id, Is.EqualTo("FIT2"));
        part.Add(InfoAffix.Get("FIT2")!);
        Assert.That(InfoAffix.Random(part, InfoAffix.Category.Pre), Is.Null, "it has another grade of the last one left");

        GivenPermission("AffixPackage.Secret");
        Assert.That(InfoAffix.Random(part, InfoAffix.Category.Pre)!.id, Is.EqualTo("SOLD"));
    }

    [Test]
    public void EachFoundPartHasAnAffixOfItsQuality([Range(1, 5)] int quality)
    {
        InfoAffix.Init();
        ConfigBattleCore.Init();
        InfoSkill.Init();
        PartDefine.TraversalEvent(part =>
        {
            // Parts of a fixed quality, such as mining guns, come without traits.
            if (!PartTypeHelper.IsNormalPartSub(part.partSub) || part.quality >= 0)
                return;
            var made = PartCreate.CreatePart_Auto(part.name, quality, 0)!;
            Assert.That(made.affixIds, Has.Count.EqualTo(quality), part.name);
            Assert.That(made.affixIds.Max(id => InfoAffix.Get(id)!.quality), Is.AtLeast(quality), part.name);
        });
    }

    private void Load(string table)
    {
        Given("Data/Info/affix.csv", table);
        Assert.That(InfoAffix.Init(), Is.True);
    }
}
