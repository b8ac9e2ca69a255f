/// <summary>One number of a part, layer by layer, so that screens can show where it comes from.</summary>
public class PartAttributeInt(string name, string descKey, int limit) : PartAttribute(descKey), ILayeredValue
{
    /// <summary>The most that it can be; 0 for no limit.</summary>
    public int limit = limit;

    /// <summary>As the definition gives them.</summary>
    public int base1, levelUp1, starUp1;

    /// <summary>With its stars.</summary>
    public int base_;

    public int levelUp;

    /// <summary>From other parts of the ship.</summary>
    public int sub;

    /// <summary>From the heroes.</summary>
    public int sp;

    /// <summary>From characteristics.</summary>
    public int char_;

    // What characteristics give, until it is summed up.
    private int _gain;
    private float _percent, _percentOfMost;

    public string attrName { get; } = name;

    public int total => Math.Clamp(base_ + levelUp + sub + sp + char_, 0, limit > 0 ? limit : int.MaxValue);

    /// <summary>It differs from what everybody has, or something raises it.</summary>
    public bool isWorthShowing => total != 0 || sub + sp + char_ != 0;

    public override string GetTotalText() => AttributeValueFmt.Int(total);
    public override string GetAddText() => AttributeValueFmt.IntAddOnly(sub + sp + char_);
    public override string GetValueText() => AttributeValueFmt.Int(total, sub, char_ + sp);
    public override string ToDetailDescText(Part part) =>
        $"{PartAttributeConfig.GetAttribueDesc(part, descKey, AttributeValueFmt.Int(total))}\n\n{SumText()}".Trim();

    public override string ToTextString(Part part, PartAttributeShowContent content)
    {
        if (content == PartAttributeShowContent.Current)
            return ToTextString();
        ConfigPartGrowth.GetOneLevelUpAdd(out int step, part, base1, levelUp1, starUp1);
        return Preview(step, AttributeValueFmt.Int);
    }

    /// <summary>What the value is made of, a line each; empty where it has grown from nothing else.</summary>
    private string SumText()
    {
        (string key, int value)[] layers = [("Levels", levelUp), ("OtherParts", sub), ("Captains", sp), ("Bonuses", char_)];
        var lines = from layer in layers
                    where layer.value != 0
                    select VaelLocalization.FormatCore("ValueSum", layer.key, AttributeValueFmt.IntWithSign(layer.value));
        if (levelUp + sub + sp + char_ == 0)
            return "";
        var first = VaelLocalization.FormatCore("ValueSum", "First", AttributeValueFmt.Int(base_));
        var note = levelUp != 0 && sp + char_ != 0 ? VaelLocalization.GetCore("ValueSum", "Note") : "";
        return string.Join('\n', [first, .. lines, note]).Trim();
    }

    public void LoadBase(IGrowing part, Growth given)
    {
        base1 = (int)given.first;
        levelUp1 = (int)given.perLevel;
        starUp1 = (int)given.perStar;
        ConfigPartGrowth.GetUp(out int own, out levelUp, out var starUp, part, base1, levelUp1, starUp1);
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
        _percentOfMost = 0;
    }

    /// <summary>In place of what the last part gave.</summary>
    /// <param name="ofMost">Percent of another value, which <see cref="SumChar"/> gets.</param>
    public void LoadChar(Part part, CharType add, CharType percent = CharType.None, CharType ofMost = CharType.None)
    {
        _gain = 0;
        _percent = 0;
        AddChar(part, add, percent);
        part.charList.GetCharGain(ofMost, out _percentOfMost);
    }

    public void AddChar(Part part, CharType add, CharType percent)
    {
        part.charList.GetCharGain(add, out int gain);
        part.charList.GetCharGain(percent, out float share);
        _gain += gain;
        _percent += share;
    }

    /// <summary>What heroes add.</summary>
    public void LoadSp(UnitStatPointInfo heroes, StatGainType type) => sp = heroes.GetGainInt(base_ + sub, type);

    /// <summary>Percentages count from the base and the other parts, without levels.</summary>
    public void SumChar(int most = 0) => char_ = _gain + (int)(_percent * (base_ + sub) * 0.01f) + (int)(_percentOfMost * most * 0.01f);

    /// <summary>The main part of a ship gives the base, all others add to it.</summary>
    public void Add(PartAttributeInt part, bool isMainPart)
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
