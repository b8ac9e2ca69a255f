/// <summary>Characteristics of one source as screens show them: a coloured title and a line for each.</summary>
public class CharInfoBlock(string titleKey, int quality, int providerQuality)
{
    private const string Other = "Other", Remarks = "CharRemark";

    /// <summary>
    /// "Fix", "Flaw", "Captain", "Affix." and its number, "PartSet." and its name, "StarUpUnlock." and the stars that wake it,
    /// or "Other" for what others give.
    /// </summary>
    public readonly string titleKey = titleKey;

    public readonly int quality = quality, providerQuality = providerQuality;

    /// <summary>Not in force: what a hero would give as a captain.</summary>
    public bool disable;

    public readonly List<Characteristic> chars = [];

    /// <summary>How much of a set is there.</summary>
    public PartSetState? partSet;

    public int count => chars.Count;

    public Color color => titleKey.Split('.')[0] switch
    {
        "Affix" => ConstCommon.affixQualityColors[quality],
        "PartSet" or "Fix" or "Captain" => ConstCommon.partQualityColors[providerQuality],
        "Flaw" => ConstCommon.flawCharColor,
        _ => quality > 1 ? ConstCommon.partQualityColors[quality] : ConstCommon.normalCharColor,
    };

    /// <summary>One block for each run of the same source, in the order of the list.</summary>
    public static void Create(List<CharInfoBlock> blocks, List<Characteristic> charList, ICharProvider provider, List<Characteristic>? charListDisable)
    {
        blocks.Clear();
        foreach (var characteristic in charList)
            if (ReferenceEquals(characteristic.provider, provider))
                Put(characteristic, characteristic.remark, characteristic.quality, false);
            else if (provider is not Part { partSetName: not "" } part || characteristic.remark != $"PartSet.{part.partSetName}")
                // Its own set tells about itself.
                Put(characteristic, Other, 0, false);
        foreach (var characteristic in charListDisable ?? [])
            Put(characteristic, characteristic.remark, characteristic.quality, true);

        void Put(Characteristic characteristic, string key, int quality, bool disable)
        {
            if (blocks.Count == 0 || blocks[^1].titleKey != key || blocks[^1].disable != disable)
                blocks.Add(new CharInfoBlock(key, quality, provider.GetQuality()) { disable = disable });
            var chars = blocks[^1].chars;
            var at = chars.FindIndex(other => IsSameGift(other, characteristic));
            if (at < 0)
            {
                chars.Add(characteristic);
                return;
            }

            // Only what is shown: both work on.
            var sum = chars[at].Copy();
            sum.value += characteristic.value;
            chars[at] = sum;
        }
    }

    /// <summary>What a ship gives to all craft and to those of one class is one gift to whoever has both.</summary>
    private static bool IsSameGift(Characteristic one, Characteristic other) =>
        one.IsSameType(other) && one.provider is C4UInfo first && other.provider is C4UInfo second && ReferenceEquals(first.unit, second.unit);

    public bool IsAffix() => titleKey.StartsWith("Affix", StringComparison.Ordinal);

    /// <summary>Empty for all others.</summary>
    public string GetAffixId() => IsAffix() ? titleKey[(titleKey.IndexOf('.', StringComparison.Ordinal) + 1)..] : "";

    /// <param name="isHero">Heroes call some things by other names.</param>
    public string GetTitleText(bool isHero, string partName) => Coloured(titleKey.Split('.')[0] switch
    {
        "Affix" => InfoAffix.Get(GetAffixId())?.GetNameText() ?? "",
        "PartSet" when partSet is not null => partSet.title,
        "StarUpUnlock" => VaelLocalization.Format(Remarks, "StarUpUnlock", titleKey.Split('.')[1]),
        _ => VaelLocalization.Get(isHero ? "HeroCharRemark" : Remarks, disable ? titleKey + "_Disable" : titleKey),
    }, color);

    public string GetCharText(int index)
    {
        var (characteristic, shown) = (chars[index], color);
        if (titleKey == Other)
        {
            var giver = characteristic.provider.GetCharProviderNameText();
            return Coloured($"{CharTypeValueHelper.GetText(characteristic)} [{giver}]", shown);
        }

        var text = CharTypeValueHelper.GetTextWithScope(characteristic);
        if (partSet is not null)
        {
            var (needed, isReached, isUsed) = partSet.gifts[index];
            text += $" ({VaelLocalization.Format(Remarks, "PartSetCount", needed)})";
            shown = !isReached ? ConstCommon.diableCharColor : isUsed ? shown : Color.Lerp(Color.black, shown, 0.75f) with { a = 1 };
        }

        return Coloured(text, shown);
    }

    public string GetAllText(bool hasTitle, bool isHero, string partName)
    {
        var lines = string.Join('\n', chars.Select((_, i) => GetCharText(i)));
        return hasTitle ? $"{TextUtils.TextSize(GetTitleText(isHero, partName), TextUtils.SmallFontSize)}\n{lines}" : lines;
    }

    private string Coloured(string text, Color shown) => disable ? TextUtils.DisableText(text) : TextUtils.TextColor(text, shown);
}

/// <param name="title">The name of the set and how many of its parts are there.</param>
/// <param name="gifts">For each characteristic: how many parts it needs, whether they are there, and whether this part can use it.</param>
public sealed record PartSetState(string title, List<(int needed, bool isReached, bool isUsed)> gifts);
