/// <summary>One heal on its way to a shield or a hull. <see cref="MedicInfo.MedicOn"/> makes it, and all others hand it on.</summary>
/// <param name="from">Where the healer was.</param>
/// <param name="info">As the buffs of both sides have left it.</param>
public record struct Heal(Unit? caster, Vector3 from, MedicInfo info, IMedicSource? source)
{
    /// <summary>Before all bonuses.</summary>
    public int amount;

    /// <summary>Only scripts know critical heals.</summary>
    public bool isCrit;

    /// <inheritdoc cref="MedicInfo.extraMedic"/>
    public bool extraMedic;

    public bool showTextPop;
}
