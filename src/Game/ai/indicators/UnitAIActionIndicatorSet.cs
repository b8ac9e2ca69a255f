/// <summary>
/// Draws nothing but for the large ships of the player. A mark belongs to the caller who opened it last: while it is shown,
/// nobody else can aim it, and others close it only without giving their name.
/// </summary>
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
    public void CloseSelfMarkIndicator() => _selfMark?.Close();
    public void ForceCloseSelfMarkIndicator() => _selfMark?.ForceClose();

    // What it fights.
    public void OpenAttackRangeIndicator(object caller) => _attackRange?.Open(caller);
    public void CloseAttackRangeIndicator(object caller) => _attackRange?.Close(caller);
    public void CloseAttackRangeIndicator() => _attackRange?.Close();
    public void ForceCloseAttackRangeIndicator() => _attackRange?.ForceClose();

    public void OpenAttackTargetIndicator(object caller, Unit target)
    {
        if (UnitAIUtils.CalcDistance(unit, target) > unit.fireDistance)
        {
            ForceCloseAttackTargetIndicator();
            return;
        }

        _attackTarget?.Open(caller, _attackColor, "", false, false, false, 0);
        SetAttackTargetIndicator(caller, target);
    }

    public void SetAttackTargetIndicator(object caller, Unit? target) => _attackTarget?.SetTarget(caller, target);
    public void CloseAttackTargetIndicator(object caller) => _attackTarget?.Close(caller);
    public void CloseAttackTargetIndicator() => _attackTarget?.Close();
    public void ForceCloseAttackTargetIndicator() => _attackTarget?.ForceClose();

    // Where it goes.
    public void OpenMoveIndicator(object caller, string text, bool closeAttackTarget, bool smallArrow, float arrowPositionOffset)
    {
        _move?.Open(caller, _moveColor, text, smallArrow, arrowPositionOffset);
        if (closeAttackTarget)
            ForceCloseAttackTargetIndicator();
    }

    public void SetMoveIndicator(object caller, Vector3 destPosition) => _move?.SetTarget(caller, destPosition);
    public void SetMoveIndicatorEmpty(object caller) => SetMoveIndicator(caller, ConstBattle.InvalidVector);
    public void OpenMoveSublineIndicator(object caller, Color color) => _move?.OpenSubline(color);
    public void SetMoveSublineIndicator(object caller, Vector3 begin, Vector3 end) => _move?.SetSubline(caller, begin, end);
    public void SetMoveSublineIndicatorEmpty(object caller) => SetMoveSublineIndicator(caller, ConstBattle.InvalidVector, ConstBattle.InvalidVector);
    public void CloseMoveAllIndicator(object caller) => _move?.CloseAll(caller);
    public void CloseMoveAllIndicator() => _move?.CloseAll();
    public void ForceCloseMoveAllIndicator() => _move?.ForceCloseAll();

    // Whom it helps, and whom it keeps an eye on.
    public void OpenFriendTargetIndicator(object caller, Color color, string text, bool smallArrow, bool unitTargetCircle,
        bool endTargetCircle, int arrowPositionOffset) =>
        _friendTarget?.Open(caller, color, text, smallArrow, unitTargetCircle, endTargetCircle, arrowPositionOffset);
    public void SetFriendTargetIndicator(object caller, Unit? target) => _friendTarget?.SetTarget(caller, target);
    public void SetFriendTargetIndicatorEmpty(object caller) => SetFriendTargetIndicator(caller, null);
    public void CloseFriendTargetIndicator(object caller) => _friendTarget?.Close(caller);
    public void CloseFriendTargetIndicator() => _friendTarget?.Close();
    public void ForceCloseFriendTargetIndicator() => _friendTarget?.ForceClose();

    public void OpenEnemyFocusIndicator(object caller, Color color, string text, bool smallArrow, bool unitTargetCircle,
        bool endTargetCircle, int arrowPositionOffset) =>
        _enemyFocus?.Open(caller, color, text, smallArrow, unitTargetCircle, endTargetCircle, arrowPositionOffset);
    public void SetEnemyFocusIndicator(object caller, Unit? target) => _enemyFocus?.SetTarget(caller, target);
    public void SetEnemyFocusIndicatorEmpty(object caller) => SetEnemyFocusIndicator(caller, null);
    public void CloseEnemyFocusIndicator(object caller) => _enemyFocus?.Close(caller);
    public void CloseEnemyFocusIndicator() => _enemyFocus?.Close();
    public void ForceCloseEnemyFocusIndicator() => _enemyFocus?.ForceClose();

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
