/*
 * Weakens a ship by a single percentage, which lowers the hits it deals and raises those it takes,
 * on hull and shield alike. OnInit takes the percentage from initData and keeps it in _percent, so
 * it has to run before the damage handlers mean anything. The four handlers only read it and
 * rewrite realDamageModify, each starting from the value that it is handed.
 */
using System.Globalization;

/// <summary>On ships below the level of their mission, and on their craft: they do less and suffer more.</summary>
public class BuffOutclassed : Buff
{
    private float _percent;

    public override void OnNew()
    {
        attackOnEffect = attackByEffect = dispelAvoid = true;
        buffGainType = BuffGainType.Debuff;
        buffGetMode = BuffGetMode.Special;
    }

    public override void OnInit(object? initData)
    {
        // Null gives 0, a fraction is rounded to a whole number, and text that is no whole number
        // throws.
        _percent = Convert.ToInt32(initData, CultureInfo.InvariantCulture);
        varDisplayText = AttributeValueFmt.Percent(_percent);
    }

    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify = Scaled(realDamageModify, -_percent);

    public override void OnShieldDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify = Scaled(realDamageModify, -_percent);

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify = Scaled(realDamageModify, _percent);

    public override void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify = Scaled(realDamageModify, _percent);
}
