/// <summary>A bonus for all ships of one side, granted by a permission or a variable of its player.</summary>
public class BattleReinforce
{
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
        return useInlineCharFormat
            ? $"{VaelLocalization.FormatType("BattleReinforceTargetCharFormat", target, CharTypeValueHelper.GetTypeText(charType))} {CharTypeValueHelper.GetValueStr(charType, value)}"
            : $"{VaelLocalization.Get("BattleReinforceTarget", target)}: {CharTypeValueHelper.GetText(charType, value)}";
    }

    public static bool CheckTarget(string target, string debugName)
    {
        var isKnown = target is "All" or "Light" or "Heavy" or "Super" or "Carrier";
        if (!isKnown)
            VaelLog.Error($"BattleReinforce: invaild target[{debugName}]: {target}");
        return isKnown;
    }
}
