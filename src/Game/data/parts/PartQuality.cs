/// <summary>The qualities of parts.</summary>
public class PartQuality
{
    public const int Common0 = 0;
    public const int Good1 = 1;
    public const int Epic2 = 2;
    public const int Rare3 = 3;
    public const int Golden4 = 4;
    public const int Legendary5 = 5;
    public const int Set10 = 10;
    public const int MainFrame19 = 19;
    public const int QualityMaxCount = 20;

    /// <summary>The rank of each quality. Qualities are compared by it, not by their numbers.</summary>
    public static int[] sort = [.. Enumerable.Range(0, QualityMaxCount).Select(quality => quality * 10000)];

    public static Color GetColor(int quality) => ConstCommon.partQualityColors[quality];

    /// <summary>Hulls have a quality that nobody sees.</summary>
    public static bool IsHidden(int quality) => quality == MainFrame19;

    public static bool IsSet(int quality) => quality == Set10;

    /// <summary>Whether a part is good enough: "" for all, "1,2,5" for these, "5" for this one, "2+" for it and all better ones.</summary>
    /// <param name="q">What counts from then on: the quality of the part, or the one that was asked for. 0 when a list has it not, -1 after an error.</param>
    public static bool QualityReadAndCheck(int quality, string? qualityStr, string name, out int q)
    {
        q = quality;
        if (string.IsNullOrEmpty(qualityStr))
            return true;
        var orBetter = qualityStr.EndsWith('+');
        var wanted = Array.ConvertAll((orBetter ? qualityStr[..^1] : qualityStr).Split(','),
            static text => int.TryParse(text, out var known) && IsKnown(known) ? known : -1);
        if (wanted.Contains(-1) || orBetter && (wanted.Length > 1 || !IsKnown(quality)))
        {
            q = -1;
            VaelLog.Error($"装备[{name}]品质Char的quality配置有误:quality=[{qualityStr}], not one such as 5, 2+ or 1,2,5");
            return false;
        }

        var isWanted = orBetter ? sort[quality] >= sort[wanted[0]] : wanted.Contains(quality);
        q = wanted.Length == 1 ? wanted[0] : isWanted ? quality : 0;
        return isWanted;
    }

    private static bool IsKnown(int quality) => quality >= 0 && quality < sort.Length;
}
