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
}
