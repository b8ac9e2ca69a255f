public partial class InfoSkill
{
    /// <summary>0.125 is "12.5%".</summary>
    public static string Float(float v) => $"{Math.Round((double)(v * 100), 4)}%";

    /// <summary>Which numbers of the skill gain from which values of the unit, a line each.</summary>
    /// <param name="isAssemblyUnit">The unit is built of parts, so that its values have longer names.</param>
    public string GetSAGainText(bool isAssemblyUnit)
    {
        if (gainUnitSummaryAttr is null)
            return "";

        var format = VaelLocalization.Get("SkillText", "SAGainFormula");
        var lines = from gain in gainUnitSummaryAttr
                    from name in gain.name == "" ? attrGain!.Keys : (IEnumerable<string>)[gain.name]
                    select string.Format(format, VaelLocalization.GetCore("SkillAttr", name), AttributeValueFmt.Highlight2(NameOf(gain.type, isAssemblyUnit)), Float(gain.factor));
        return string.Join('\n', lines.Prepend(VaelLocalization.Get("SkillText", "SAGainTitle"))).Trim();
    }

    /// <summary>What one number gains from a unit: "Hull x10%+Shield x5%". What all numbers gain is not highlighted.</summary>
    public string GetSAList(Unit unit, string attrName) => string.Join('+',
        from gain in gainUnitSummaryAttr ?? []
        where gain.name == attrName || gain.name == "" && attrGain!.ContainsKey(attrName)
        let name = NameOf(gain.type, unit.unitClass is UnitClass.Custom or UnitClass.Prefab)
        select $"{(gain.name == "" ? name : AttributeValueFmt.Highlight2(name))}x{Float(gain.factor)}");

    private static string NameOf(UnitSummaryAttrType type, bool isAssemblyUnit) =>
        VaelLocalization.GetCore(isAssemblyUnit ? "UnitSummaryAttr" : "UnitSummaryAttr_Simple", $"{type}");
}
