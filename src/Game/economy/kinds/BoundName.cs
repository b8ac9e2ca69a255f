/// <summary>
/// Names in tables that wait for the part an operation works on:
/// "__Hero#HeroChip|PartChip__" is one chip for heroes and another for all else.
/// </summary>
internal static class BoundName
{
    private const string Hero = "__Hero", Wildcard = "__BindWildcard", WildcardHero = "__BindWildcardHero";

    /// <summary>Null when there is no such thing, which the log tells.</summary>
    /// <param name="asker">Stands in the log.</param>
    public static string? OfItem(string name, object? target, string asker) => !Begins(name, Hero) ? name
        : PartOf(target, Hero, asker) is not { } part ? null
        : Choose(name, Hero, part, asker, "ItemForHero|ItemForOther");

    /// <inheritdoc cref="OfItem"/>
    public static string? OfCollection(string name, object? target, string asker)
    {
        if (Begins(name, Wildcard))
            return (target as string ?? PartOf(target, Wildcard, asker)?.name) is { } own ? $"{Rest(name, Wildcard)}.{own}" : null;
        if (Begins(name, WildcardHero))
            return PartOf(target, WildcardHero, asker) is { } part
                && Choose(name, WildcardHero, part, asker, "ItemPrefixForHero|ItemPrefixForOther") is { } prefix
                ? $"{prefix}.{part.name}"
                : null;
        if (!string.IsNullOrEmpty(name))
            return name;
        VaelLog.Error($"{asker}.ctor: name is invalid: {name}");
        return null;
    }

    private static bool Begins(string name, string mark) => name.StartsWith(mark + "#", StringComparison.Ordinal);
    private static string Rest(string name, string mark) => name[(mark.Length + 1)..].Replace("__", "", StringComparison.Ordinal);

    private static string? Choose(string name, string mark, DataPart part, string asker, string format)
    {
        var names = Rest(name, mark).Split('|');
        var at = part.sub == PartSub.ModuleHero ? 0 : 1;
        if (at < names.Length && names[at] != "")
            return names[at];
        VaelLog.Error($"{asker}.ctor: {mark} parse fail: {name}, format: {mark}#{format} , err=there is no name for {part.sub}");
        return null;
    }

    private static DataPart? PartOf(object? target, string mark, string asker)
    {
        if (target is not DataPart)
            VaelLog.Error($"{asker}.ctor: name with {mark} but bindTarget is {(target is null ? "null" : $"invalid: {target}")}");
        return target as DataPart;
    }
}
