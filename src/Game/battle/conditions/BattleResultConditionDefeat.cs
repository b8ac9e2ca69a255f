/// <summary>Lost once the player has had no capital ship for a second.</summary>
public class BattleResultConditionDefeat : BattleResultCondition
{
    private float _timer;
    private bool _isLost;

    public override void OnUpdate() => _isLost = _isLost || Lasts(!HasShips(BattlePlayerId.PlayerId_MainPlayer, UnitType.Huge), 1, ref _timer);
    public override bool ReachResultLose() => _isLost;
    public override string GetLoseConditionText() => Text(BattleResultEventDefaultType.Defeat);
}
