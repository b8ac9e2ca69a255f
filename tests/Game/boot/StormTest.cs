/// <summary>A minute in the hands of somebody who touches everything. "Try FOLDER - storm 100 SEED" takes an hour of it.</summary>
[Category("Start")]
public class StormTest : EngineTest
{
    [Test]
    public void RandomTouchesBreakNothingAndNothingIsLostWhenTheGameIsClosed()
    {
        Preferences.SetString("ZTOption_languageChoice", "English");
        new Storm(seed: 2, TestContext.Out.WriteLine).Play(starts: 3, stretches: 12);
    }
}
