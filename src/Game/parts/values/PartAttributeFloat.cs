/// <summary>A <see cref="PartAttributeInt"/> with fractions: each layer keeps one decimal.</summary>
/// <param name="least">Below 0 for what may be a loss.</param>
public class PartAttributeFloat(string name, string descKey, float limit, NumberStyle? style = null, float least = 0) : PartAttribute(descKey), ILayeredValue
{
    public float limit = limit;
    public float base1, levelUp1, starUp1;
    public float base_, levelUp, sub, sp, char_;

    // What characteristics give, until it is summed up.
    private float _gain, _percent;

    private readonly NumberStyle _style = style ?? NumberStyle.Plain;

    public string attrName { get; } = name;

    public float total => Math.Clamp(base_ + levelUp + sub + sp + char_, least, limit > 0 ? limit : float.MaxValue);

    /// <inheritdoc cref="PartAttributeInt.isWorthShowing"/>
    public bool isWorthShowing => IsWorthShowing(0);

    public bool IsWorthShowing(float usual) => total != usual || sub + sp + char_ != 0;

    public override string GetTotalText() => _style.write(total);
    public override string GetAddText() => _style.writeBonus(sub + sp + char_);
    public override string GetValueText() => _style.writeWithBonus(total, sub + sp + char_);
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, _style.write(total));

    public override string ToTextString(Part part, PartAttributeShowContent content)
    {
        if (content == PartAttributeShowContent.Current)
            return ToTextString();
        ConfigPartGrowth.GetOneLevelUpAdd(out float step, part, base1, levelUp1, starUp1);
        return Preview(step, _style.write);
    }

    public void LoadBase(IGrowing part, Growth given)
    {
        base1 = given.first;
        levelUp1 = given.perLevel;
        starUp1 = given.perStar;
        ConfigPartGrowth.GetUp(out float own, out levelUp, out var starUp, part, base1, levelUp1, starUp1);
        base_ = own + starUp;
    }

    public void Clear()
    {
        base_ = 0;
        levelUp = 0;
        sub = 0;
        sp = 0;
        char_ = 0;
        _gain = 0;
        _percent = 0;
    }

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
        {
            base_ = part.base_;
            levelUp = part.levelUp;
            base1 = part.base1;
            levelUp1 = part.levelUp1;
            starUp1 = part.starUp1;
        }
        else
            sub += part.base_ + part.levelUp;
    }
}

/// <summary>Two times in one line, with their unit once: "1.5/3 s".</summary>
public class PartAttributeFloatWrapTwoValue(string descKey, PartAttributeFloat v1, PartAttributeFloat v2) : PartAttribute(descKey)
{
    public override string GetValueText() => GetTotalText();
    public override string GetTotalText() => NumberStyle.InSeconds($"{AttributeValueFmt.Float(v1.total)}/{AttributeValueFmt.Float(v2.total)}");
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, v1.GetTotalText(), v2.GetTotalText());

    /// <summary>Each grows under its own name.</summary>
    public override string ToTextString(Part part, PartAttributeShowContent content) => content == PartAttributeShowContent.Current
        ? ToTextString()
        : $"{v1.ToTextString(part, content)} {v2.ToTextString(part, content)}".Trim();
}
