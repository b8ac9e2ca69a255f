using System.Globalization;

/// <summary>Won once all capital ships of the player have crossed a line and no large enemy is left.</summary>
public class BattleResultConditionMoveUpArrive : BattleResultCondition
{
    private float _line, _timer;
    private bool _isWon, _hurries;

    public override void New(string param) => _line = float.Parse(FirstOf(param), CultureInfo.InvariantCulture);

    public override void OnUpdate()
    {
        if (_isWon)
            return;
        var isFree = !HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.LvLarge);
        Hurry(isFree);
        _isWon = Lasts(isFree && HaveArrived(), 0.5f, ref _timer);
    }

    public override bool ReachResultWin() => _isWon;
    public override string GetTaskMessageText() => Text(BattleResultEventDefaultType.MoveUpArrive);
    public override string GetWinConditionText() => GetTaskMessageText();

    /// <summary>A fleet that has lost them all has not.</summary>
    private bool HaveArrived()
    {
        var hasAny = false;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit != null && unit.unitType == UnitType.Huge)
            {
                if (unit.position.Y < _line)
                    return false;
                hasAny = true;
            }

        return hasAny;
    }

    /// <summary>Heavy ships take their time to turn, and there is nothing to do meanwhile.</summary>
    private void Hurry(bool yes)
    {
        if (yes == _hurries)
            return;
        _hurries = yes;
        if (yes)
            ZT2BattlePlaySpeedButton.SetTempSpeedUp(2);
        else
            ZT2BattlePlaySpeedButton.LoadState();
    }
}
