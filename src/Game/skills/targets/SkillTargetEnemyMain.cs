/// <summary>The one that somebody fights already. A search without success leaves what the last one found.</summary>
public abstract class SkillTargetFought(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    /// <summary>Whose fight it is, while that one counts.</summary>
    protected virtual Unit? fighter => unit;

    /// <summary>From the ship that casts.</summary>
    protected virtual float reach => castDistance;

    /// <summary>Degrees around its bow; 0 for everywhere.</summary>
    protected virtual float fireAngle => 0;

    private Unit? _fought => fighter.Live()?.mainTarget;

    public override bool AutoFind(string option)
    {
        if (!ExistAnyTarget())
            return false;
        target = _fought;
        return true;
    }

    public override bool CheckCurTarget() => target is var enemy && enemy != null && IsNear(enemy) && IsAhead(enemy);
    public override bool ExistAnyTarget() => _fought is var enemy && enemy != null && IsNear(enemy) && IsAhead(enemy);

    public override string WhyNobody()
    {
        var enemy = _fought;
        return enemy == null ? base.WhyNobody() : skill.Message(IsNear(enemy) ? "SkillTargetAside" : "SkillTargetFar");
    }

    /// <summary>All of it has to be within reach: guns content themselves with its near side.</summary>
    private bool IsNear(Unit enemy) => IsWithin(enemy, reach - enemy.boundRadius2);

    private bool IsAhead(Unit enemy) => fireAngle <= 0 || TargetHelper.IsInFireAngle(enemy, unit.position, unit.up, fireAngle);
}

/// <summary>As far as the ship shoots, or the skill reaches.</summary>
public abstract class SkillTargetEnemyMainTargetBase(Skill skill, Unit caller) : SkillTargetFought(skill, caller)
{
    public virtual float curCastDistance => Math.Max(caller.fireDistanceMax, skill.castDistance);

    protected override float reach => curCastDistance;
}

public class SkillTargetEnemyMain(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller);

public class SkillTargetEnemyMainInFireRange(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller)
{
    protected override float fireAngle { get; } = skill.unit.fireAngle;
}

/// <summary>Straight ahead.</summary>
public class SkillTargetEnemyMainInRay(Skill skill, Unit caller) : SkillTargetEnemyMainTargetBase(skill, caller)
{
    protected override float fireAngle => 3;
}

/// <summary>The one who casts it, once it fights somebody near enough. What it gains helps it against the next one, too.</summary>
public class SkillTargetSelfInFight(Skill skill, Unit caller) : SkillTargetEnemyMain(skill, caller)
{
    public override bool CheckCurTarget() => true;
    public override Unit? GetUnit() => unit;
    public override Unit? GetMultiUnit(int index) => unit;
    public override Vector3 GetPoint() => default;
}

/// <summary>However far it is.</summary>
public class SkillTargetEnemyMainNoDisLimit(Skill skill, Unit caller) : SkillTargetOne(skill, caller)
{
    public override bool AutoFind(string option) => (target = unit.mainTarget) != null;
    public override bool CheckCurTarget() => target != null;
    public override bool ExistAnyTarget() => unit.mainTarget != null;
}

/// <summary>Whom the friend fights who borrows the skill.</summary>
public class SkillTargetFriendEnemyMain(Skill skill, Unit caller) : SkillTargetFought(skill, caller)
{
    protected override Unit? fighter => caller != null && caller.isAlive ? caller : null;
}

public class SkillTargetFriendEnemyMainInHisFireDistance(Skill skill, Unit caller) : SkillTargetFriendEnemyMain(skill, caller)
{
    protected override Unit? fighter => unit != null && unit.isAlive ? base.fighter : null;
    protected override float reach => unit.fireDistanceMax;

    public override bool CheckCurTarget() => fighter != null && base.CheckCurTarget();
}

public class SkillTargetFriendEnemyMainInHisFireRange(Skill skill, Unit caller) : SkillTargetFriendEnemyMainInHisFireDistance(skill, caller)
{
    protected override float fireAngle { get; } = caller.fireAngle;
}
