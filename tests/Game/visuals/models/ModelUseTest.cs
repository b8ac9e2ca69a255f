public class ModelUseTest : VisualsTest
{
    private const string Definition = """
        <Model>
          <AnimList> <Anim name='Open' duration='2' execTimePoint='0.25' /> </AnimList>
          <EffectList>
            <Effect name='Half' effectType='Flash' effectName='*' execTimePoint='0.5' />
            <Effect name='Late' effectType='Flash' effectName='*' execTimePoint='3' />
            <Effect name='Now' effectType='Flash' effectName='*' execTimePoint='0' />
            <Effect name='Lamp' effectType='Light' effectName='*' execTimePoint='0.5' />
            <Effect name='Burst' effectType='Burst' effectName='*' execTimePoint='0.5' requireDuration='1' />
            <Effect name='Charge' effectType='Charge' effectName='*' lazyLoad='true' />
          </EffectList>
          <UseCombinList>
            <UseCombin name='Nothing' />
            <UseCombin name='Odd'> <Item type='Song' name='Half' /> </UseCombin>
            <UseCombin name='First'> <Item type='Effect' name='Half' /> <Item type='Anim' name='Open' /> </UseCombin>
            <UseCombin name='Own' execTimePoint='0.3'> <Item type='Effect' name='Half' /> </UseCombin>
          </UseCombinList>
        </Model>
        """;

    [TestCase("Half", 1)]
    [TestCase("Late", 2)]
    [TestCase("Now", 0)]
    [TestCase("Lamp", 0)]
    [TestCase("Burst", 0.5f)]
    [TestCase("Unknown", 0)]
    [TestCase("", 0)]
    public void EffectsCallBackOnTheWay(string name, float seconds) => CallsAfter(seconds, (ship, call) => ship.UseEffect(name, "", call));

    [TestCase("Open", 0.5f)]
    [TestCase("Unknown", 0)]
    public void AnimationsCallBackOnTheWay(string name, float seconds) => CallsAfter(seconds, (ship, call) => ship.UseAnim(name, call));

    [TestCase("Nothing", 0)]
    [TestCase("Odd", 0)]
    [TestCase("Unknown", 0)]
    [TestCase("First", 1)]
    [TestCase("Own", 0.3f)]
    public void ACombinationCallsBackOnce(string name, float seconds) => CallsAfter(seconds, (ship, call) => ship.UseCombin(name, call));

    [Test]
    public void AFreedModelForgetsItsCalls()
    {
        var ship = Ship(Definition);
        ship.UseEffect("Half", "", () => Assert.Fail("an effect"));
        ship.UseAnim("Open", () => Assert.Fail("an animation"));
        ship.Free(killTweenAndTimer: true);
        Run(seconds: 2);
    }

    [Test]
    public void KeptEffectsArePlayedAgainAndOthersComeFromThePool()
    {
        var ship = Ship(Definition);
        Assert.That(ship.effectPlays.Keys, Does.Not.Contain("Charge"));
        var charge = ship.UseEffect("Charge", "Full")!;
        Assert.That(charge.curPlayKeys, Is.EqualTo("Full"));
        Assert.That(ship.UseEffect("Charge"), Is.SameAs(charge));
        ship.UseEffectStop("Charge");

        var burst = ship.UseEffect("Burst")!;
        Assert.That(burst.transform.parent, Is.Not.SameAs(ship.effectTempNode));
        burst.Stop();
        Assert.That(ship.UseEffect("Burst"), Is.SameAs(burst));

        var played = ship.PlayEffect("Burst")!;
        played.Stop();
        Assert.That(ship.PlayEffect("Burst")!.isFree, Is.False, "what is played once more is seen once more");
    }

    [Test]
    public void AShipPlaysWhatItsModelPlaysOfAnother()
    {
        Given("Data/Info/Model/MainFrame/First.xml", """
            <Model> <EffectList> <Effect name="Wave" effectType="Charge" effectName="*" lazyLoad="true" /> </EffectList> </Model>
            """);
        Given("Data/Info/Model/MainFrame/Second.xml", """<Model> <ModelBasic effectsOf="MainFrame/First" /> </Model>""");
        Assert.That(InfoModel.Init());
        Assert.That(Ship("""<Model> <ModelBasic effectsOf="MainFrame/Second" /> </Model>""").UseAnimOrEffect("Wave"));
    }

    [Test]
    public void APictureShowsOneAnimationAtATime()
    {
        var ship = Ship("""
            <Model> <AnimList>
              <Anim name='Idle' component='SpriteAnim' animName='Idle' playMode='PlayLoop' /> <Anim name='Fire' component='SpriteAnim' animName='Fire' />
            </AnimList> </Model>
            """);
        SpriteAnim[] all = [.. new[] { "Idle", "Fire", "Idle" }.Select(_ => ship.sceneObject.Add<SpriteAnim>())];
        (all[0].animName, all[1].animName) = ("Idle", "Fire");
        all[2].spriteRenderer = new SceneObject("Lamp", ship.transform).Add<SpriteRenderer>();
        all[2].PlayAnim(0);
        ship.spriteAnims = all;
        ship.UseAnim("Idle");
        ship.UseAnim("Fire");
        Assert.That(all.Select(a => a.IsPlay()), Is.EqualTo(new[] { false, true, true }));
    }

    private void CallsAfter(float seconds, Action<Model, Action> use)
    {
        var calls = 0;
        use(Ship(Definition), () => calls++);
        if (seconds > 0)
        {
            Run(seconds - 0.1f);
            Assert.That(calls, Is.Zero);
            Run(0.2f);
        }

        Assert.That(calls, Is.EqualTo(1));
        Run(3);
        Assert.That(calls, Is.EqualTo(1));
    }
}
