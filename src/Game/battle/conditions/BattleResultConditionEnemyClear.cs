/// <summary>Won once the enemy has had neither capital ship nor fortress for a second. While others are to come it is not over, so they must go too.</summary>
public class BattleResultConditionEnemyClear : BattleResultCondition
{
    private float _timer;
    private bool _isClear;

    public override void OnUpdate() => _isClear = Lasts(!HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.Huge | UnitType.Building), 1, ref _timer);
    public override bool ReachResultWin() => _isClear;
    public override string GetTaskMessageText() => Text(BattleResultEventDefaultType.EnemyClear);
    public override string GetWinConditionText() => GetTaskMessageText();
}
