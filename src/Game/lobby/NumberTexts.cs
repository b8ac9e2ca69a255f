/// <summary>Small numbers as texts. Grids show hundreds of them while the player looks through his store.</summary>
internal static class NumberTexts
{
    private const int Known = 200;

    private static readonly string[] _plain = [.. Enumerable.Range(0, Known).Select(number => $"{number}")];
    private static readonly string[] _added = [.. Enumerable.Range(0, Known).Select(number => $"+{number}")];

    public static string Of(int number) => number is >= 0 and < Known ? _plain[number] : $"{number}";

    /// <summary>"+3", and nothing for nothing.</summary>
    public static string Added(int number) => number switch
    {
        <= 0 => "",
        < Known => _added[number],
        _ => $"+{number}",
    };
}
