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

/// <summary>The one who casts it. It is of no use while its shield is up and whole.</summary>
public class SkillTargetSelfShieldDown(Skill skill, Unit caller) : SkillTargetSelf(skill, caller)
{
    private const float Whole = 0.9f;

    public override bool ExistAnyTarget() => caster.shield is var shield && (shield == null || !shield.IsWork() || shield.curHp <= shield.hp * Whole);
}

/// <summary>The one who casts it. It is of no use unless craft or missiles of the enemy are about.</summary>
public class SkillTargetSelfAirNear(Skill skill, Unit caller) : SkillTargetSelf(skill, caller)
{
    /// <summary>From here they are soon where light guns hit them.</summary>
    private const float Near = 40;

    /// <summary>Seconds without any, after which no more are expected.</summary>
    private const float Lull = 3;

    private float _seen = float.NegativeInfinity;

    public override bool ExistAnyTarget()
    {
        var (place, enemy) = (caster.position, BattlePlayerId.Opposite(caster.playerId));
        if (UnitManager.ExistUnit(place, enemy, Near, UnitType.LvSmall) || BulletManager.GetNearestMissile(place, enemy, Near, checkAimCount: false) != null)
            _seen = GameTime.time;
        return GameTime.time <= _seen + Lull;
    }
}

/// <summary>The one who casts it, if it is hurt.</summary>
public class SkillTargetSelfHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public bool found;

    public override bool IsTargetFound() => found;
    public override bool AutoFind(string option) => found = ExistAnyTarget();
    public override bool CheckCurTarget() => found;
    public override bool ExistAnyTarget() => unit.curHp < unit.hp;
    public override Unit? GetUnit() => unit;
    public override Unit? GetMultiUnit(int index) => unit;
}

/// <summary>The friend who borrows the skill, if it is hurt and near enough.</summary>
public class SkillTargetFriendHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public bool found;

    public bool isUnhurt => caller != null && caller.curHp >= caller.hp;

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
    public override Unit? GetUnit() => caller;
    public override Unit? GetMultiUnit(int index) => caller;
}

/// <summary>The one who casts it, and the most hurt great ship of its side nearby. One of them has to be hurt.</summary>
public class SkillTargetSelfAndOurLowestHpRecover(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    /// <summary>Share of the hull that is left.</summary>
    private const float Scratched = 0.9f;

    public bool selfFound;

    private KeptUnit _other, _chosen;

    /// <summary>Whom the player points at: he comes before all others, if he is hurt and near enough.</summary>
    public Unit? chosen
    {
        set => _chosen = new KeptUnit(value);
    }

    /// <summary>
    /// Whoever has more than scratches comes before those who have only some, and these before the whole ones, even with more hull left than they have.
    /// Then the greatest ships.
    /// </summary>
    public static Unit? FindTarget(Unit myself, float castDistance)
    {
        foreach (var mostLeft in (ReadOnlySpan<float>)[Scratched, 1, float.PositiveInfinity])
            foreach (var type in (ReadOnlySpan<UnitType>)[UnitType.Huge, UnitType.Large])
                if (UnitManager.SearchUnitCurHpLowestWithCheck(myself.position, myself.playerId, castDistance, type,
                    unit => unit != myself && unit.curHp < unit.hp * mostLeft) is var found && found != null)
                    return found;
        return null;
    }

    public Unit? weakest => FindTarget(unit, castDistance);

    public override bool IsTargetFound() => selfFound;

    public override bool AutoFind(string option)
    {
        var meant = _chosen.Live();
        _other = new KeptUnit(meant != null && meant != unit && meant.isAlive && meant.curHp < meant.hp && IsWithin(meant, castDistance + meant.boundRadius2)
            ? meant : weakest);
        return selfFound = IsAnyHurt(_other.Live());
    }

    public override bool CheckCurTarget() => selfFound;
    public override bool ExistAnyTarget() => IsAnyHurt(weakest);
    public override Unit? GetUnit() => _other.Live();
    public override Unit? GetMultiUnit(int index) => _other.Live();

    private bool IsAnyHurt(Unit? other) => other != null && other.curHp < other.hp || unit.curHp < unit.hp;
}
