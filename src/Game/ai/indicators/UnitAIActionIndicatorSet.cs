/// <summary>Draws nothing but for the great ships of the player. The caller is whoever opened it: others cannot close it.</summary>
public class UnitAIActionIndicatorSet(Unit unit)
{
    public readonly Unit unit = unit;

    public void OpenMoveIndicator(object caller, string text, bool closeAttackTarget, bool smallArrow, float arrowPositionOffset) { }
    public void SetMoveIndicator(object caller, Vector3 destPosition) { }
    public void CloseMoveAllIndicator(object caller) { }
    public void OpenAttackRangeIndicator(object caller) { }
    public void OpenAttackTargetIndicator(object caller, Unit target) { }
    public void ForceCloseAllIndicator() { }

    // … and so on for friends, enemies in focus and the ship itself.
}
