public class ConsoleLogTest : EngineTest
{
    [Test]
    public void TheConsoleShowsEntriesWithoutColorMarkup()
    {
        var before = Console.Out;
        using var screen = new StringWriter();
        Console.SetOut(screen);
        try
        {
            EngineLog.Log("<color=#75F3FFFF>[Info]</color>List<int> has 3 < 4 entries");
        }
        finally
        {
            Console.SetOut(before);
        }

        Assert.That(screen.ToString().TrimEnd(), Is.EqualTo("[Info]List<int> has 3 < 4 entries"));
        Assert.That(log[^1].text, Does.StartWith("<color=#75F3FFFF>"), "the panels in the game show the colors");
    }
}
