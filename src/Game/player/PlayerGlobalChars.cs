/// <summary>What one side of a battle has for all its units, or for those of a class.</summary>
public class PlayerGlobalChars
{
    /// <summary>For all units, and all parts that can use them.</summary>
    public readonly List<Characteristic> commonChars = [];

    /// <summary>For what ships launch.</summary>
    public readonly List<Characteristic> carrierChars = [];

    /// <summary>By <see cref="DefenceType"/>.</summary>
    public readonly List<Characteristic>[] defenceTypeChars = [.. Enum.GetValues<DefenceType>().Select(_ => new List<Characteristic>())];

    /// <summary>What big ships give to all simple ones: to each of them, then by <see cref="DefenceType"/> up to heavy ones. The lists belong to the ships, which fill them anew.</summary>
    public readonly HashSet<List<Characteristic>>[] c4uAlls = [[], [], [], []];

    private static readonly List<Characteristic> _none = [];
    private readonly Dictionary<string, List<Characteristic>> _unitNameChars = [];

    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];

    public List<Characteristic> FindUnitNameChars(string unitName) => _unitNameChars.GetValueOrDefault(unitName, _none);

    /// <summary>For all units of one name.</summary>
    public List<Characteristic> GetOrCreateUnitNameChars(string unitName)
    {
        if (!_unitNameChars.TryGetValue(unitName, out var chars))
            _unitNameChars.Add(unitName, chars = []);
        return chars;
    }

    public void Clear()
    {
        commonChars.Clear();
        carrierChars.Clear();
        foreach (var chars in defenceTypeChars)
            chars.Clear();
        _unitNameChars.Clear();
    }
}
