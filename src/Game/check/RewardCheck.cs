/// <summary>Whatever a table promises must reach the player, at a price that he can pay.</summary>
internal static class RewardCheck
{
    // No request to the server brings them.
    private static readonly RewardClazz[] _notGiven = [RewardClazz.TopUpPoint, RewardClazz.Inventory, RewardClazz.Driver];

    // No player gives them away.
    private static readonly RewardClazz[] _notPaid =
    [
        RewardClazz.TopUpPoint, RewardClazz.PlayerRenown, RewardClazz.Inventory, RewardClazz.PlayerBaseExp, RewardClazz.Driver, RewardClazz.CustomUnit,
        RewardClazz.PassPoint,
    ];

    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from value in values
           where value.record is InfoConsume cost && value.member?.Name == nameof(InfoConsume.clazz) && _notPaid.Contains(cost.clazz)
           select new Mistake(value.file, value.line, $"clazz=\"{value.text}\" cannot be paid: what it should buy would be free"),
        .. from value in values
           where value.record is InfoReward reward && value.member?.Name == nameof(InfoReward.clazz) && _notGiven.Contains(reward.clazz)
           select new Mistake(value.file, value.line, $"clazz=\"{value.text}\" can be shown, but nobody would get it"),
        .. from value in values
           where value.record is InfoReward { clazz: RewardClazz.Part, partMode: RewardPartMode._Error, name: "" } && value.member?.Name == nameof(InfoReward.clazz)
               // The part of an errand is found by chance.
               && value.outer?.Name != nameof(InfoQuestItem.loot)
           select new Mistake(value.file, value.line, "clazz=\"Part\" gives no part: partMode says how it is named"),
        .. from value in values
           where value.record is InfoReward { clazz: RewardClazz.Part, partMode: RewardPartMode.Random } reward && value.member?.Name == nameof(InfoReward.partMode)
               && !ConfigPartRandom.HasQuality(reward.quality) && !HasOwnQuality(reward)
           select new Mistake(value.file, value.line,
               $"partMode=\"Random\" needs a quality that is in Data/Config/PartRandom.xml, 0 to {ConfigPartRandom.bestQuality}"),
        .. from value in values
           where value.record is InfoReward { clazz: not (RewardClazz.Part or RewardClazz.Blueprint) } && value.member?.Name == nameof(InfoReward.clazz)
               && value.outer?.Name == nameof(InfoQuestItem.loot)
           select new Mistake(value.file, value.line, $"clazz=\"{value.text}\" is never found: <Loot> is a Part or a Blueprint, and <Reward> gives all else"),
        .. from value in values
           where value.record is InfoReward { partMode: RewardPartMode.Random, quality: >= 0 } or InfoReward { randomMinAmout: > 0 } && value.member?.Name == nameof(InfoReward.clazz)
               && value.file.StartsWith("Data/Define/" + DataPlayerRenownList.GiftsOf(""), StringComparison.Ordinal)
           select new Mistake(value.file, value.line, $"clazz=\"{value.text}\" is left to chance, but gifts for renown are the same for everybody"),
        .. from value in values
           where value.record is InfoMissionList.Mission place && value.member?.Name == nameof(InfoMissionList.Mission.id)
               && ArenaRecord.rivals.Contains(place) && ArenaRecord.GetPay(place.id).Length == 0
           select new Mistake(value.file, value.line, $"id=\"{value.text}\": Data/Define/RankReward.xml pays nothing for this place"),
        .. from value in values
           where value.record is InfoPlayerRenown && value.member?.Name == nameof(InfoPlayerRenown.name) && DataPlayerRenownList.LoadGifts(value.text) is null
           select new Mistake(value.file, value.line,
               $"name=\"{value.text}\" has no gifts: Data/Define/{DataPlayerRenownList.GiftsOf(value.text)}.xml is missing"),
        .. from value in values
           where value.member?.Name == nameof(InfoPlayerPermission.name) && value.record is InfoPlayerPermission permission && permission.ownIcon == null
           select new Mistake(value.file, value.line, $"name=\"{value.text}\" has no picture: art/names.txt gives GUI/PlayerPermissionIcon one"),
        .. GiftCodes(),
        .. Fuel(values),
        .. FreeStars(values),
        .. Packages(values),
        .. from set in values
           where set.record is InfoPartSet && set.member?.Name == nameof(InfoPartSet.name)
               && !PrefabUnitDefine.GetAllPrefabUnitsName().Exists(ship => PrefabUnitDefine.GetPartSet(ship)?.name == set.text)
           select new Mistake(set.file, set.line,
               $"name=\"{set.text}\": no ship of Data/Define/PrefabUnit carries all its parts, so nobody finds their blueprints"),
    ];

    /// <summary>The part is defined with its quality, whatever the reward says.</summary>
    private static bool HasOwnQuality(InfoReward reward)
    {
        var isAny = false;
        PartDefine.TraversalEvent(part => isAny |= part.quality >= 0 && (reward.name == "" ? part.quality == reward.quality : part.name == reward.name));
        return isAny;
    }

    /// <summary>Codes that nobody could use.</summary>
    private static IEnumerable<Mistake> GiftCodes()
    {
        const string file = "Data/Net/GiftCodes";
        foreach (var (above, line) in (Resources.Load<TextAsset>(file).Live()?.text ?? "").Split('\n').Index())
        {
            var code = new VaelINIFile();
            code.LoadStr(line);
            foreach (var item in code.configDict.Values)
                if (KnownNames.Complain(typeof(InfoPlayerItem), item) is { } problem)
                    yield return new Mistake(file + ".ini", above + 1, $"\"{item}\" {problem}");
        }
    }

    /// <summary>A full tank must do for each kind of battle.</summary>
    private static IEnumerable<Mistake> Fuel(List<XmlValue> values)
    {
        foreach (var value in values)
            if (value is
                {
                    owner: ConfigMisc { FuelCapacityBase: var tank },
                    outer.Name: nameof(ConfigMisc.BattleFuelCost) or nameof(ConfigMisc.BattleSimpleFuelCost) or nameof(ConfigMisc.BattlePirateFuelCost),
                    record: VaelXmlField<int> cost,
                } && cost.value > tank)
                yield return new Mistake(value.file, value.line, $"<{value.outer.Name}> takes {cost}, but a full tank holds {tank}");
    }

    /// <summary>Qualities whose stars have no price. Whoever wants them free leaves their price empty.</summary>
    private static IEnumerable<Mistake> FreeStars(List<XmlValue> values)
    {
        foreach (var value in values)
        {
            if (value is not
                {
                    owner: ConfigPartQuality.SOperEnables kind,
                    record: ConfigPartQuality.SOperEnable { starUp: true } allowed,
                    member.Name: nameof(allowed.quality),
                })
                continue;
            for (var quality = allowed.quality; quality <= Math.Max(allowed.quality, ConfigPartRandom.bestQuality); quality++)
                if (kind.Get(quality) == allowed && ConfigPartGrowth.GetMaxStar(quality) > 0
                    && !Array.Exists(ConfigPartPrice._.StarUpConsume, price => price.quality == quality))
                    yield return new Mistake(value.file, value.line,
                        $"starUp=\"true\" makes stars free for quality=\"{quality}\": Data/Config/PartPrice.xml has no <StarUpConsume> for it");
        }
    }

    /// <summary>Parts and traits of a package are found by those who have its permission.</summary>
    private static IEnumerable<Mistake> Packages(List<XmlValue> values)
    {
        var opened = values
            .Where(value => value is { record: InfoReward { clazz: RewardClazz.PlayerPermission }, member.Name: nameof(InfoReward.name) })
            .Select(value => value.text).ToHashSet();
        return from value in values
               let found = ((string package, string[] keys))(value switch
               {
                   { record: PartDefine.Item part, member.Name: nameof(PartDefine.Item.package) } =>
                       (part.package, DataPlayerPermissionList.KeysOf(part.package, part.name)),
                   { record: InfoAffix { active: true } trait, member.Name: nameof(InfoAffix.name) } => (trait.package, DataPlayerPermissionList.KeysOf(trait)),
                   _ => ("", []),
               })
               where found.keys.Length > 0 && !opened.Overlaps(found.keys)
               let start = found.keys[0].Replace(found.package, "")
               let others = opened.Where(name => name.StartsWith(start, StringComparison.Ordinal)).Select(name => name[start.Length..])
               select new Mistake(value.file, value.line, $"package=\"{found.package}\" is opened by no reward{Suggestion.For(found.package, others)}");
    }
}
