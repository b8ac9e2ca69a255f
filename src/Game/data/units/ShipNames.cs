/// <summary>Ships that their owner never named are stored with the name that was usual in his language on that day. They follow when he changes it.</summary>
public static class ShipNames
{
    private static ILookup<string, string>? _usual;

    static ShipNames() => VaelResourceManager.onContentChange += static () => _usual = null;

    /// <param name="given">As it is stored.</param>
    public static string Of(string hull, string given)
    {
        var usual = PartDefine.GetCustomUnitDefaultAgentNameText(hull);
        return given == "" || given != usual && IsUsualSomewhere(hull, given) ? usual : given;
    }

    private static bool IsUsualSomewhere(string hull, string given)
    {
        _usual ??= VaelLocalization.ReadAllLanguages(VaelLocalization.Core, "MainFrameDefaultUnitAgent");
        return _usual[hull].Contains(given);
    }
}
