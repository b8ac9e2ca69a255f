public partial class SimpleUnitDefine
{
    public static string GetNameText(string name) => VaelLocalization.GetCore("Unit", name);

    public static string GetShortNameText(string name) =>
        VaelLocalization.GetEmptyIfNull("UnitShortName", GetItem(name) is { descTextKey.Length: > 0 } unit ? unit.descTextKey : name);

    /// <summary>{0} in the text is the short name.</summary>
    public static string GetDescText(string name)
    {
        var text = GetItem(name) is { descTextKey.Length: > 0 } unit
            ? VaelLocalization.GetEmptyIfNull("UnitDesc", unit.descTextKey)
            : VaelLocalization.GetCore("UnitDesc", name);
        return text == "" ? "" : VaelStringFormat.FormatOrPlain(text, GetShortNameText(name));
    }
}
