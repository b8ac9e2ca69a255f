/// <summary>Whoever keeps something for one battle. It stands in the list of <c>BattleManagers</c>, which tells all of them.</summary>
public interface IBattleManager
{
    /// <summary>Begins as if there had been no battle before: counters and timers too, or the same seed gives another battle.</summary>
    void BattleBegin();

    void BattleEnd();
}
