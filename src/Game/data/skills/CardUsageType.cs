/// <summary>What a battle card is played for.</summary>
public static class CardUsageType
{
    public const string Shield = "Shield";
    public const string AntiAir = "AntiAir";
    public const string Defence = "Defence";
    public const string DispelSelf = "DispelSelf";
    public const string Recover = "Recover";
    public const string Damage = "Damage";
    public const string Debuff = "Debuff";
    public const string Creation = "Creation";
    public const string BuffFriendly = "BuffFriendly";
    public const string BuffSelf = "BuffSelf";
}
