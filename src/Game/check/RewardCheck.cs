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
        .. from cost in values.Of<InfoConsume>(nameof(InfoConsume.clazz))
           where _notPaid.Contains(cost.record.clazz)
           select cost.Wrong("cannot be paid: what it should buy would be free"),
        .. from gain in values.Of<InfoReward>(nameof(InfoReward.clazz))
           from problem in Problems(gain.record, isLoot: gain.value.outer?.Name == nameof(InfoQuestItem.loot), gain.value.file)
           select gain.Wrong(problem),
        .. from gain in values.Of<InfoReward>(nameof(InfoReward.partMode))
           where gain.record is { clazz: RewardClazz.Part, partMode: RewardPartMode.Random } part && !ConfigPartRandom.HasQuality(part.quality) && !HasOwnQuality(part)
           select gain.Wrong($"needs a quality that is in Data/Config/PartRandom.xml, 0 to {ConfigPartRandom.bestQuality}"),
        .. from side in values.Of<InfoPlayerRenown>(nameof(InfoPlayerRenown.name))
           where DataPlayerRenownList.LoadGifts(side.text) is null
           select side.Wrong($"has no gifts: Data/Define/{DataPlayerRenownList.GiftsOf(side.text)}.xml is missing"),
        .. from permission in values.Of<InfoPlayerPermission>(nameof(InfoPlayerPermission.name))
           where permission.record.ownIcon == null
           select permission.Wrong("has no picture: art/names.txt gives GUI/PlayerPermissionIcon one"),
        .. from state in values.Of<InfoVarSet>(nameof(InfoVarSet.name))
           let isSeason = state.value.outer?.Name == nameof(InfoForgeFormula.scStateSet)
           where (isSeason || state.value.outer?.Name == nameof(InfoForgeFormula.stateSet)) && InfoPlayerState.Get(state.text)?.isSc != isSeason
           select state.Wrong($"is not in Data/Define/{(isSeason ? "ScPlayerState" : "PlayerState")}.xml"),
        .. GiftCodes(),
        .. Fuel(values),
        .. FreeStars(values),
        .. Packages(values),
    ];

    /// <param name="isLoot">The part of an errand is found by chance.</param>
    private static IEnumerable<string> Problems(InfoReward gain, bool isLoot, string file)
    {
        if (_notGiven.Contains(gain.clazz))
            yield return "can be shown, but nobody would get it";
        if (isLoot && gain.clazz is not (RewardClazz.Part or RewardClazz.Blueprint))
            yield return "is never found: <Loot> is a Part or a Blueprint, and <Reward> gives all else";
        if (!isLoot && gain is { clazz: RewardClazz.Part, partMode: RewardPartMode._Error, name: "" })
            yield return "gives no part: partMode says how it is named";
        if (gain is { partMode: RewardPartMode.Random, quality: >= 0 } or { randomMinAmout: > 0 }
            && file.StartsWith("Data/Define/" + DataPlayerRenownList.GiftsOf(""), StringComparison.Ordinal))
            yield return "is left to chance, but gifts for renown are the same for everybody";
    }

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
    private static IEnumerable<Mistake> FreeStars(List<XmlValue> values) =>
        from allowed in values.Of<ConfigPartQuality.SOperEnable>(nameof(ConfigPartQuality.SOperEnable.quality))
        where allowed is { record.starUp: true, value.owner: ConfigPartQuality.SOperEnables }
        let first = allowed.record.quality
        from quality in Enumerable.Range(first, Math.Max(0, ConfigPartRandom.bestQuality - first) + 1)
        where ((ConfigPartQuality.SOperEnables)allowed.value.owner!).Get(quality) == allowed.record && ConfigPartGrowth.GetMaxStar(quality) > 0
            && !Array.Exists(ConfigPartPrice._.StarUpConsume, price => price.quality == quality)
        select allowed.Tell($"starUp=\"true\" makes stars free for quality=\"{quality}\": Data/Config/PartPrice.xml has no <StarUpConsume> for it");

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
