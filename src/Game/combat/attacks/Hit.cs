/// <summary>One hit on its way from the gun to the hull. <see cref="AttackInfo.AttackOn"/> makes it, and all others hand it on.</summary>
/// <param name="from">Where the attack came from.</param>
/// <param name="info">As the buffs of both sides have left it.</param>
public record struct Hit(Unit? attacker, TargetPick target, Vector3 from, AttackInfo info, IDamageSource? source)
{
    /// <summary>Before all defences.</summary>
    public int damage;

    public bool isCrit;

    /// <summary>The rest of a hit that broke a shield.</summary>
    public bool isOverflow;
}
