public partial class PartDefine
{
    public static string GetNameText(string partName, bool withHeroTitle = false)
    {
        if (GetItem(partName) is not { } part)
            return "";
        // A hangar is called after what it holds.
        if (part.isCarrier)
            return SimpleUnitDefine.GetNameText(part.createUnitName ?? "");
        var text = VaelLocalization.GetCore($"{part.partType}", partName);
        return withHeroTitle && part.partSub == PartSub.ModuleHero ? $"{text}({VaelLocalization.GetCore("ModuleHeroTitle", partName)})" : text;
    }

    public static string GetHeroTitleText(string partName) => GetItem(partName) is not { } part ? "" :
        (part.heroTitle == "" ? null : VaelLocalization.GetNullIfNull(VaelLocalization.Core, "ModuleHeroTitle", part.heroTitle))
        ?? VaelLocalization.GetCore("ModuleHeroTitle", partName);

    /// <summary>{0} in the text is the name of the part.</summary>
    public static string GetDescText(string partName)
    {
        if (GetItem(partName) is not { } part)
            return "";
        if (part.isCarrier)
            return SimpleUnitDefine.GetDescText(part.createUnitName ?? "");
        var text = CoreText($"{part.partType}Desc", part.descTextKey == "" ? partName : part.descTextKey);
        return text == "" ? "" : VaelStringFormat.FormatOrPlain(text, GetNameText(partName));
    }

    /// <summary>The cards that a captain brings, for a line of text.</summary>
    public static string GetCardsText(string partName) => TextUtils.Listed(
        from skill in GetSkills(partName)
        where skill.isUseModeCard
        select skill.nameText);

    /// <summary>The kind of part, as players call it.</summary>
    public static string GetSubNameText(string partName) => GetItem(partName) switch
    {
        null => "",
        { partType: PartType.MainFrame } hull => VaelLocalization.Get("SimUnitType", $"Super.{hull.unitSimType}"),
        { partSub: PartSub.ModuleCarrierHeavy, createUnitName: { } unit } =>
            VaelLocalization.Get("SimUnitType", $"Large.{SimpleUnitDefine.GetUnitSimType(unit)}"),
        { partSub: PartSub.ModuleCarrierLight, createUnitName: { } unit } =>
            VaelLocalization.Get("SimUnitType", $"Light.{SimpleUnitDefine.GetUnitSimType(unit)}"),
        { partSub: PartSub.WeaponHeavy } weapon when weapon.damageType.HasFlag(DamageType.Mine) => VaelLocalization.Get("PartSub", "WeaponHeavy_Mine"),
        { } part => VaelLocalization.Get("PartSub", $"{part.partSub}"),
    };

    // Names of whole ships go by their hulls.
    public static string GetAssembleUnitNameText(string mainFrameName) => VaelLocalization.GetCore("MainFrame", mainFrameName);
    public static string GetCustomUnitDefaultAgentNameText(string mainFrameName) => CoreText("MainFrameDefaultUnitAgent", mainFrameName);
    public static string GetPrefabUnitAgentNameText(string mainFrameName) => CoreText("PrefabUnitAgent", mainFrameName);

    /// <param name="containSubMark">With a line about its rank above.</param>
    public static string GetPrefabUnitDescText(string mainFrameName, bool containSubMark = true)
    {
        var mark = containSubMark ? CoreText("PrefabSubMark", mainFrameName) : "";
        return $"{mark}\n{CoreText("PrefabUnitDesc", mainFrameName)}".Trim();
    }

    private static string CoreText(string type, string name) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, type, name);
}
