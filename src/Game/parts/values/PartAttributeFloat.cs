/// <summary>A <see cref="PartAttributeInt"/> with fractions: each layer keeps one decimal.</summary>
public class PartAttributeFloat(string name, string descKey, float limit) : ILayeredValue
{
    public float limit = limit;
    public float base1, levelUp1, starUp1;
    public float base_, levelUp, sub, sp, char_;

    // What characteristics give, until it is summed up.
    private float _gain, _percent;

    public string attrName { get; } = name;
    public string descKey { get; } = descKey;

    public virtual float total => Math.Clamp(base_ + levelUp + sub + sp + char_, 0, limit > 0 ? limit : float.MaxValue);

    public virtual void LoadBase(IGrowing part, Growth given)
    {
        (base1, levelUp1, starUp1) = (given.first, given.perLevel, given.perStar);
        ConfigPartGrowth.GetUp(out float own, out levelUp, out var starUp, part, base1, levelUp1, starUp1);
        base_ = own + starUp;
    }

    public void Clear() => (base_, levelUp, sub, sp, char_, _gain, _percent) = (0, 0, 0, 0, 0, 0, 0);

    /// <summary>In place of what the last part gave.</summary>
    public void LoadChar(Part part, CharType add, CharType percent = CharType.None)
    {
        part.charList.GetCharGain(add, out _gain);
        part.charList.GetCharGain(percent, out _percent);
    }

    /// <summary>What heroes add.</summary>
    public void LoadSp(UnitStatPointInfo heroes, StatGainType type) => sp = heroes.GetGainFloat(base_ + sub, type);

    /// <summary>Percentages count from the base and the other parts, without levels.</summary>
    public void SumChar() => char_ = AttributeValueFmt.F(_gain + (base_ + sub) * _percent * 0.01f);

    /// <summary>The main part of a ship gives the base, all others add to it.</summary>
    public void Add(PartAttributeFloat part, bool isMainPart)
    {
        if (isMainPart)
            (base_, levelUp) = (part.base_, part.levelUp);
        else
            sub += part.base_ + part.levelUp;
    }
}
