/// <summary>Draws nothing but for the great ships of the player. The caller is whoever opened it: others cannot close it.</summary>
public class UnitAIActionIndicatorSet
{
    private static readonly Color _moveColor = new(0, 1, 0, 0.7f), _attackColor = new(1, 0, 0, 0.7f);

    public readonly Unit unit;

    // None for other ships.
    private readonly UnitAIActionIndicator_AttackRange? _attackRange;
    private readonly UnitAIActionIndicator_Target? _attackTarget, _friendTarget, _enemyFocus;
    private readonly UnitAIActionIndicator_Move? _move;
    private readonly UnitAIActionIndicator_SelfMark? _selfMark;
    private readonly UnitAIActionIndicator[] _all = [];

    public UnitAIActionIndicatorSet(Unit unit)
    {
        this.unit = unit;
        if (unit.unitType != UnitType.Huge || unit.playerId != BattlePlayerId.PlayerId_MainPlayer || unit.aiLogic.Live()?.unitAI == null)
            return;
        _attackRange = new(unit);
        _attackTarget = new(unit);
        _move = new(unit);
        _friendTarget = new(unit);
        _enemyFocus = new(unit);
        _selfMark = new(unit);
        _all = [_attackRange, _attackTarget, _move, _friendTarget, _enemyFocus, _selfMark];
    }

    // The ship itself.
    public void OpenSelfMarkIndicator(object caller, Color color, string text, bool alphaAnim, bool autoHide) =>
        _selfMark?.Open(caller, color, text, alphaAnim, autoHide);

    public void OpenSelfMarkIndicator_HumanCtrl(object caller, bool autoHide) =>
        OpenSelfMarkIndicator(caller, Color.white, VaelLocalization.GetScene("BattlePositionIndicatorText", "SelfMark_HumanControl"), true, autoHide);

    public void CloseSelfMarkIndicator(object caller) => _selfMark?.Close(caller);

    // What it fights.
    public void OpenAttackRangeIndicator(object caller) => _attackRange?.Open(caller);
    public void CloseAttackRangeIndicator(object caller) => _attackRange?.Close(caller);

    public void OpenAttackTargetIndicator(object caller, Unit target)
    {
        if (_attackTarget == null)
            return;
        if (Vector3.Distance(unit.position, target.position) - unit.boundRadius - target.boundRadius > unit.fireDistance)
        {
            _attackTarget.ForceClose();
            return;
        }

        _attackTarget.Open(caller, _attackColor, "", false, false, false, 0);
        _attackTarget.SetTarget(caller, target);
    }

    public void SetAttackTargetIndicator(object caller, Unit? target) => _attackTarget?.SetTarget(caller, target);
    public void CloseAttackTargetIndicator(object caller) => _attackTarget?.Close(caller);

    // Where it goes.
    public void OpenMoveIndicator(object caller, string text, bool closeAttackTarget, bool smallArrow, float arrowPositionOffset)
    {
        _move?.Open(caller, _moveColor, text, smallArrow, arrowPositionOffset);
        if (closeAttackTarget)
            _attackTarget?.ForceClose();
    }

    public void SetMoveIndicator(object caller, Vector3 destPosition) => _move?.SetTarget(caller, destPosition);
    public void SetMoveIndicatorEmpty(object caller) => _move?.SetTarget(caller, ConstBattle.InvalidVector);
    public void OpenMoveSublineIndicator(object caller, Color color) => _move?.OpenSubline(color);
    public void SetMoveSublineIndicator(object caller, Vector3 begin, Vector3 end) => _move?.SetSubline(caller, begin, end);
    public void CloseMoveAllIndicator(object caller) => _move?.CloseAll(caller);

    // Whom it helps, and whom it keeps an eye on.
    public void OpenFriendTargetIndicator(object caller, Color color, string text, bool smallArrow, bool unitTargetCircle,
        bool endTargetCircle, int arrowPositionOffset) =>
        _friendTarget?.Open(caller, color, text, smallArrow, unitTargetCircle, endTargetCircle, arrowPositionOffset);
    public void SetFriendTargetIndicator(object caller, Unit? target) => _friendTarget?.SetTarget(caller, target);
    public void CloseFriendTargetIndicator(object caller) => _friendTarget?.Close(caller);

    public void OpenEnemyFocusIndicator(object caller, Color color, string text, bool smallArrow, bool unitTargetCircle,
        bool endTargetCircle, int arrowPositionOffset) =>
        _enemyFocus?.Open(caller, color, text, smallArrow, unitTargetCircle, endTargetCircle, arrowPositionOffset);
    public void SetEnemyFocusIndicator(object caller, Unit? target) => _enemyFocus?.SetTarget(caller, target);
    public void CloseEnemyFocusIndicator(object caller) => _enemyFocus?.Close(caller);

    /// <summary>All but the ring around the ship.</summary>
    public void ForceCloseAllIndicator()
    {
        foreach (var indicator in _all)
            if (indicator != _selfMark)
                indicator.ForceClose();
    }

    public void Update()
    {
        foreach (var indicator in _all)
            indicator.Update();
    }
}
