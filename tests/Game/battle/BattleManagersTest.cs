public class BattleManagersTest : EngineTest
{
    private readonly List<string> _ended = [];

    [Test]
    public void AFaultInOneLeavesNoShipsOfTheOthers()
    {
        var broken = new Keeper(() => throw new InvalidOperationException("broken ship"));
        BattleManagers.Tell([new Keeper(() => _ended.Add("cards")), broken, new Keeper(() => _ended.Add("shots"))], m => m.BattleEnd());
        Assert.That(_ended, Is.EqualTo((string[])["cards", "shots"]));
        ExpectError("broken ship");
    }

    [Test]
    public void TimersOfTheLastBattleNeverCallInTheNextOne()
    {
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        BattleTimer.DelayCall(1, () => _ended.Add("late"));
        BattleManagers.End();
        BattleManagers.Begin();
        BattleTimer.instance.Update(5);
        Assert.That(_ended, Is.Empty);
    }

    private sealed class Keeper(Action end) : IBattleManager
    {
        public void BattleBegin() { }
        public void BattleEnd() => end();
    }
}
