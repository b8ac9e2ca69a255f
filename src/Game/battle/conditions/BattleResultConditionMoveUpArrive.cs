using System.Globalization;

/// <summary>Won once all capital ships of the player have crossed a line and no large enemy is left.</summary>
public class BattleResultConditionMoveUpArrive : BattleResultCondition
{
    private const int Step = 50;

    private float _line, _timer;
    private int _left;
    private bool _isWon, _hurries;

    public override void New(string param)
    {
        _line = float.Parse(FirstOf(param), CultureInfo.InvariantCulture);
        _left = Rounded(_line);
    }

    public override void OnUpdate()
    {
        if (_isWon)
            return;
        float? last = null;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit != null && unit.unitType == UnitType.Huge)
                last = Math.Min(last ?? _line, unit.position.Y);
        if (last is not { } y)
            return;
        Tell(Rounded(_line - y));
        var isFree = !HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.LvLarge);
        Hurry(isFree);
        _isWon = Lasts(y >= _line && isFree, 0.5f, ref _timer);
    }

    /// <summary>Heavy ships take their time to turn, and there is nothing to do meanwhile.</summary>
    private void Hurry(bool yes)
    {
        if (yes == _hurries)
            return;
        _hurries = yes;
        if (yes)
            ZT2BattlePlaySpeedButton.SetTempSpeedUp(ZT2BattlePlaySpeedButton.Fastest);
        else
            ZT2BattlePlaySpeedButton.LoadState();
    }

    public override bool isWatched => true;
    public override bool ReachResultWin() => _isWon;
    public override string GetWinConditionText() => Text("MoveUpArrive", _left);

    /// <summary>Nobody has to send the ships on, and the player should know.</summary>
    public override string GetTaskMessageText() =>
        !HasShips(BattlePlayerId.PlayerId_DefaultEnemy, UnitType.LvLarge) ? Text("MoveUpFree", _left)
            : _left > 0 ? GetWinConditionText() : Text("MoveUpHeld", 0);

    private void Tell(int left)
    {
        // A ship that turns to fight goes back a little: that is no news.
        if (left >= _left)
            return;
        _left = left;
        BattleMessage.SendTaskMessageChange();
    }

    private static int Rounded(float distance) => (int)MathF.Ceiling(distance / Step) * Step;
}
