/// <summary>An aura that ends with the ship that gives it: harder to hit, and better critical hits.</summary>
public class BuffAuraXingHe : Buff
{
    [Value(grows = true)] public float unitDodge;
    [Value(grows = true)] public int critUp, critDamageUp;

    public override void OnStart() => unitOn.dodgeBuffAdd += unitDodge;
    public override void OnCancel(BuffCancelReason reason) => unitOn.dodgeBuffAdd -= unitDodge;

    public override void OnUpdate() => LastAsGiver();

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        info.critProb += critUp;
        info.critAttackAddPercent += critDamageUp;
    }
}
