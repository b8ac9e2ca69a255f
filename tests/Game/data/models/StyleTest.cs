public class StyleTest : TableTest
{
    [Test]
    public void AnEffectLooksAsItsStyleAsks()
    {
        Given("Data/Define/EffectStyle.xml", """
            <EffectStyle>
              <Type type='Hit' mode='PlayLoop'>
                <Item name='*' model='Effect/Hit' audioDelayRatio='1.5' />
                <Item name='*' model='NONE' style='Calm' audio='Bang' />
                <Item name='*' model='Effect/Cheap' lowQuality='yes' />
              </Type>
              <Type type='Hit' mode='Always'> <Item name='*' style='Late' /> <Item name='Big' style='Late' /> </Type>
            </EffectStyle>
            """);
        Assert.That(DefineEffectStyle.Init(), Is.True);

        var plain = DefineEffectStyle.Get("Hit", "Default", "Unknown")!;
        Assert.That((plain.model, plain.audioDelayRatio, plain.mode), Is.EqualTo(("Effect/Hit", 1f, EffectPlayMode.PlayLoop)));

        var silent = DefineEffectStyle.Get("Hit", "*", "Calm")!;
        Assert.That((silent.protoType, silent.audio), Is.EqualTo(((EngineObject?)null, (string?)null)));
        Assert.That(DefineEffectStyle.Get("Hit", "Big", "Late")!.mode, Is.EqualTo(EffectPlayMode.Always));

        DefineEffectStyle.useLowQuality = true;
        Assert.That(DefineEffectStyle.Get("Hit", "*", "")!.model, Is.EqualTo("Effect/Cheap"));
        Assert.That(DefineEffectStyle.Get("Hit", "*", "Late"), Is.Not.Null, "there is no cheaper one");

        Assert.That(DefineEffectStyle.Get("Hit", "Small", "Calm"), Is.Null);
        ExpectError("<Calm><Hit><Small> style no found");
    }

    [TestCase(2, "", "ff5a46ff")]
    [TestCase(2, "Ice", "00ffffff")]
    [TestCase(3, "Ice", "ffffffff")]
    public void SidesTakeTheirColourFromTheStyleOrTheirOwn(int side, string style, string color)
    {
        Given("Data/Define/Faction.xml", "<FactionList> <Faction id='2' defaultStyle='Fire' /> <Faction id='3' defaultStyle='Fire' /> </FactionList>");
        Given("Data/Define/Style.xml", """
            <StyleList>
              <Style name='Fire'> <FactionColorSchema id='2' mainColor='ff5a46ff' colorSpriteIndex='1' /> </Style>
              <Style name='Ice'> <FactionColorSchema id='2' mainColor='00ffffff' /> </Style>
            </StyleList>
            """);
        Assert.That(InfoStyle.Init() && InfoFaction.Init(), Is.True);
        Assert.That(InfoFaction.GetMainColor(side, style), Is.EqualTo(VaelColor.HexStrToColor(color)));
        Assert.That(InfoFaction.GetColorSpriteIndex(side, style), Is.EqualTo(side == 2 && style == "" ? 1 : 0));
    }
}
