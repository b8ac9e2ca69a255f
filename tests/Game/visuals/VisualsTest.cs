/// <summary>A small world of models and effects: two sides, a ship, and one effect of each mode.</summary>
public abstract class VisualsTest : TableTest
{
    /// <summary>
    /// The same colours that the style below gives as mainColor to side 2 and side 1.
    /// </summary>
    protected static readonly Color Red = new(1, 0, 0), Blue = new(0, 0, 1);

    /// <summary>
    /// The texts must be in place before the tables are read, and the tables before EffectManager
    /// starts. A test that gives a table anew later has to call that table's Init again, or the old
    /// definitions stay in force.
    /// </summary>
    [SetUp]
    public void BeginVisuals()
    {
        Given("Data/Define/Faction.xml", "<FactionList> <Faction id='1' defaultStyle='Vael' /> <Faction id='2' defaultStyle='Vael' /> </FactionList>");
        Given("Data/Define/Style.xml", """
            <StyleList>
              <Style name='Vael'>
                <FactionColorSchema id='1' mainColor='0000ffff' flameColor='00ffffff' />
                <FactionColorSchema id='2' mainColor='ff0000ff' />
              </Style>
            </StyleList>
            """);
        Given("Data/Define/ModelStyle.xml", "<ModelStyle />");
        // Nearly all types share the model Test/Effect, so a test can change what they show by
        // giving that one file again. Only Flame uses another. The types cover the modes between
        // them, and Hit names none.
        Given("Data/Define/EffectStyle.xml", """
            <EffectStyle>
              <Type type='Burst' mode='OneOff'>
                <Item name='*' model='Test/Effect' duration='2' />
                <Item name='Red' model='Test/Effect' color='ff0000ff' scale='3' audio='Cannon' />
              </Type>
              <Type type='Smoke' mode='OneOffLoop'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='Charge' mode='PlayLoop'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='Flash' mode='PlayOneTime'> <Item name='*' model='Test/Effect' duration='2' /> </Type>
              <Type type='Light' mode='Always'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='Halo' mode='Always'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='MovePS' mode='Always'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='Hit'> <Item name='*' model='Test/Effect' /> </Type>
              <Type type='Flame' mode='Always'> <Item name='*' model='Effect/Flame' /> </Type>
              <Type type='BurnOneOff' mode='PlayLoop'> <Item name='Fire' model='Test/Effect' /> </Type>
            </EffectStyle>
            """);
        Given("Model/Test/Effect.xml", "<Object scale='0.5'> <EffectColorAlways /> <SpriteRenderer order='1' /> <SpriteColor /> </Object>");
        // The outline is 6 by 8 units, which the scale of 2 makes 12 by 16. The muzzle sits in the
        // middle of the front edge, 8 units from the centre once scaled.
        Given("Model/Test/Ship.xml", """
            <Object scale='2'> <Model /> <SpriteRenderer /> <SpriteColor /> <PolygonCollider points='-3,-4 3,-4 3,4 -3,4' />
              <Object name='Muzzle' position='0,4' /> </Object>
            """);
        Assert.That(InfoStyle.Init() && InfoFaction.Init() && DefineModelStyle.Init() && DefineEffectStyle.Init(), Is.True);
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        new SceneObject("Timers").Add<TimerUpdater>();
        EffectManager.Init();
    }

    /// <summary>The test ship, with a definition of its own if wanted.</summary>
    protected static Model Ship(string definition = "<Model />", int side = 1)
    {
        // The definition is parsed from the text handed in; the file name is only passed along
        // with it.
        var info = XmlMapper.Read<InfoModel>(System.Text.Encoding.UTF8.GetBytes(definition), "Ship.xml");
        // Each call works on a copy, so one test ship's changes do not reach the template or the
        // next ship.
        var model = Templates.Find("Model/Test/Ship")!.Copy().Get<Model>()!;
        model.New(info, side, "Vael", Color.clear, 0, 0, 0, null);
        return model;
    }
}
