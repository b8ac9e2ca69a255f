using System.Reflection;

public class ContentTest : EngineTest
{
    [Test]
    public void AllTemplatesAndScenesAreSound()
    {
        // Templates name the game's components, which nothing else in this test touches.
        Assembly.Load("Game");
        Assert.That(TemplateCheck.Run(ContentFolder.roots[^1]), Is.Empty);
    }
}
