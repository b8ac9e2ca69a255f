// Texts for a name or for all names of its kind: {0} is what the name is about, {1} the amount.
public abstract partial class PlayerGrantInfo<T>
{
    /// <summary>The bonus itself.</summary>
    protected string ReinforceText(string type, string name, int amount)
    {
        if (InfoBattleReinforce.Get(GetEffectKey(name)) is not { } reinforce)
        {
            VaelLog.Error($"{typeof(T).Name} _GetText Reinforce fail:{name}");
            return VaelLocalization.GetCore(type, name);
        }

        var text = BattleReinforce.GetInfoText(reinforce, amount, ",");
        return VaelLocalization.GetNullIfNull(VaelLocalization.Core, type, prefixType) is { } format ? VaelStringFormat.FormatOrPlain(format, text) : text;
    }

    protected string OrdinaryText(string type, string name, object amount)
    {
        var about = isRelation ? GenericObjectType.GetNameText(relation, GetRelationTargetName(name)) : "";
        return Filled(type, name, "", amount)
            ?? Filled(type, prefixType, about, amount)
            ?? Filled(type, effectType, about, amount)
            ?? VaelLocalization.GetCore(type, name);
    }

    protected static string? Filled(string type, string key, string about, object amount) =>
        VaelLocalization.GetNullIfNull(VaelLocalization.Core, type, key) is { } format ? VaelStringFormat.FormatOrPlain(format, about, amount) : null;
}
