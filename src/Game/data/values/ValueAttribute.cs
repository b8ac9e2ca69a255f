/// <summary>
/// A value that designers write for the class which declares it: cooldown="4". Without the word in the text the field keeps what
/// the class gives it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ValueAttribute(string? name = null) : Attribute
{
    /// <summary>The word in the text, when it is not the name of the field.</summary>
    public string? name { get; } = name;

    /// <summary>Levels, stars and bonuses raise it: it stands in AttrBase, AttrLevelUp and AttrStarUp, not among the settings.</summary>
    public bool grows { get; init; }
}

/// <summary>Makes things of another class, whose values stand in the same definition.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ValuesForAttribute(Type type) : Attribute
{
    public Type type { get; } = type;
}

/// <summary>Without this word in its definition nothing would come of it.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(string word) : Attribute
{
    public string word { get; } = word;
}

/// <summary>A number that keeps its layers apart, for screens that tell where it comes from. A field of such a type always grows.</summary>
public interface ILayeredValue
{
    /// <summary>Its word in the text.</summary>
    string attrName { get; }

    void LoadBase(IGrowing part, Growth given);
}

/// <summary>A number as a definition gives it: at level 1 without stars, and what each level and each star adds.</summary>
public readonly record struct Growth(float first, float perLevel = 0, float perStar = 0)
{
    /// <summary>What the number is worth on a part.</summary>
    public float On(IGrowing part)
    {
        ConfigPartGrowth.GetUp(out float base_, out var levelUp, out var starUp, part, first, perLevel, perStar);
        return base_ + levelUp + starUp;
    }

    /// <inheritdoc cref="On"/>
    public int WholeOn(IGrowing part)
    {
        ConfigPartGrowth.GetUp(out int base_, out var levelUp, out var starUp, part, (int)first, (int)perLevel, (int)perStar);
        return base_ + levelUp + starUp;
    }
}
