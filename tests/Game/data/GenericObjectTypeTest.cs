public class GenericObjectTypeTest : TableTest
{
    [SetUp]
    public void Tables()
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        Assert.That(PartDefine.Init() && InfoAffix.Init(), Is.True);
    }

    [TestCase("Part.WH_RailGun", "Rail gun", 1)]
    [TestCase("Part.MF_Maul", "Maul", 19)]
    [TestCase("Affix.KEE1", "Keen", 0)]
    [TestCase("Item.FuelBox", "Fuel box", 0)]
    [TestCase("Forge.Make.PlayerItem.FuelBox", "Fuel box", 0)]
    [TestCase("Skill.Nothing", "Skill.Nothing", 0)]
    [TestCase("Entry.Guide.Shop", "Entry.Guide.Shop", 0)]
    [TestCase("WH_RailGun", "WH_RailGun", 0)]
    public void OneTextNamesAnything(string reference, string name, int quality) =>
        Assert.That((GenericObjectType.GetNameText(reference), GenericObjectType.GetQuality(reference)), Is.EqualTo((name, quality)));

    [TestCase("Part.WH_RailGun", false, true)]
    [TestCase("Skill.Overdrive", false, false)]
    [TestCase("Skill.Overdrive", true, true)]
    [TestCase("Nothing", true, true)]
    public void PartsHavePictures(string reference, bool useUnknown, bool found) =>
        Assert.That(GenericObjectType.GetIcon(reference, useUnknown) != null, Is.EqualTo(found));

    [TestCase("<EnumValue><int>2</int></EnumValue><EnumValue><int>10</int></EnumValue>", UnitType.Flyer | UnitType.Middle)]
    [TestCase("", UnitType._None)]
    public void FlagsAreKeptAsTheirNumber(string xml, UnitType flags)
    {
        const string Root = "SerizlizableMultipleValueEnum";
        var read = XmlMapper.Read<SerizlizableMultipleValueEnum<UnitType>>($"<{Root}>{xml}</{Root}>", "file");
        Assert.That(read.EnumValue, Is.EqualTo(flags));
        Assert.That(XmlMapper.Read<SerizlizableMultipleValueEnum<UnitType>>(XmlMapper.Write(read), "file").EnumValue, Is.EqualTo(flags));
    }
}
