using System.Globalization;

/// <summary>Won once all capital ships of the player have crossed a line and no large enemy is left.</summary>
public class BattleResultConditionMoveUpArrive : BattleResultCondition
{
    private float _line, _timer;
    private bool _isWon;

    public override void New(string param) => _line = float.Parse(FirstOf(param), CultureInfo.InvariantCulture);

    public override void OnUpdate()
    {
        if (_isWon)
            return;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit != null && unit.unitType == UnitType.Huge && unit.position.Y < _line)
                return;
        _isWon = Lasts(!HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.LvLarge), 0.5f, ref _timer);
    }

    public override bool ReachResultWin() => _isWon;
    public override string GetTaskMessageText() => Text("MoveUpArrive");
}
