/// <summary>A bonus for all ships of one side, granted by a permission or a variable of its player.</summary>
/// <param name="sourceName">Full name of what granted it, such as "Part.Laser"; empty for none.</param>
/// <param name="value">What the grant is worth, for bonuses that leave it to the grant.</param>
public class BattleReinforce(InfoBattleReinforce info, string sourceName, int value)
{
    public readonly InfoBattleReinforce info = info;
    public readonly string sourceName = sourceName;
    public readonly int value = value;

    /// <summary>-1 for a lasting one.</summary>
    public int validMinutes = -1;

    public string name => info.name;
    public string icon => info.icon;
    public string provider => info.provider;
    public string target => info.target;
    public List<InfoBattleReinforceItem> items => info.items;

    /// <summary>Null when there is no such bonus.</summary>
    public static BattleReinforce? Create(string key, string sourceName, int value) =>
        InfoBattleReinforce.Get(key) is { } info ? new BattleReinforce(info, sourceName, value) : null;

    /// <summary>"Armoury: Weapon attack +5% (2 days left)".</summary>
    public string GetProviderAndDescText(string split)
    {
        var text = sourceName == "" ? "" : $"{GenericObjectType.GetNameText(sourceName)}: ";
        text += GetInfoText(info, value, split);
        if (validMinutes < 0)
            return text;
        // The last minute is "less than a minute", not "0 s".
        var left = TimeUtils.DurationApproximate(validMinutes / 1440, validMinutes / 60, validMinutes, -2);
        return $"{text} ({VaelLocalization.FormatDefault("LeftTimeTextFormat", left)})";
    }

    /// <summary>What a reinforcement gives, such as "Light ships: weapon attack +5%".</summary>
    /// <param name="value">What the grant is worth, for bonuses that leave it to the grant.</param>
    /// <param name="split">Stands between two bonuses.</param>
    public static string GetInfoText(InfoBattleReinforce info, int value, string split) => string.Join(split,
        from item in info.items
        where item.type is BattleReinforceType.Char or BattleReinforceType.VarChar
        select GetText(info.target, item.charType, item.type == BattleReinforceType.Char ? item.value : value, useInlineCharFormat: true));

    /// <param name="useInlineCharFormat">The ships stand within the text, not before it.</param>
    public static string GetText(string target, CharType charType, int value, bool useInlineCharFormat)
    {
        if (!CheckTarget(target, ""))
            return "";
        if (!useInlineCharFormat)
            return TextUtils.Labelled(VaelLocalization.Get("BattleReinforceTarget", target), CharTypeValueHelper.GetText(charType, value));
        var gain = VaelLocalization.FormatType("BattleReinforceTargetCharFormat", target, CharTypeValueHelper.GetTypeText(charType));
        return $"{gain} {CharTypeValueHelper.GetValueStr(charType, value)}";
    }

    public static bool CheckTarget(string target, string debugName)
    {
        var isKnown = target is "All" or "Light" or "Heavy" or "Super" or "Carrier";
        if (!isKnown)
            VaelLog.Error($"BattleReinforce: invaild target[{debugName}]: {target}");
        return isKnown;
    }
}
