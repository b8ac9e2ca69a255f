/// <summary>The one that somebody fights already. A search without success leaves what the last one found.</summary>
public abstract class SkillTargetFought(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    /// <summary>Whose fight it is, while that one counts.</summary>
    protected virtual Unit? fighter => unit;

    public override bool AutoFind(string option)
    {
        var found = FindNow();
        if (found != null)
            target = found;
        return found != null;
    }

    public override bool CheckCurTarget() => target != null && IsInReach(target);
    public override bool ExistAnyTarget() => FindNow() != null;

    /// <summary>There is somebody to fight, but he is too far away: guns reach further.</summary>
    public bool isFar => (fighter != null && fighter.mainTarget != null || unit != null && unit.mainTarget != null) && !ExistAnyTarget();

    protected abstract bool IsInReach(Unit target);

    /// <summary>The near side counts, as for guns: captains keep their distance from the sides of large ships.</summary>
    /// <param name="fireAngle">Degrees around the bow; 0 for everywhere.</param>
    protected bool Reaches(Unit target, float distance, float fireAngle = 0) => IsWithin(target, distance + target.boundRadius2)
        && (fireAngle <= 0 || TargetHelper.IsInFireAngle(target, unit.position, unit.up, fireAngle));

    private Unit? FindNow() => Reached(chosen).Live() ?? (fighter == null ? null : FoughtBy(fighter).Live() ?? FoughtBy(unit));

    private Unit? FoughtBy(Unit ship) => ship == null ? null : Reached(ship.mainTarget);

    private Unit? Reached(Unit? target) => target != null && IsInReach(target) ? target : null;
}

/// <summary>As far as the ship shoots, or the skill reaches.</summary>
public abstract class SkillTargetEnemyMainTargetBase(Skill skill, Unit caller) : SkillTargetFought(skill, caller)
{
    public virtual float curCastDistance => Math.Max(caller.fireDistanceMax, skill.castDistance);

    protected virtual float fireAngle => 0;

    /// <summary>There is somebody near enough, but the ship has to turn first.</summary>
    public bool isAside => fighter != null && fighter.mainTarget is var fought && fought != null && MustTurnTo(fought) && !ExistAnyTarget();

    /// <summary>This one is near enough, but the ship has to turn to him first.</summary>
    public bool MustTurnTo(Unit enemy) => fireAngle > 0 && Reaches(enemy, curCastDistance) && !IsInReach(enemy);

    public bool CanHit(Unit enemy) => IsInReach(enemy);

    protected override bool IsInReach(Unit target) => Reaches(target, curCastDistance, fireAngle);
}

public class SkillTargetEnemyMain(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller);

/// <summary>One who has gained something that can be taken off.</summary>
public class SkillTargetEnemyMainGaining(Skill skill, Unit caller) : SkillTargetEnemyMain(skill, caller)
{
    protected override bool IsInReach(Unit target) => base.IsInReach(target) && target.GetCanDispelBuffCount(BuffGainType.Buff, BuffGetMode.Normal) > 0;
}

public class SkillTargetEnemyMainInFireRange(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller)
{
    private readonly float _angle = skill.unit.fireAngle;

    protected override float fireAngle => _angle;
}

/// <summary>Straight ahead.</summary>
public class SkillTargetEnemyMainInRay(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller)
{
    /// <summary>Of the circle around a ship: beyond that a ray could pass its hull.</summary>
    private const float Hull = 0.5f;

    protected override float fireAngle => 3;

    protected override bool IsInReach(Unit target) => base.IsInReach(target)
        && TargetHelper.IsInFireAngle(target.position, target.boundRadius2 * Hull, unit.position, unit.up, fireAngle);
}

/// <summary>However far it is.</summary>
public class SkillTargetEnemyMainNoDisLimit(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    public override bool AutoFind(string option) => (target = chosen.Live() ?? unit.mainTarget) != null;
    public override bool CheckCurTarget() => target != null;
    public override bool ExistAnyTarget() => unit.mainTarget != null;
}

/// <summary>Whom the friend fights who borrows the skill. If that one is too far away, whoever lends it helps with its own fight.</summary>
public class SkillTargetFriendEnemyMain(Skill skill, Unit caller) : SkillTargetFought(skill, caller)
{
    protected override Unit? fighter => caller != null && caller.isAlive ? caller : null;

    protected override bool IsInReach(Unit target) => Reaches(target, castDistance);
}

public class SkillTargetFriendEnemyMainInHisFireDistance(Skill skill, Unit caller) : SkillTargetFriendEnemyMain(skill, caller)
{
    public override bool CheckCurTarget() => fighter != null && base.CheckCurTarget();

    protected override bool IsInReach(Unit target) => unit != null && unit.isAlive && Reaches(target, unit.fireDistanceMax);
}

public class SkillTargetFriendEnemyMainInHisFireRange(Skill skill, Unit caller) : SkillTargetFriendEnemyMain(skill, caller)
{
    private readonly float _angle = caller.fireAngle;

    public override bool CheckCurTarget() => fighter != null && base.CheckCurTarget();

    protected override bool IsInReach(Unit target) => unit != null && Reaches(target, unit.fireDistanceMax, _angle);
}
