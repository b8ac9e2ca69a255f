/// <summary>What a line about a part tells: its value, or what one more level would bring. Of stars tells <see cref="NextStar"/>.</summary>
public enum PartAttributeShowContent
{
    Current,
    LevelUpAdd,
}

/// <summary>One line of what a part or a ship can do: a name and a value.</summary>
public abstract class PartAttribute(string descKey)
{
    /// <summary>Under which its texts stand.</summary>
    public string descKey { get; } = descKey;

    public int sort => PartAttributeConfig.GetSort(descKey);

    public string GetNameText() => VaelLocalization.GetCore("Attribute", descKey);

    /// <summary>Empty for what has only a name: "Ignores armour".</summary>
    public abstract string GetValueText();

    /// <summary>The number alone, whatever it is made of; empty for what has none.</summary>
    public virtual string GetTotalText() => "";

    /// <summary>What other parts, heroes and bonuses have added, alone; empty for nothing.</summary>
    public virtual string GetAddText() => "";

    public string ToTextString() => GetValueText() is { Length: > 0 } value ? $"{GetNameText()} {value}" : GetNameText();

    /// <summary>Empty when there is nothing to tell.</summary>
    public virtual string ToTextString(Part part, PartAttributeShowContent content) => content == PartAttributeShowContent.Current ? ToTextString() : "";

    /// <summary>What the value means, for players who ask. Empty where the name says it all.</summary>
    public abstract string ToDetailDescText(Part part);

    /// <param name="step">What the next level adds.</param>
    protected string Preview(float step, Func<float, string> write) => step == 0 ? "" : $"{GetNameText()} {(step > 0 ? "+" : "")}{write(step)}";
}

/// <summary>A line whose value does not grow.</summary>
/// <param name="meaning">What the description of the value has in it, unless that is the value itself.</param>
public class PartAttributeText(string descKey, string value, params object[] meaning) : PartAttribute(descKey)
{
    public override string GetValueText() => value;
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, meaning.Length > 0 ? meaning : [value]);
}

/// <summary>One with small pictures in it, for which lists have rows of their own.</summary>
public class PartAttributeIcon(string descKey, string value, params object[] meaning) : PartAttributeText(descKey, value, meaning);
