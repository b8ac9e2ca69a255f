/// <summary>What a player's finger says of the target, for finders that ask it.</summary>
public static class SkillTargetInputType
{
    public const string None = "None";
    public const string VArea = "VArea";
    public const string Point = "Point";
}
