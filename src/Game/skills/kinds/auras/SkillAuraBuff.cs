/// <summary>Whom an aura reaches. Those with a radius only nearby.</summary>
public enum AuraAreaType
{
    All,
    Radius,
    AllLvLarge,
    AllLvSmall,
    RadiusLvLarge,
    RadiusLvSmall,
}

/// <summary>Keeps a buff on the friends around its ship. Whoever leaves loses it by and by.</summary>
public class SkillAuraBuff : Skill
{
    private const float Cycle = 0.5f, Lasts = 2 * Cycle;

    /// <summary>That of the type, unless the skill says something else.</summary>
    [Value] public string buffName = "";

    [Value("buff")] public string buffType = "";
    [Value] public float auraRadius;
    [Value] public AuraAreaType auraAreaType;
    [Value] public bool includeSelf;

    private float _wait;

    public override void OnNew()
    {
        mode = SkillCastMode.Passive;
        forbidAvoid = true;
        if (buffName == "")
            buffName = buffType;
    }

    public override bool OnCasting()
    {
        _wait -= GameTime.deltaTime;
        if (_wait > 0)
            return true;
        _wait = Cycle;
        var reach = auraRadius + unit.boundRadius;
        var isNear = auraAreaType is AuraAreaType.Radius or AuraAreaType.RadiusLvLarge or AuraAreaType.RadiusLvSmall;
        foreach (var friend in Friends())
            if (friend != null && friend.isAlive && (includeSelf || friend != unit)
                && (!isNear || VaelDir2D.DistanceSqr(friend.position.Flat(), unit.position.Flat()) < reach * reach))
                Give(friend);
        return true;
    }

    private void Give(Unit friend)
    {
        // Some buffs last as long as the cast of their skill, and this cast has no end.
        if (Buff.CreateAndAdd2(friend, this, buffType, buffName, BuffGetMode.Aura, Lasts) is { duration: 0 } endless)
        {
            endless.duration = Lasts;
            endless.leftTime = Lasts;
        }
    }

    private LinkedList<Unit> Friends() => auraAreaType switch
    {
        AuraAreaType.AllLvLarge or AuraAreaType.RadiusLvLarge => UnitManager.GetLargeUnits(unit.playerId),
        AuraAreaType.AllLvSmall or AuraAreaType.RadiusLvSmall => UnitManager.GetSmallUnits(unit.playerId),
        _ => UnitManager.GetUnits(unit.playerId),
    };
}

/// <summary>For buffs that strike by themselves: with what this skill is worth.</summary>
public class SkillAuraBuffAttackInfo : SkillAuraBuff
{
    [Value("bullet"), RefersTo(typeof(InfoBullet))] public string bulletName = "";

    public override void OnNew()
    {
        base.OnNew();
        LoadAttackInfo();
    }
}
