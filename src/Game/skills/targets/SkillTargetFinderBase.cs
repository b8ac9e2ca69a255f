/// <summary>What finders know of their skill. It is as it was when they were made.</summary>
public abstract class SkillTargetFinderBase(Skill skill, Unit caller) : SkillTargetFinder
{
    /// <summary>For whom: not the one who casts it, when a friend's skill is borrowed.</summary>
    public readonly Unit caller = caller;

    public readonly Skill skill = skill;
    public readonly string targetInputType = skill.targetInputType;
    public readonly float castDistance = skill.castDistance, castRadius = skill.castRadius;

    /// <summary>Who casts it.</summary>
    public readonly Unit unit = skill.unit;

    protected int enemy => BattlePlayerId.Opposite(unit.playerId);

    public override bool InputFind(float p1, float p2, float p3, float p4) => AutoFind("");

    /// <summary>Squares are compared, so a reach below 0 still holds those who are very near.</summary>
    protected bool IsWithin(Unit other, float reach) => VaelDir2D.DistanceSqr(other.position.Flat(), unit.position.Flat()) < reach * reach;
}

/// <summary>Finds one unit and remembers it until the next search.</summary>
public abstract class SkillTargetOne(Skill skill, Unit caller) : SkillTargetFinderBase(skill, caller)
{
    public Unit? target
    {
        get => _target.Live();
        protected set => _target = new KeptUnit(value);
    }

    private KeptUnit _target;

    public override bool IsTargetFound() => target != null;
    public override Unit? GetUnit() => target;
    public override Unit? GetMultiUnit(int index) => target;
    public override Vector3 GetPoint() => target != null ? target.position : default;
}
