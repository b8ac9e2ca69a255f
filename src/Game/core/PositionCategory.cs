/// <summary>What a part or unit is good for, as the information screens show it.</summary>
public static class PositionCategory
{
    public const string Attack = "Attack";
    public const string Defence = "Defence";
    public const string Support = "Support";
    public const string Skill = "Skill";

    public static bool Check(string category) => category is Attack or Defence or Support or Skill;
}
