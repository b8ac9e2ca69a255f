public class InfoDriverTest : TableTest
{
    [TestCase("""<AllowDrivers><Seat category="Attack"/></AllowDrivers>""", "Gunner")]
    [TestCase("""<AllowDrivers><Seat category="Attack"/><Seat category="Craft"/></AllowDrivers>""", "Gunner, Ace, New")]
    [TestCase("""<AllowDrivers version="S|T"><Seat category="Attack"/><Seat category="Craft"/></AllowDrivers>""", "Gunner, Ace")]
    [TestCase("", "")]
    public void UnitsSayWhoCanFlyThem(string seats, string pilots)
    {
        Given("Data/Define/SimpleUnit/Moth.xml", $"<SimpleUnit>{seats}</SimpleUnit>");
        Given("Data/Define/Driver.xml", """
            <VaelXmlDictionary_Item>
              <Item name="Gunner" category="Attack" prob="1"/> <Item name="Ace" category="Attack|Craft" prob="1"/>
              <Item name="New" category="Craft" version="N" prob="1"/> <Item name="Skill" category="None" prob="1"/>
            </VaelXmlDictionary_Item>
            """);
        SimpleUnitDefine.Init();
        InfoDriver.Init();
        Assert.That(string.Join(", ", InfoDriver.GetAllowList("Moth")), Is.EqualTo(pilots));

        var drawn = InfoDriver.RandomDriver(GenericType.SimpleUnit, "Moth");
        Assert.That(drawn?.name ?? "", pilots == "" ? Is.Empty : Is.AnyOf(pilots.Split(", ")));
    }
}
