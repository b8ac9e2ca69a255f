public class PartDefineTest : TableTest
{
    [Test]
    public void ABadPartIsLeftOutAndNamesItsMistake()
    {
        Given("Data/Define/Part/Broken.xml", "<Part\n type='Wepon' />");
        Given("Data/Define/Part/Laser.xml", "<Part type='Weapon' sub='WeaponHeavy'><Generic baseValue='30' /></Part>");
        Assert.That(PartDefine.Init(), Is.True);
        ExpectError("Load Broken failed: Data/Define/Part/Broken(1): type=\"Wepon\" is no PartType; did you mean \"Weapon\"?");
        Assert.That((PartDefine.Exists("Broken"), PartDefine.GetBaseValue("Laser")), Is.EqualTo((false, 30)));
    }

    [Test]
    public void APartWithABadChanceIsThereButNobodyFindsIt()
    {
        Given("Data/Define/Part/Laser.xml", "<Part type='Weapon' sub='WeaponHeavy' quality='7' />");
        Given("Data/Define/Part/Maser.xml", "<Part type='Weapon' sub='WeaponHeavy' quality='7' weight='often' />");
        PartDefine.Init();
        ExpectError("Load Maser failed: Data/Define/Part/Maser(1): weight=\"often\" is not a number");
        Assert.That((PartDefine.Exists("Maser"), PartDefine.GetWEFixForSub(7, PartSub.WeaponHeavy)!.Count), Is.EqualTo((true, 1)));
    }

    [TestCase("MainFrame", UnitSimType.Mine, ModuleType.Normal, DamageType.Normal)]
    [TestCase("Module", UnitSimType.Combat, ModuleType.Sim, DamageType.Normal)]
    [TestCase("Weapon", UnitSimType.Combat, ModuleType.Normal, DamageType.Kinetic)]
    [TestCase("ShieldGen", UnitSimType.Combat, ModuleType.Normal, DamageType.Normal)]
    public void EachTypeHasItsOwnKinds(string type, UnitSimType unit, ModuleType module, DamageType damage)
    {
        Given("Data/Define/Part/Thing.xml", $"<Part type='{type}'><Info unitSimType='Mine' moduleType='Sim' damageType='Kinetic' /></Part>");
        PartDefine.Init();
        var part = PartDefine.GetItem("Thing")!;
        Assert.That((part.unitSimType, part.moduleType, part.damageType), Is.EqualTo((unit, module, damage)));
    }

    [TestCase("Kinetic,AntiShield", DamageType.Kinetic | DamageType.AntiShield, false)]
    [TestCase("Kinetic,Real", DamageType.Real, false)]
    [TestCase("Mine", DamageType.Mine, true)]
    public void RealDamageAndMiningStandAlone(string written, DamageType read, bool sim)
    {
        Given("Data/Define/Part/Laser.xml", $"<Part type='Weapon' sub='WeaponHeavy'><Info damageType='{written}' /></Part>");
        PartDefine.Init();
        if (written.EndsWith(",Real"))
            ExpectError("Real damageType must be alone");
        Assert.That((PartDefine.GetItem("Laser")!.damageType, PartDefine.GetItem("Laser")!.isSim), Is.EqualTo((read, sim)));
    }

    [Test]
    public void ChancePicksPartsOfTheAskedKindThatTheConditionAllows()
    {
        Given("Data/Define/Part/Laser.xml", "<Part type='Weapon' sub='WeaponHeavy' quality='7' playerLevelRequire='10' />");
        Given("Data/Define/Part/Maser.xml", "<Part type='Weapon' sub='WeaponHeavy' quality='7' />");
        Given("Data/Define/Part/Never.xml", "<Part type='Weapon' sub='WeaponHeavy' quality='7' weight='0' />");
        PartDefine.Init();

        var table = PartDefine.GetWEFixForSub(7, PartSub.WeaponHeavy)!;
        Assert.That(table.Count, Is.EqualTo(2));
        Assert.That(table.Get(c => c.playerLevelRequire <= 5), Is.EqualTo("Maser"));

        Assert.That(PartDefine.GetWEFixForSub(7, PartSub.MainFrame), Is.Null);
        ExpectError("PartDefine.GetWEFixForSub: get fail, fix : quality=7 ,sub=MainFrame");
    }

    [Test]
    public void UnknownNamesGiveEmptyValuesSilently()
    {
        PartDefine.Init();
        PartDefine.GetPartTypeInfo("Nothing", out var type, out var sub);
        PartDefine.GetModelRef("Nothing", out var model, out var scale, out var color);
        Assert.That((type, sub, model, scale, color), Is.EqualTo((PartType.Error, PartSub._Error, "", 0f, Color.clear)));
        Assert.That(PartDefine.GetCreateUnitName("MC_SwiftBay", 1), Is.Empty, "it launches one kind only");
        Assert.That(PartDefine.GetCreateUnitPositionDisOffset("MC_SwiftBay"), Is.EqualTo(3));
    }

    [TestCase("WH_RailGun", "Rail gun", "Heavy gun", "Few shots, each of them heavy.")]
    [TestCase("MC_SwiftBay", "Swift fighter", "Hangar", "The Swift dives at its target and is gone before the guns have turned.")]
    [TestCase("MH_Corsair", "Tobin Rusk(Corsair)", "Captain", "Closes in, and lets the guns run hot.")]
    [TestCase("MF_Maul", "Maul", "Warship", "An assault ship that breaks through the middle, guns first.")]
    [TestCase("SH_Nothing", "", "", "")]
    public void PartsHaveTexts(string part, string name, string kind, string description)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        Assert.That(PartDefine.Init() && SimpleUnitDefine.Init(), Is.True);
        Assert.That((PartDefine.GetNameText(part, true), PartDefine.GetSubNameText(part), PartDefine.GetDescText(part)), Is.EqualTo((name, kind, description)));
    }
}
