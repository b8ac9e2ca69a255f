using System.Reflection;

public class ContentTest : EngineTest
{
    [Test]
    public void AllContentIsSound()
    {
        // Templates name the game's components, which nothing else in this test touches.
        Assembly.Load("Game");
        _ = new LuaWrapBindImplement();
        Assert.That(ContentCheck.Run(ContentFolder.roots[^1]), Is.Empty);
    }
}
