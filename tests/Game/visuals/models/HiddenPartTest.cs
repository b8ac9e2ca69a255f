public class HiddenPartTest : VisualsTest
{
    [Test]
    public void PartsThatATemplateHidesAreSetUpLikeTheOthers()
    {
        Given("Model/Test/Ship.xml", """
            <Object> <Model /> <SpriteRenderer />
              <Object name='Hatch' active='false'> <SpriteRenderer /> <SpriteColor /> <EffectFixLight /> </Object>
            </Object>
            """);
        var hatch = Ship().transform.Find("Hatch")!;
        hatch.sceneObject.isActive = true;
        Run(seconds: 1.5f);
        Assert.That(hatch.Get<SpriteRenderer>()!.color.a, Is.GreaterThan(0.5f));
    }

    [Test]
    public void AnEffectMayHideParts()
    {
        Given("Model/Test/Effect.xml", """
            <Object> <EffectSprite /> <Object name='Lamp' active='false'> <SpriteRenderer /> <SpriteOnOff /> </Object> </Object>
            """);
        Assert.That(Ship("<Model> <EffectList> <Effect name='Lamp' effectType='Light' effectName='*' /> </EffectList> </Model>").modelEffects, Has.Count.EqualTo(1));
    }
}
