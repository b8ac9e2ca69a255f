/// <summary>For skills that need nobody.</summary>
public class SkillTargetNone(Skill skill, Unit caller) : SkillTargetFinder
{
    protected readonly Unit caster = skill.unit == null ? caller : skill.unit;

    public override bool IsTargetFound() => true;
    public override bool InputFind(float p1, float p2, float p3, float p4) => true;
    public override bool AutoFind(string option) => true;
    public override bool CheckCurTarget() => true;
    public override bool ExistAnyTarget() => true;
}

/// <summary>The one who casts it.</summary>
public class SkillTargetSelf(Skill skill, Unit caller) : SkillTargetNone(skill, caller)
{
    public override Unit? GetUnit() => caster;
    public override Unit? GetMultiUnit(int index) => caster;
}

/// <summary>The one who casts it, if it is hurt.</summary>
public class SkillTargetSelfHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public bool found;

    public override bool IsTargetFound() => found;
    public override bool AutoFind(string option) => found = ExistAnyTarget();
    public override bool CheckCurTarget() => found;
    public override bool ExistAnyTarget() => unit.curHp < unit.hp;
    public override string WhyNobody() => Say("SkillTargetUnhurt");
    public override Unit? GetUnit() => unit;
    public override Unit? GetMultiUnit(int index) => unit;
}

/// <summary>The friend who borrows the skill, if it is hurt and near enough.</summary>
public class SkillTargetFriendHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public bool found;

    private bool _isNear
    {
        get
        {
            var reach = castDistance + caller.boundRadius2 + unit.boundRadius2;
            return VaelDir2D.DistanceSqr(caller.position.Flat(), unit.position.Flat()) <= reach * reach;
        }
    }

    public override bool IsTargetFound() => found;
    public override bool AutoFind(string option) => found = ExistAnyTarget();
    public override bool CheckCurTarget() => found = found && caller != null && _isNear;
    public override bool ExistAnyTarget() => caller != null && caller.curHp < caller.hp && _isNear;
    public override string WhyNobody() => caller != null && caller.curHp >= caller.hp ? Say("SkillTargetUnhurt") : base.WhyNobody();
    public override Unit? GetUnit() => caller;
    public override Unit? GetMultiUnit(int index) => caller;
}

/// <summary>The one who casts it, and the large ship of its side nearby with the least hull. One of them has to be hurt.</summary>
public class SkillTargetSelfAndOurLowestHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public bool selfFound;

    private KeptUnit _other;

    /// <summary>The greatest ships first, even when they are whole and others are not.</summary>
    public static Unit? FindTarget(Unit myself, float castDistance)
    {
        return Find(UnitType.Huge).Live() ?? Find(UnitType.Large);

        Unit? Find(UnitType type) =>
            UnitManager.SearchUnitCurHpLowestWithCheck(myself.position, myself.playerId, castDistance, type, unit => unit != myself);
    }

    public override bool IsTargetFound() => selfFound;

    public override bool AutoFind(string option)
    {
        var other = FindTarget(unit, castDistance);
        _other = new KeptUnit(other);
        return selfFound = IsHurt(unit) || IsHurt(other);
    }

    public override bool CheckCurTarget() => selfFound;
    public override bool ExistAnyTarget() => IsHurt(unit) || IsHurt(FindTarget(unit, castDistance));
    public override string WhyNobody() => Say("SkillTargetUnhurt");
    public override Unit? GetUnit() => _other.Live();
    public override Unit? GetMultiUnit(int index) => _other.Live();

    private static bool IsHurt(Unit? ship) => ship != null && ship.curHp < ship.hp;
}
