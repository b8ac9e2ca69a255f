/// <summary>Kinds of things that a player has an amount of.</summary>
public enum AmountClazz
{
    Account,
    Blueprint,
    PlayerItem,
    PlayerCollection,
    TopUpPoint,
    ScPlayerItem,
}

/// <summary>How the name of the thing stands beside its amount.</summary>
public enum AmountStringFormat
{
    No,
    PrefixInlineIcon,
    PostfixName,
    TextFormatName,
}
