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
    /// <param name="q">What counts from then on: the quality of the part, or the least one that was asked for.</param>
    public static bool QualityReadAndCheck(int quality, string qualityStr, string name, out int q)
    {
        q = quality;
        if (qualityStr == "")
            return true;
        var orBetter = qualityStr.EndsWith('+');
        var wanted = (orBetter ? qualityStr[..^1] : qualityStr).Split(',', StringSplitOptions.TrimEntries);
        var known = new int[wanted.Length];
        for (var i = 0; i < wanted.Length; i++)
            if (!int.TryParse(wanted[i], out known[i]) || known[i] < 0 || known[i] >= sort.Length)
            {
                VaelLog.Error($"{name}: quality=\"{qualityStr}\" is none such as 5, 2+ or 1,2,5");
                return false;
            }
        if (!orBetter)
            return known.Contains(quality);
        q = known[0];
        return quality >= 0 && quality < sort.Length && sort[quality] >= sort[q];
    }
}
