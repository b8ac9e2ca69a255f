/// <summary>Chests must hold something for everybody who opens them.</summary>
internal static class ChestCheck
{
    private static string _mustBeDrawn => $"must be one of those in Data/Config/PartRandom.xml, 0 to {ConfigPartRandom.bestQuality}";

    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from value in values.Where(value => value.record is ConfigChestItem { pool: null }).DistinctBy(value => value.record)
           let type = ((ConfigChestItem)value.record!).type
           where !RewardFactory.IsChestType(type, out _, out _)
           select new Mistake(value.file, value.line, $"type=\"{type}\" is nothing that a chest can hold{Suggestion.For(type, RewardFactory.chestTypes)}"),
        .. from chest in values.Of<ConfigChest>(nameof(ConfigChest.name))
           let level = Enumerable.Range(1, ConfigCommon._.PlayerBaseMaxLevel).FirstOrDefault(level => !CanOpen(chest.record, level))
           where level > 0
           select chest.Wrong($"has no <Item> with a prob for level {level}: players could not open it"),
        .. from item in values.Of<ConfigChestItem>(nameof(ConfigChestItem.type))
           where item is { text: "Part", record.pool: null }
           let missing = WithoutParts(item.record)
           where missing != ""
           select item.Tell(missing),
        .. from item in values.Of<ConfigChestItem>(nameof(ConfigChestItem.type))
           where item.record is { pool: null, min: < 1 }
           let missing = WithoutAmount(item.record)
           where missing != ""
           select item.Wrong(missing),
        .. from item in values.Of<ConfigChestItem>(nameof(ConfigChestItem.type))
           where item is { text: "Blueprint", record.pool: null } && BlueprintGoods.Draw(item.record.rarity) is null
           select item.Wrong($"finds no craft of rarity=\"{item.record.rarity}\" in Data/Define/GenericUnitResearch.xml"),
        .. from kind in values.Of<ConfigPartRandom.SProbSub>(nameof(ConfigPartRandom.SProbSub.qualityRequire))
           where !ConfigPartRandom.HasQuality(kind.record.qualityRequire)
           select kind.Wrong(_mustBeDrawn),
    ];

    /// <summary>What is there alone comes without a chance, too.</summary>
    private static bool CanOpen(ConfigChest chest, int level)
    {
        var items = Array.FindAll(chest.items, item => item.IsOpenAt(level));
        return items.Length == 1 || Array.Exists(items, item => item.prob != 0);
    }

    /// <summary>Parts come one by one, and relics as many as their own table says. So do blueprints where the chest leaves it open.</summary>
    private static string WithoutAmount(ConfigChestItem item)
    {
        if (!RewardFactory.IsChestType(item.type, out var kind, out _) || kind is "Part" or "Reward" or "PlayerCollection.")
            return "";
        if (kind != "Blueprint")
            return item.max >= 1 || item.addition > 0 ? "" : "gives nothing: max says how much";
        var best = ConfigBlueprintRandom._.RewardCount.Length - 1;
        return item.quality >= 0 && item.quality <= best ? "" : $"needs a min, or a quality that is in Data/Config/BlueprintRandom.xml, 0 to {best}";
    }

    /// <summary>The kinds of parts for which a heavy gun would stand in, or nothing at all.</summary>
    private static string WithoutParts(ConfigChestItem item)
    {
        var (kinds, isRandom) = RewardFactory.PartsOf(item);
        if (isRandom ? !ConfigPartRandom.HasQuality(item.quality) : item.quality < 0)
            return $"quality=\"{item.quality}\" {_mustBeDrawn}";
        bool[] modes = item.simMode == SimMode.Random ? [false, true] : [item.simMode == SimMode.Sim];
        var parts = new List<PartDefine.Item>();
        PartDefine.TraversalEvent(part =>
        {
            if (part.weight > 0 && part.partType != PartType.MainFrame && (isRandom ? part.quality < 0 : part.quality == item.quality))
                parts.Add(part);
        });
        var missing = from kind in kinds.Length == 1 ? kinds : ConfigPartRandom.SubsOf(item.quality, kinds)
                      where !Array.TrueForAll(modes, isSim => parts.Exists(part => part.partSub == kind && part.isSim == isSim))
                      select $"{kind}";
        var listed = string.Join(", ", missing);
        if (listed == "")
            return "";
        var advice = ConfigPartRandom.HasQuality(item.quality) ? "; partGen=\"Random\" gives others this quality" : "";
        return $"type=\"Part\" finds no {listed} "
            + (isRandom ? "that gets its quality by chance" : $"that is defined with quality=\"{item.quality}\"{advice}")
            + (item.simMode == SimMode.Normal ? "" : $", for simMode=\"{item.simMode}\"");
    }
}
