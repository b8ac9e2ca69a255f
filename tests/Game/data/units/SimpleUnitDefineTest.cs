public class SimpleUnitDefineTest : TableTest
{
    [TestCase("<SimpleUnit />", DefenceType.None, "Kite")]
    [TestCase("<SimpleUnit><MainFrame /><ModelRef name='SimpleUnit/Bird' /></SimpleUnit>", DefenceType.Light, "Bird")]
    [TestCase("<SimpleUnit><MainFrame defenceType='Super' /><ModelRef name='Bird' icon='Own' /></SimpleUnit>", DefenceType.Super, "Own")]
    public void WhatIsMissingFollowsFromTheRest(string xml, DefenceType defence, string icon)
    {
        Given("Data/Define/SimpleUnit/Kite.xml", xml);
        Assert.That(SimpleUnitDefine.Init(), Is.True);
        Assert.That((SimpleUnitDefine.GetDefenceType("Kite"), SimpleUnitDefine.GetItem("Kite")!.icon), Is.EqualTo((defence, icon)));
    }

    [Test]
    public void OneBadUnitFailsTheTable()
    {
        Given("Data/Define/SimpleUnit/Kite.xml", "<SimpleUnit>\n<Info quality='good' /></SimpleUnit>");
        Assert.That(SimpleUnitDefine.Init(), Is.False);
        ExpectError("SimpleUnitDefine Init fail: Data/Define/SimpleUnit/Kite(2): quality=\"good\" is not a whole number");
    }

    [Test]
    public void ValuesStandUnderThePartThatTheyBelongTo()
    {
        SimpleUnitDefine.Init();
        Assert.That(SimpleUnitDefine.GetInfoAttrBase("Swift", PartType.Weapon)!.GetAttribute("attack"), Is.Not.Empty);
        Assert.That(SimpleUnitDefine.GetInfo("Swift", PartType.Module), Is.Null);
    }
}
