using System.Globalization;

/// <summary>Lost when time is up, or soon after the last ship that can mine is gone.</summary>
public class BattleResultConditionMineDefeat : BattleResultCondition
{
    /// <summary>Seconds, where a mission names none.</summary>
    public const int UsualLimit = 180;

    private const float SecondsBetweenChecks = 0.5f;
    private const int SecondsWithoutMiner = 3;

    private int _limit = UsualLimit;

    /// <summary>Seconds that can be read on the screen: until time is up, or without a miner until the defeat.</summary>
    private int _left = UsualLimit;

    private float _checkTimer, _defeatTimer;
    private bool _hasNoMiner, _isLost;

    /// <param name="param">Seconds; a mission that leaves them out says 0.</param>
    public override void New(string param)
    {
        if (int.Parse(FirstOf(param), CultureInfo.InvariantCulture) is > 0 and var seconds)
            _limit = _left = seconds;
    }

    public override void OnStart() => _left = _limit;
    public override bool ReachResultLose() => _isLost;

    public override void OnUpdate()
    {
        if (_isLost)
            return;
        if (_hasNoMiner && (_defeatTimer -= GameTime.deltaTime) <= 0)
        {
            _isLost = true;
            return;
        }

        if (Battle.time > _limit)
        {
            _isLost = true;
            _left = 0;
            BattleMessage.SendTaskMessageChange();
            return;
        }

        TellTime((int)MathF.Ceiling(_hasNoMiner ? _defeatTimer : _limit - Battle.time));
        if (!_hasNoMiner)
            LookForMiners();
    }

    public override string GetTaskMessageText() =>
        _isLost ? Text(_left > 0 ? "MineDefeat_Reach1" : "MineDefeat_Reach2")
        : _hasNoMiner ? Text("MineDefeat_WaitReach", _left)
        : Text("MineDefeat", _left > 60 ? _left : TextUtils.ErrorText($"{_left}"));

    public override string GetLoseConditionText() => GetTaskMessageText();

    private void TellTime(int left)
    {
        if (left == _left)
            return;
        _left = left;
        BattleMessage.SendTaskMessageChange();
    }

    private void LookForMiners()
    {
        _checkTimer -= GameTime.deltaTime;
        if (_checkTimer >= 0)
            return;
        _checkTimer += SecondsBetweenChecks;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit != null && unit.hasMineWeapon)
                return;
        _hasNoMiner = true;
        _defeatTimer = _left = SecondsWithoutMiner;
        BattleMessage.SendTaskMessageChange();
    }
}
