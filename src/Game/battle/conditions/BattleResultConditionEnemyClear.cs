/// <summary>Won once the enemy has had neither capital ship nor fortress for a second.</summary>
public class BattleResultConditionEnemyClear : BattleResultCondition
{
    private float _timer;
    private bool _isWon;

    public override void OnUpdate() =>
        _isWon = _isWon || Lasts(!HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.Huge | UnitType.Building), 1, ref _timer);

    public override bool ReachResultWin() => _isWon;
    public override string GetTaskMessageText() => Text("EnemyClear");
}
