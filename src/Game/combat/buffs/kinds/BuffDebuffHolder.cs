/// <summary>What its ship hits gets a debuff, from the same skill.</summary>
public abstract class BuffDebuffHolder : Buff
{
    [Value("debuff")] public string debuffType = "";

    /// <summary>That of the type, unless the skill says something else.</summary>
    [Value] public string debuffName = "";

    [Value("dispelAvoid")] public bool staysOnDispel;

    public override void OnNew()
    {
        attackOnEffect = true;
        if (buffGetMode == BuffGetMode.Unknown)
            buffGetMode = BuffGetMode.SkillPassive;
    }

    public override void OnInit(object? initData)
    {
        LastAsCast();
        dispelAvoid = staysOnDispel;
        if (debuffName == "")
            debuffName = debuffType;
    }
}

/// <summary>Heavy weapons alone, also where the hit did nothing.</summary>
public class BuffTgDamageDebuffHolder : BuffDebuffHolder
{
    [Value] public string debuffNameTextKey = "", debuffIcon = "";

    public override void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (target.unit != null && IsHeavy(info.srcPart))
            CreateAndAdd2(target.unit, srcSkill, debuffType, debuffName, BuffGetMode.Normal, -1, debuffNameTextKey, debuffIcon);
    }
}

/// <summary>And the heavy weapons hit harder.</summary>
public class BuffZhenDangPaoJi : BuffTgDamageDebuffHolder
{
    [Value(grows = true)] public float attackAddPecent = 10;

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        if (IsHeavy(weapon.part))
            AddAttack(info, attackAddPecent);
    }
}

/// <summary>Only the part that has the skill.</summary>
public class BuffTgAttackDebuffHolder : BuffDebuffHolder
{
    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (target.unit != null && info.srcPart != null && info.srcPart == srcSkill?.part)
            CreateAndAdd(target.unit, srcSkill, debuffType, debuffName, BuffGetMode.Normal);
    }
}

/// <summary>The missiles of the skill cost their target card points.</summary>
public class BuffSpYaZhiMissile : Buff
{
    [Value(grows = true)] public float cardPointReduce = 1;

    public override void OnNew() => attackOnEffect = true;
    public override void OnInit(object? initData) => duration = 20;

    public override void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (realDamageFinal > 0 && info.srcSkill is not null && info.srcSkill == srcSkill && target.unit != null && target.unit.isAlive)
            target.unit.CardPointReduce(cardPointReduce, unitOn, srcSkill);
    }
}
