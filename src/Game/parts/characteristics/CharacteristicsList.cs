/// <summary>All bonuses and flaws that work on one part, wherever they come from.</summary>
public class CharacteristicsList(ICharProvider provider)
{
    public readonly ICharProvider provider = provider;
    public List<Characteristic> charList = [];

    /// <summary>Loaded, but not in force: a captain's, on a hero who is none.</summary>
    public List<Characteristic> charListDisable = [];

    public void Add(Characteristic characteristic) { }

    /// <summary>From the side, a set or another part. Takes a copy.</summary>
    public void ApplyFromOther(Characteristic characteristic) { }

    /// <summary>Before each recalculation: what others gave is given anew.</summary>
    public void ClearOthers() { }

    // Sums. They walk the list, so they belong into loading and never into a hit.
    public void GetCharGain(CharType type, out int add) => add = 0;
    public void GetCharGain(CharType type, out float add) => add = 0;
    public bool GetCharBool(CharType type) => false;
    public void GetCharSkillGain(SkillInfo skillInfo) { }
}
