/// <summary>Won once the enemy has had neither capital ship nor fortress for a second. While others are to come it is not over, so they must go too.</summary>
public class BattleResultConditionEnemyClear : BattleResultCondition
{
    private float _timer;
    private bool _isClear, _hadShips;

    private static bool hasShips => HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.Huge);
    private static bool hasTowers => HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.Building);

    public override void OnUpdate()
    {
        var (ships, towers) = (hasShips, hasTowers);
        _isClear = Lasts(!ships && !towers, 1, ref _timer);

        // Whoever has beaten the last ship believes that he has won.
        if (_hadShips && !ships && towers)
            BattleMessage.SendTaskMessageChange();
        _hadShips = ships;
    }

    public override bool ReachResultWin() => _isClear;
    public override string GetTaskMessageText() => Text(!hasTowers ? "EnemyClear" : hasShips ? "EnemyClearTowers" : "TowersClear");
    public override string GetWinConditionText() => GetTaskMessageText();
}
