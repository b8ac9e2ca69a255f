/// <summary>Lost once the player has had no capital ship for a second.</summary>
public class BattleResultConditionDefeat : BattleResultCondition
{
    private float _timer;
    private bool _isLost;

    public override void OnUpdate() => _isLost = _isLost || Lasts(!HasShips(BattlePlayerId.PlayerId_MainPlayer, UnitType.Huge), 1, ref _timer);
    public override bool ReachResultLose() => _isLost;

    public override string GetLoseConditionText()
    {
        var left = Math.Max(0, BattleFramework.timeLimit - (int)Battle.time);
        return BattleFramework.timeLimit > 0 ? Text("DefeatInTime", $"{left / 60}:{left % 60:00}") : Text(BattleResultEventDefaultType.Defeat);
    }
}
