/// <summary>Goes for the large ship in reach that is quickest to sink.</summary>
public class UnitAICmd_Super_FreeAttack_ZhiNeng : UnitAICmd_Large_FreeAttack
{
    /// <summary>Points by which a target must be weaker, wherever it is.</summary>
    private const float MuchWeaker = 100;

    protected override Unit? DetectAttackTarget(Unit? curTarget)
    {
        if (area is { detectType: not FreeAttackCmdData.FreeAttackAreaType_Self })
            return base.DetectAttackTarget(curTarget);
        if (UnitAIUtils.HoldsDead(ref curTarget, ref detectHelper) || detectHelper.detectTimer > 0)
            return curTarget;
        if (curTarget == null)
        {
            // Nobody in reach: somebody has to go there, or two calm fleets would wait for each other for ever.
            var found = Nearest(ai.fireDistance).Live() ?? Nearest(0);
            detectHelper.Found(found);
            return found;
        }

        var weakest = Weakest(UnitType.Huge).Live() ?? Weakest(UnitType.Large | UnitType.Building);
        detectHelper.Found(curTarget);
        var isBetter = weakest != null && weakest != curTarget
            && (Math.Abs(HullOf(weakest) - HullOf(curTarget)) >= MuchWeaker || UnitAIUtils.IsClearlyNearer(unit, weakest, curTarget));
        return isBetter ? weakest : curTarget;
    }

    /// <summary>What has to be shot away, with what its defence holds off.</summary>
    private static float HullOf(Unit unit) => unit.hp * (1 + unit.defence / (float)AttackCalc.DefenceDamageFactor);

    private Unit? Nearest(float radius) => UnitManager.SearchNearestUnit(unit.position, ai.oppoPlayerId, radius, UnitType.LvLarge);
    private Unit? Weakest(UnitType type) => UnitManager.SearchUnitMinValue(unit.position, ai.oppoPlayerId, ai.fireDistance, type, HullOf);
}
