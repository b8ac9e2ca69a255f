/// <summary>How AIs choose and keep their targets.</summary>
public static class UnitAIUtils
{
    /// <summary>A new target must be nearer by this much, or ships would waver between two.</summary>
    public const float SwitchMargin = 6;

    private const float KeepDeadTime = 0.3f, PauseAfterDeath = 0.3f, FoundPause = 1, NothingPause = 0.1f;

    /// <summary>Paces the searches of one command, which calls <see cref="Update"/> once a frame.</summary>
    public struct DetectHelper()
    {
        internal float detectTimer;

        /// <summary>A dead target is still held for a moment; null while none is.</summary>
        internal float? deadKeepTimer;

        public void Reset() => (detectTimer, deadKeepTimer) = (0, null);

        /// <summary>With a target it looks again after a while, without one soon.</summary>
        public void Found(Unit? target) => detectTimer = target == null ? NothingPause : FoundPause;

        public void Update(float seconds)
        {
            detectTimer = Math.Max(0, detectTimer - seconds);
            if (deadKeepTimer > 0)
                deadKeepTimer -= seconds;
        }
    }

    /// <summary>To the hull of the target; negative above it.</summary>
    public static float CalcDistance(Unit unit, Unit target) => (unit.position - target.position).Length() - target.boundRadius2;

    /// <summary>The nearest large enemy around a place; the present one unless another is clearly nearer.</summary>
    /// <param name="radius">0 for anywhere.</param>
    public static Unit? DetectFreeAttackTarget(Unit unit, Unit? curTarget, Vector3 place, float radius, ref DetectHelper helper) =>
        DetectTarget(unit, curTarget, (unit, place, radius),
            static s => UnitManager.SearchNearestUnit(s.place, BattlePlayerId.Opposite(s.unit.playerId), s.radius, UnitType.LvLarge), 0, SwitchMargin, ref helper);

    /// <param name="keepCurrentTargetDistanceLimit">Farther away the present target is given up; 0 for never.</param>
    /// <param name="keepCurrentTargetDistanceDiffToNew">By so much must another one be nearer.</param>
    public static Unit? DetectTarget(Unit unit, Unit? curTarget, Func<Unit?> findFunc,
        float keepCurrentTargetDistanceLimit, float keepCurrentTargetDistanceDiffToNew, ref DetectHelper helper) =>
        DetectTarget(unit, curTarget, findFunc, static find => find(), keepCurrentTargetDistanceLimit, keepCurrentTargetDistanceDiffToNew, ref helper);

    /// <inheritdoc cref="DetectTarget(Unit, Unit, Func{Unit}, float, float, ref DetectHelper)"/>
    /// <param name="findFunc">Static, and what it needs is the question: it may run in each frame.</param>
    public static Unit? DetectTarget<T>(Unit unit, Unit? curTarget, T question, Func<T, Unit?> findFunc,
        float keepCurrentTargetDistanceLimit, float keepCurrentTargetDistanceDiffToNew, ref DetectHelper helper)
    {
        if (HoldsDead(ref curTarget, ref helper) || helper.detectTimer > 0)
            return curTarget;
        var found = findFunc(question);
        helper.Found(curTarget == null ? found : curTarget);
        if (curTarget == null)
            return found;
        var mayKeep = keepCurrentTargetDistanceLimit <= 0 || (curTarget.position - unit.position).Length() < keepCurrentTargetDistanceLimit;
        if (found == null || found == curTarget)
            return mayKeep ? curTarget : null;
        return !mayKeep || IsClearlyNearer(unit, found, curTarget, keepCurrentTargetDistanceDiffToNew) ? found : curTarget;
    }

    public static bool IsClearlyNearer(Unit unit, Unit found, Unit curTarget, float margin = SwitchMargin) =>
        (curTarget.position - unit.position).Length() - (found.position - unit.position).Length() > margin;

    /// <summary>True while nothing is to be searched: a target that has just died counts for a moment longer, then the ship looks up.</summary>
    internal static bool HoldsDead(ref Unit? curTarget, ref DetectHelper helper)
    {
        if (curTarget == null || curTarget.isAlive)
            return false;
        helper.deadKeepTimer ??= KeepDeadTime;
        if (helper.deadKeepTimer > 0)
            return true;
        curTarget = null;
        helper.detectTimer = PauseAfterDeath;
        helper.deadKeepTimer = null;
        return true;
    }
}
