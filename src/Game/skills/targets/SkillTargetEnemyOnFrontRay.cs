/// <summary>A large ship that lies ahead of the bow: the first of its side, not the nearest.</summary>
public class SkillTargetEnemyOnFrontRay(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    public virtual float curCastDistance => castDistance;

    public override bool AutoFind(string option) => (target = FindNow()) != null;

    public override bool CheckCurTarget()
    {
        if (target != null && !IsAhead(target))
            target = null;
        return target != null;
    }

    public override bool ExistAnyTarget() => FindNow() != null;

    private Unit? FindNow()
    {
        foreach (var other in UnitManager.GetLargeUnits(enemy))
            if (IsAhead(other))
                return other;
        return null;
    }

    private bool IsAhead(Unit other) => other != null && other.isAlive && !other.specialStateIgnore
        && IsWithin(other, curCastDistance - other.boundRadius - unit.boundRadius)
        && VaelMath2D.RayIntersectionCircle(unit.position.Flat(), unit.up.Flat(), other.position.Flat(), other.boundRadius);
}

/// <summary>The nearest large ship. Only the unit is told, not its place.</summary>
public class SkillTargetEnemyNearest(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    public override bool AutoFind(string option) =>
        (target = UnitManager.SearchNearestUnit(unit.position, enemy, castDistance, UnitType.LvLarge)) != null;

    public override bool CheckCurTarget() => target != null;
    public override bool ExistAnyTarget() => UnitManager.ExistUnit(unit.position, enemy, castDistance, UnitType.LvLarge);
    public override Vector3 GetPoint() => default;
}

/// <summary>All ships of the other side that are built of parts.</summary>
public class SkillTargetEnemyHugeAll(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    private readonly List<KeptUnit> _targets = [];

    public override bool IsTargetFound() => _targets.Count > 0;

    public override bool AutoFind(string option)
    {
        _targets.Clear();
        foreach (var other in UnitManager.GetLargeUnits(enemy))
            if (IsMeant(other))
                _targets.Add(new KeptUnit(other));
        return IsTargetFound();
    }

    public override bool CheckCurTarget() => IsTargetFound();

    public override bool ExistAnyTarget()
    {
        foreach (var other in UnitManager.GetLargeUnits(enemy))
            if (IsMeant(other))
                return true;
        return false;
    }

    public override Unit? GetUnit() => GetMultiUnit(0);
    public override int GetMultiUnitCount() => _targets.Count;
    public override Unit? GetMultiUnit(int index) => index >= 0 && index < _targets.Count ? _targets[index].Live() : null;

    private static bool IsMeant(Unit other) => other != null && other.isAlive && !other.specialStateIgnore && other is AssembleUnit;
}

/// <summary>The middle of the enemy's large ships nearby. Those that sleep cannot be hit yet.</summary>
public class SkillTargetEnemyUnitsCenter(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    private const float Reach = 120;

    public Vector3 center;

    private bool _isAny;

    public override bool IsTargetFound() => _isAny;
    public override bool AutoFind(string option) => _isAny = Find(out center);
    public override bool CheckCurTarget() => _isAny;
    public override bool ExistAnyTarget() => Find(out _);
    public override Vector3 GetPoint() => center;

    private bool Find(out Vector3 middle)
    {
        var (least, most, isAny) = (new Vector2(float.MaxValue), new Vector2(float.MinValue), false);
        foreach (var other in UnitManager.GetLargeUnits(enemy))
        {
            var place = other.transform.position;
            if (other.isAsleep || Vector3.Distance(place, unit.transform.position) > Reach)
                continue;
            least = Vector2.Min(least, place.Flat());
            most = Vector2.Max(most, place.Flat());
            isAny = true;
        }

        middle = isAny ? new Vector3((least + most) / 2, 0) : default;
        return isAny;
    }
}
