/// <summary>Orders that a ship takes from a card.</summary>
public static class SkillInstructionType
{
    public const string ShieldOpen = "ShieldOpen";
    public const string HpRecover = "HpRecover";
    public const string WeaponLightFire = "WeaponLightFire";
    public const string CarrierTakeOff = "CarrierTakeOff";
}
