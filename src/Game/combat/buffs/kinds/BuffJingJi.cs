/// <summary>Thorns: whoever hits the ship gets a part of it back.</summary>
public class BuffJingJi : Buff
{
    [Value(grows = true)] public float percent;

    public override void OnNew() => attackByEffect = true;

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        StrikeBack(attacker, info, (int)(realDamageModify * percent / 100));

    public override void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        StrikeBack(attacker, info, (int)(realDamageModify * percent / 100));

    private void StrikeBack(Unit? attacker, AttackInfo hit, int strength)
    {
        // Two thorny ships answer each other only while the answers get weaker.
        if (strength < 1 || attacker == null || !attacker.isAlive || srcSkill is null || hit.srcBuff is BuffJingJi && strength >= hit.attack)
            return;
        var answer = (srcSkill.attackInfo ?? srcSkill.LoadAttackInfo()).Copy();
        answer.attack = strength;
        answer.srcBuff = this;
        var pick = new TargetPick();
        if (pick.From(attacker, unitOn.position.Flat()))
            answer.AttackOn(pick, unitOn.position, unitOn);
    }
}

/// <summary>What a heavy weapon hits is hit again a moment later.</summary>
public class BuffQiuTuSecondDamage : Buff
{
    private const float SecondsBetween = 0.1f;

    public override void OnNew() => attackOnEffect = true;
    public override void OnInit(object? initData) => LastAsCast();

    public override void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (realDamageFinal < 1 || srcSkill is null || !IsHeavy(info.srcPart))
            return;
        // A copy of its own: the skill's numbers are worked out anew with each buff, and that would let second hits cause third ones.
        var second = (srcSkill.attackInfo ?? srcSkill.LoadAttackInfo()).Copy();
        second.triggerAttackOnEffect = false;
        // The shot takes its own pick along to the next target.
        var (pick, attacker) = (new TargetPick(), new KeptUnit(unitOn));
        pick.CopyFrom(target);
        BattleTimer.DelayCall(SecondsBetween, () =>
        {
            if (attacker.Live() is { isFree: false } ship)
                second.AttackOn(pick, attackFromPos, ship);
        });
    }
}
