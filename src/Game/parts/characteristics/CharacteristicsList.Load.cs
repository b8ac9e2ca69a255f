using System.Xml;

/// <summary>What a part has by itself: from its definition and from its record.</summary>
public partial class CharacteristicsList
{
    public void LoadXml_Fix(XmlElement? node, Part part) => Load(node, part, "Fix", given =>
    {
        if (PartQuality.QualityReadAndCheck(part.quality, given.GetAttribute("quality"), part.name, out var quality)
            && Read(given, part, "Fix", quality) is { } bonus)
        {
            bonus.valueStarUpAdd = VaelXmlUtils.ReadAttrFloat(given, "starUp");
            charList.Add(bonus);
        }
    });

    public void LoadXml_Flaw(XmlElement? node, Part part) => Load(node, part, "Flaw", given =>
    {
        if (PartQuality.QualityReadAndCheck(part.quality, given.GetAttribute("quality"), part.name, out var quality)
            && Read(given, part, "Flaw", quality) is { } flaw)
            charList.Add(flaw);
    });

    public void LoadXml_Captain(XmlElement? node, Part part, bool isEnable) => Load(node, part, "Captain", given =>
    {
        if (Read(given, part, "Captain", quality: -1) is { } bonus)
            (isEnable ? charList : charListDisable).Add(bonus);
    });

    /// <summary>Of a simple ship, which is one part and can use whatever its designers gave it.</summary>
    public void LoadXml_FixSimple(XmlElement? node, Part part) => Load(node, part, "FixSimple", given =>
    {
        if (PartQuality.QualityReadAndCheck(part.quality, given.GetAttribute("quality"), part.name, out var quality)
            && Read(given, part, "Fix", quality, isChecked: false) is { } bonus)
            charList.Add(bonus);
    });

    /// <summary>Bonuses that wake at certain stars, and are shown before. They make those that the part already has stronger.</summary>
    public void LoadXml_StarUpUnlock(XmlElement? node, Part part) => Load(node, part, "StarUpUnlock", given =>
    {
        if (VaelXmlUtils.ReadAttrEnum<CharType>(given, "name") == CharType.None)
            return;
        var condition = VaelXmlUtils.ReadAttrInt(given, "condition");
        if (condition is < 1 or > 5)
        {
            VaelLog.Error($"part[{part.name}] _StarUpUnlock condition error, condition=[{condition}]");
            return;
        }

        var stars = ConfigPartGrowth.StarUpUnlockCharCondition[condition - 1];
        var isAwake = part.star >= stars;
        if (Read(given, part, isAwake ? "Fix" : $"StarUpUnlock.{stars}", part.quality) is not { } bonus)
            return;
        if (!isAwake)
            charListDisable.Add(bonus);
        else if (charList.Find(bonus.IsSameType) is { } same)
            same.value += bonus.value;
        else
            charList.Add(bonus);
    });

    public void Load_Affix(DataPart? dataPart, Part part)
    {
        foreach (var id in dataPart?.affixIds ?? [])
            if (InfoAffix.Get(id) is not { active: true } affix)
                VaelLog.Warning($"Load_Affix: affix not found or unactive: {dataPart!.id}:{id}");
            else if (!affix.isSkill && Add(affix, affix.charType1, affix.baseValue1, affix.scope1, part) && affix.charType2 != CharType.None)
                Add(affix, affix.charType2, affix.baseValue2, affix.scope2, part);
    }

    private bool Add(InfoAffix affix, CharType type, float value, CharScope scope, Part part)
    {
        var bonus = new Characteristic(provider, type, value, scope, $"Affix.{affix.id}", affix.quality, "", -1);
        if (type == CharType.None || scope == CharScope.Self && !part.CanUse(bonus))
        {
            VaelLog.Error($"part[{part.name}.{part.id}] cannot apply char[{type}][{affix.name}]");
            return false;
        }
        charList.Add(bonus);
        return true;
    }

    /// <summary>One wrong line costs one characteristic, not the part.</summary>
    private static void Load(XmlElement? node, Part part, string list, Action<XmlElement> add)
    {
        if (node is null)
            return;
        foreach (var given in node.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "Characteristic"))
            try
            {
                add(given);
            }
            catch (Exception e)
            {
                VaelLog.Error($"part[{part.name}] LoadXml_{list} exception:", e);
            }
    }

    /// <summary>Null for one that the part cannot have.</summary>
    private Characteristic? Read(XmlElement given, Part part, string remark, int quality, bool isChecked = true)
    {
        var read = new Characteristic(provider, VaelXmlUtils.ReadAttrEnum<CharType>(given, "name"), VaelXmlUtils.ReadAttrFloat(given, "value"),
            isChecked ? VaelXmlUtils.ReadAttrEnum<CharScope>(given, "scope") : CharScope.Self,
            remark, quality, isChecked ? given.GetAttribute("target") : "", -1);
        if (read.type == CharType.None)
            return null;
        var problem = remark == "Flaw"
            ? read.value > 0 ? $"value should less than 0 in FlawCharList, [{read.type}]" : ""
            : read.value < 0 ? $"Negative-characteristic should only exist in FlawCharList, [{read.type}]" : "";
        if (problem == "" && isChecked && read.scope == CharScope.Self && !part.CanUse(read))
            problem = $"cannot apply char[{read.type}]";
        if (problem == "")
            return read;
        VaelLog.Error($"part[{part.name}] : {problem}");
        return null;
    }
}
