/// <summary>What one side of a battle has for all its units, or for those of a class.</summary>
public class PlayerGlobalChars
{
    /// <summary>By <see cref="DefenceType"/>.</summary>
    public readonly List<Characteristic>[] defenceTypeChars = [.. Enum.GetValues<DefenceType>().Select(_ => new List<Characteristic>())];

    private readonly Dictionary<string, List<Characteristic>> _unitNameChars = [];

    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];

    /// <summary>For all units of one name.</summary>
    public List<Characteristic> GetOrCreateUnitNameChars(string unitName)
    {
        if (!_unitNameChars.TryGetValue(unitName, out var chars))
            _unitNameChars.Add(unitName, chars = []);
        return chars;
    }
}
