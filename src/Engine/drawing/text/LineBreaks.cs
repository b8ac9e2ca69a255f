/// <summary>Where a line of text may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "\u00a0!%),.:;?]}¢°·ˇˉ―‖’”…‰′″›℃∶、。〃〉》」』】〕〗〞︶︺︾﹀﹄﹚﹜﹞！＂％＇），．：；？］｀｜｝～—";
    private const string NeverLast = "\u00a0$([{£¥·‘“〈《「『【〔〖〝﹗﹙﹛（．［｛￡￥";

    public static bool IsAllowed(int before, int after)
    {
        // Blanks hang over the edge; a quad counts as a Chinese letter.
        if (IsBlank(after))
            return false;
        if (IsBlank(before))
            return true;
        if (!IsWide(before) && !IsWide(after))
            return before == '-' && after > '9';
        return !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>What may follow a number and a blank as its unit, as in "10 s" and "70 千米".</summary>
    public static bool IsUnit(int code) => code is 's' or 't' or >= 0x4e00 and < 0xa000;

    /// <summary>Letters of scripts that are written without blanks.</summary>
    public static bool IsWide(int code) => code is 0 or >= 0x2e80 and < 0xd800 or >= 0xf900 and < 0xfb00 or >= 0xff00 and < 0xfff0 or >= 0x1f000;

    public static bool EndsPhrase(int code) => Holds("，。：；！？、…—”》」』）", code);

    private static bool IsBlank(int code) => code is ' ' or '\t' or 0x3000;

    private static bool Holds(string letters, int code) => code is > 0 and < 0x10000 && letters.Contains((char)code);
}
