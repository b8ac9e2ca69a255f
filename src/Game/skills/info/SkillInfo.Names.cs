/// <summary>What players read of a skill in one line.</summary>
public partial class SkillInfo
{
    private const string Texts = "Skill";

    public bool IsNameTextVaild() => VaelLocalization.GetNullIfNull(VaelLocalization.Core, Texts, infoSkill.nameKey) is not null;

    public string GetSimpleNameText() => infoSkill.nameText;

    public string GetNameText(bool showCate = true, bool showLevel = true)
    {
        if (VaelLocalization.GetNullIfNull(VaelLocalization.Core, Texts, infoSkill.nameKey) is not { } text)
            return VaelLocalization.GetCore(Texts, "UnknownSkillName");
        if (!valid && showCate)
            text = TextUtils.DisableText($"({VaelLocalization.GetCore("SkillDesc", "SpecialDesc_NotValidTitle")})") + " " + text;
        if (showCate && skillCategory != SkillCategory.None)
            text += $" [{VaelLocalization.Get("SkillCategory", $"{skillCategory}")}]";
        if (!infoSkill.canLevelUp || !showLevel)
            return text;
        text += " " + VaelLocalization.FormatDefault("LevelText", AttributeValueFmt.Int(level, levelCharAdd));
        return star > 0 ? text + " " + VaelLocalization.FormatDefault("StarText", star) : text;
    }

    public string GetUseModeText() =>
        isInstruction ? VaelLocalization.Get("SkillUseMode", "SelfCard_InstructionCard") : VaelLocalization.GetEmptyIfNull("SkillUseMode", $"{useMode}");

    /// <summary>Where it comes from.</summary>
    public string GetRemarkText(bool isHero)
    {
        if (IsAffix())
            return InfoAffix.Get(GetAffixId())?.GetNameText(false) ?? "";
        if (remark.StartsWith(Remark_StarUpUnlock, StringComparison.Ordinal))
        {
            var stars = remark[(remark.IndexOf('.', StringComparison.Ordinal) + 1)..];
            return VaelLocalization.Format("CharRemark", Remark_StarUpUnlock, stars);
        }

        return IsCaptain() && isHero ? VaelLocalization.Get("HeroSkillRemark", valid ? Remark_Captain : Remark_Captain + "_Disable") : "";
    }

    /// <summary>False where it is written in the usual colour.</summary>
    public bool HasQualityColor(ref Color color)
    {
        if (!valid)
        {
            color = TextUtils.disableTextColor;
            return true;
        }
        var (colors, of) = IsAffix() ? (ConstCommon.affixQualityColors, quality)
            : remark == Remark_Fix ? (ConstCommon.partQualityColors, partLevel.quality)
            : (ConstCommon.partQualityColors, quality >= 1 || remark.StartsWith(Remark_StarUpUnlock, StringComparison.Ordinal) ? quality : -1);
        if (of < 0 || of >= colors.Length)
            return false;
        color = colors[of];
        return true;
    }

    public Color GetQualityColor() => GetQualityColor(default);
    public Color GetQualityColor(Color defaultColor) => HasQualityColor(ref defaultColor) ? defaultColor : defaultColor;

    public string AddColorOnText(string text, bool qualityColor, bool disableColor)
    {
        if (disableColor && !valid)
            return TextUtils.DisableText(text);
        var color = default(Color);
        return qualityColor && HasQualityColor(ref color) ? TextUtils.TextColor(text, color) : text;
    }

    public Sprite? GetIcon()
    {
        foreach (var icon in (string[])[name, infoSkill.misc.icon])
            if (icon != "" && IconCacheManager.GetIcon("GUI/SkillIcon", icon) is var found && found != null)
                return found;
        return IconCacheManager.GetIcon("GUI/CommonIcon", "Unknown");
    }
}
