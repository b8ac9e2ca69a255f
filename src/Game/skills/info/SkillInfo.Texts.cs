/// <summary>What players read of a skill in full, and its numbers one by one.</summary>
public partial class SkillInfo
{
    private const string Numbers = "SkillAttr";

    /// <param name="textAttrDetail">All numbers, with what raises them; empty unless it is asked for.</param>
    public string GetInfoText(bool showAttrDetail, out string textAttrDetail, bool showCate = true, bool showName = true)
    {
        var description = new SkillDescription(this, _modifier);
        textAttrDetail = showAttrDetail ? description.Detail() : "";
        var head = showName ? AddColorOnText(GetNameText(showCate), true, false) + "\n" : "";
        if (showCate && GetUseModeText() is not "" and var use)
            head += TextUtils.TextSize(use, TextUtils.SmallFontSize) + "\n";
        return (head + description.Main(showAttrDetail)).Trim();
    }

    public string GetCooldownText(bool showLabel, bool shortWord, bool showValueAdd, string space = " ")
    {
        if (cooldownBase >= ConfigBattleCore._.SkillOneOffCDCondition || maxCastCountBase == 1 && maxCastCount == 1)
            return _GetSkillAttrText("CastOneOff");
        var value = VaelLocalization.FormatDefault("Second",
            showValueAdd ? AttributeValueFmt.FloatSub(cooldown, cooldownCharSubTotal) : AttributeValueFmt.Float(cooldown));
        return showLabel ? VaelLocalization.GetCore("Attribute", shortWord ? "CooldownShort" : "Cooldown") + space + value : value;
    }

    public string GetCardPointCostText(bool showLabel, bool shortWord, bool showValueAdd, string space = " ")
    {
        var value = showValueAdd ? AttributeValueFmt.IntSub(cardPointCost, cardPointCostCharSubTotal) : $"{cardPointCost}";
        return showLabel ? VaelLocalization.GetCore("Attribute", shortWord ? "CardPointCostShort" : "CardPointCost") + space + value : value;
    }

    /// <summary>Whom it is for, and how far it reaches; empty for nobody.</summary>
    public string GetTargetFinderText(out bool hasCastDistance, out bool hasCastRadius, bool showLabel, string space = " ")
    {
        hasCastDistance = false;
        hasCastRadius = false;
        var target = infoSkill.target;
        if (target.finder is "" or nameof(SkillTargetNone))
            return "";
        var finder = target.finder.Replace(".cs", "", StringComparison.Ordinal).Replace(".lua", "", StringComparison.Ordinal);
        var text = (target.castDistance <= 0 ? Find(finder + "_0") : null) ?? Find(finder);
        if (text is null)
            return "";

        var wanted = VaelStringFormat.ParseAttrFmtDefine(text);
        hasCastDistance = wanted.ContainsKey("castDistance");
        hasCastRadius = wanted.ContainsKey("castRadius");
        text = VaelStringFormat.FormatAttrFmtStr_Dictionary(text, new()
        {
            ["castDistance"] = Value(target.castDistance),
            ["castRadius"] = Value(target.castRadius),
        });
        if (!showLabel)
            return text;
        var label = _GetSkillAttrText("targetFinder");

        // The colon of Chinese has its space already.
        return label.EndsWith('：') ? label + text : label + space + text;

        static string? Find(string name) => VaelLocalization.GetNullIfNull(VaelLocalization.Core, "SkillAttr_TargetFinder", name);
        static string Value(float number) => number > 0 ? AttributeValueFmt.Float(number) : "";
    }

    /// <summary>What one star more adds. A number at its limit gains nothing.</summary>
    public string GetAttrStarUpText()
    {
        var kinds = VaelLocalization.GetNullIfNull(VaelLocalization.Core, "SkillDesc", infoSkill.wordsKey) is { } text ? VaelStringFormat.ParseAttrFmtDefine(text) : [];
        var lines = from attr in infoSkill.attrBase.Keys
                    let now = skillAttr.Get(attr)
                    let then = now + ConfigPartGrowth.GetSkillOneStarUpAdd(infoSkill.attrStarUp.GetFloat(attr, 0))
                    let gain = AttributeValueFmt.F3(SkillAttr.Within(then, infoSkill.attrLimit?.GetFloat(attr, 0) ?? 0) - now)
                    where gain != 0
                    select $"{_GetSkillAttrText(attr)} {(gain > 0 ? "+" : "")}{SkillDescription.FormatGain(kinds, attr, gain)}\n";
        return string.Concat(lines);
    }

    public string ToSAGainText()
    {
        var unit = partLevel.part is var part && part != null ? OwnerOf(part) : null;
        return infoSkill.GetSAGainText(unit == null || unit.isAssemblyUnit);
    }

    /// <summary>What a number is called: for this skill, for the one whose words it shares, for all skills, or for everything.</summary>
    internal string _GetSkillAttrText(string attr) =>
        VaelLocalization.GetNullIfNull(VaelLocalization.Core, Numbers, $"{name}.{attr}")
        ?? VaelLocalization.GetNullIfNull(VaelLocalization.Core, Numbers, $"{infoSkill.wordsKey}.{attr}")
        ?? VaelLocalization.GetNullIfNull(VaelLocalization.Core, Numbers, attr)
        ?? VaelLocalization.GetNullIfNull(VaelLocalization.Core, "Attribute", char.ToUpperInvariant(attr[0]) + attr[1..])
        ?? "Core-SkillAttr-" + attr;

    internal string _GetSkillAttrLine(string attr, string value) => $"{_GetSkillAttrText(attr)} {value}";
}
