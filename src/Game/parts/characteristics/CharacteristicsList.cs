/// <summary>All bonuses and flaws that work on one part, wherever they come from.</summary>
public partial class CharacteristicsList(ICharProvider provider)
{
    public readonly ICharProvider provider = provider;
    public List<Characteristic> charList = [];

    /// <summary>Loaded, but not in force: a captain's, on a hero who is none.</summary>
    public List<Characteristic> charListDisable = [];

    public void Add(Characteristic characteristic) => charList.Add(characteristic);

    /// <summary>From the side, a set or another part. Takes a copy, which still grows with the stars of its giver.</summary>
    public void ApplyFromOther(Characteristic characteristic)
    {
        if (characteristic.type is > CharType._C4UStart and < CharType._C4UEnd)
            VaelLog.Error("C4U是特殊词缀，不能配全局。请检查配置");
        else
            charList.Add(characteristic.Copy());
    }

    /// <summary>Before each recalculation: what others gave is given anew.</summary>
    public void ClearOthers() => charList.RemoveAll(c => !ReferenceEquals(c.provider, provider));

    public void ToInfoText(PartShowContentCollector collector) => CharInfoBlock.Create(collector.charList, charList, provider, charListDisable);

    /// <summary>Those that nothing else adds up, as values of their own.</summary>
    public void ToInfoText(PartShowContentCollector collector, params ReadOnlySpan<CharType> types)
    {
        foreach (var type in types)
        {
            GetCharGain(type, out float add);
            if (add > 0)
            {
                var text = AttributeValueFmt.Highlight(CharTypeValueHelper.GetValueStr(type, add));
                collector.Add(new PartAttributeText($"{type}", text), PartShowContentCollector.ShowLevel_Middle_LessAttr);
            }
        }
    }

    // Sums. They walk the list, so they belong into loading and never into a hit.

    /// <summary>Each value is cut by itself.</summary>
    public void GetCharGain(CharType type, out int add)
    {
        add = 0;
        foreach (var characteristic in charList)
            if (characteristic.type == type)
                add += characteristic.valueInt;
    }

    public void GetCharGain(CharType type, out float add)
    {
        add = 0;
        foreach (var characteristic in charList)
            if (characteristic.type == type)
                add += characteristic.valueFloat;
    }

    /// <summary>Of what is for one kind of order only, such as "ShieldOpen".</summary>
    public void GetInstructionSkillCharGain(CharType typeAdd, CharType typeAddPercent, string instructionType, out int add, out float per)
    {
        add = ForOrder(typeAdd, instructionType).Sum(static c => c.valueInt);
        per = ForOrder(typeAddPercent, instructionType).Sum(static c => c.valueFloat);
    }

    public void GetInstructionSkillCharGain(CharType typeAdd, CharType typeAddPercent, string instructionType, out float add, out float per)
    {
        add = ForOrder(typeAdd, instructionType).Sum(static c => c.valueFloat);
        per = ForOrder(typeAddPercent, instructionType).Sum(static c => c.valueFloat);
    }

    private IEnumerable<Characteristic> ForOrder(CharType type, string instructionType) =>
        charList.Where(c => c.type == type && c.target == instructionType);

    /// <summary>Of two types that mean the same here, such as one kind of damage and all of them.</summary>
    public int GetCharGain2Int(CharType type1, CharType type2)
    {
        GetCharGain(type1, out int first);
        GetCharGain(type2, out int second);
        return first + second;
    }

    public bool GetCharBool(CharType type)
    {
        foreach (var characteristic in charList)
            if (characteristic.type == type)
                return true;
        return false;
    }
}
