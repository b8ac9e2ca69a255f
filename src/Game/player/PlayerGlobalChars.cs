/// <summary>What one side of a battle has for all its units, or for those of a class.</summary>
public class PlayerGlobalChars
{
    /// <summary>By <see cref="DefenceType"/>.</summary>
    public readonly List<Characteristic>[] defenceTypeChars = [.. Enum.GetValues<DefenceType>().Select(_ => new List<Characteristic>())];

    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];
}
