/// <summary>What a card is good for.</summary>
public enum CardUsageTypeLua
{
    Shield,
    AntiAir,
    Defence,
    Damage,
    Debuff,
    Creation,
    Recover,
    BuffSelf,
    BuffFriendly,
    DispelSelf,
    __Count,
}

public static class CardUsageTypeTool
{
    /// <param name="text">As skills name it, see <see cref="CardUsageType"/>.</param>
    public static CardUsageTypeLua ReadCardUsageType(string text, string skillName)
    {
        if (Enum.TryParse<CardUsageTypeLua>(text, out var type) && Enum.IsDefined(type) && $"{type}" == text && type != CardUsageTypeLua.__Count)
            return type;
        VaelLog.Error($"CardUsageType: invalid cardUsageType:[{text}], skill={skillName}");
        return CardUsageTypeLua.BuffSelf;
    }
}
