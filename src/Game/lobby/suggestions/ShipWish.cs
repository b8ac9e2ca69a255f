/// <summary>What a ship of the fleet waits for that its commander decides: a star, for the hull or for a part that can't grow without one, or a lesson for the crew.</summary>
/// <param name="answer">The word on its button.</param>
/// <param name="grant">Opens the window for it, or does it at once, and says when that is over.</param>
/// <param name="gain">What it adds to the score.</param>
/// <param name="done">What to tell the player then, where no window has shown it.</param>
public record ShipWish(string text, string answer, Action<Action> grant, string price = "", int gain = 0, string done = "")
{
    private const string Texts = "FleetSuggest";
    private const float NearlyEnough = 0.67f;

    /// <summary>Metal is good for a hull or for guns: the player chooses, unless somebody can't grow without it. Lessons cost nothing.</summary>
    public static ShipWish[] All() =>
        [.. (HeldBackStar() is { } held ? (ShipWish?[])[held, Lesson()] : [HullStar(), GunStar(), Lesson()]).OfType<ShipWish>()];

    /// <summary>Whoever can't grow without a star comes before those who would only like one.</summary>
    public static ShipWish? Star() => HeldBackStar() ?? HullStar();

    private static ShipWish? HeldBackStar()
    {
        if (AllStars(HeldBack(), "PartStars") is { } all)
            return all;
        if (HeldBack().FirstOrDefault(PartInfoOperButtonInfoStarUp.IsPossible) is not { } held)
            return null;
        var part = UnitSources.GetPart(held)!;
        var carrier = (CustomUnit)part.unit!;
        return OneStar(part, part == carrier.rootPart ? Say("ShipStar", carrier.nickName) : Say("PartStar", part.nameText, carrier.nickName));
    }

    private static ShipWish? HullStar() =>
        ShipStars.Next() is var rising && rising != null ? OneStar(rising.rootPart!, Say("Stars", rising.nickName)) : null;

    private static ShipWish OneStar(Part part, string text) => new(text, VaelLocalization.GetUI(Texts, "GiveStar"),
        then => MessageBoxPartStarUp.ShowWindow(part, () => CoreFleetSuggestUpgradeCustomUnit.ShowLevels((CustomUnit)part.unit!)).SetExitCallback(_ => then()),
        Price(PartInfoOperButtonInfoStarUp.Costs(part.dataPart!)), GainOfStar(part.dataPart!));

    private static int GainOfStar(DataPart part)
    {
        var grown = part.Clone();
        grown.star++;
        return grown.score - part.score;
    }

    /// <summary>A fleet may have twenty parts that wait for their next star. As many as can be paid have it with one touch.</summary>
    private static ShipWish? AllStars(IEnumerable<DataPart> rising, string text)
    {
        var (parts, price) = (new List<DataPart>(), new ConsumeList());
        foreach (var part in rising)
        {
            ConsumeList sum = [.. price, .. PartInfoOperButtonInfoStarUp.Costs(part)];
            sum = sum.Merge(depthCopy: true);
            if (!sum.isAllBalanceEnoughOrPicked)
                continue;
            price = sum;
            parts.Add(part);
        }

        return parts.Count < 2 ? null : new(Say(text, parts.Count), VaelLocalization.GetUI(Texts, "GiveStars"), GiveAll,
            Price(price), parts.Sum(GainOfStar), Say("GivenStars", parts.Count));

        void GiveAll(Action then)
        {
            var given = 0;
            while (given < parts.Count && IsGiven(parts[given]))
                given++;
            if (given == 0)
                return;
            CoreFleetSuggestShip.staying.ForEach(CoreFleetSuggestUpgradeCustomUnit.ShowLevels);
            ZTAudioPlayer.PlayOneShot(ZTAudio.LevelUp);
            then();
        }

        static bool IsGiven(DataPart part)
        {
            if (part.DTRL_StarUp(PartInfoOperButtonInfoStarUp.Costs(part)) is null or { isError: true })
                return false;
            UnitSources.GetPart(part)!.SetStar(part.star);
            return true;
        }
    }

    private static ShipWish? Lesson() => Learner() is var learning && learning != null
        ? new(Say("CrewPoint", learning.nickName), VaelLocalization.GetUI(Texts, "Teach"),
            then => CrewWindow.Open(learning).SetExitCallback(_ => then()))
        : null;

    private static CustomUnit? Learner() => CoreFleetSuggestShip.staying.Find(static ship => CrewPoints.CountLeft(ship.dataCustomUnit!) > 0);

    /// <summary>As long as no gun is ahead of the hulls, and none of them has nearly enough metal for its own.</summary>
    private static ShipWish? GunStar()
    {
        if (HeldBack().Any())
            return null;
        if (FinerPart.Wish() is { } finer)
            return finer;
        if (NearStar() != null && ShipStars.Next() == null)
            return null;
        var most = CoreFleetSuggestShip.staying.Select(static ship => ship.rootPart!.dataPart!.star).DefaultIfEmpty().Min();
        var guns = stayingParts
            .Where(part => part is { sub: PartSub.WeaponHeavy, isSim: false } && part.star <= most && PartInfoOperButtonInfoStarUp.IsPossible(part))
            .ToLookup(static part => part.star);
        if (guns.MinBy(static like => like.Key) is not { } least)
            return null;
        var gun = UnitSources.GetPart(least.First())!;
        return AllStars(least, "GunStars") ?? OneStar(gun, Say("GunStar", gun.nameText, ((CustomUnit)gun.unit!).nickName));
    }

    /// <summary>What metal should be kept for. Empty where it buys something now.</summary>
    public static string savingText => NearStar() is var next && next != null && !Array.Exists(All(), static wish => wish.price != "")
        ? Say("SaveForStar", next.nickName, TextUtils.Listed(PartInfoOperButtonInfoStarUp.Costs(next.rootPart!.dataPart!).Select(static cost => cost.desc)))
        : "";

    /// <summary>Most of the metal is there for the next star of its hull.</summary>
    private static CustomUnit? NearStar() => CoreFleetSuggestShip.staying.Find(static ship => IsNearStar(ship.rootPart!.dataPart!));

    private static bool IsNearStar(DataPart hull)
    {
        var costs = PartInfoOperButtonInfoStarUp.Costs(hull);
        costs.AmountMul(NearlyEnough);
        return !PartInfoOperButtonInfoStarUp.IsAtMaxStar(hull) && WorldData.playerBase.level >= ConfigMisc._.StarUpOpenLevelCondition
            && costs.isAllBalanceEnoughOrHasPickable;
    }

    /// <summary>Metal that is nearly enough for a hull isn't spent on its guns.</summary>
    private static IEnumerable<DataPart> HeldBack()
    {
        var parts = PartInfoOperButtonInfoStarUp.HeldBack(stayingParts).ToArray();
        return Array.Exists(parts, static part => IsHull(part) && IsNearStar(part) && !PartInfoOperButtonInfoStarUp.IsPossible(part))
            ? parts.Where(IsHull) : parts;

        static bool IsHull(DataPart part) => part.sub == PartSub.MainFrame;
    }

    /// <summary>Nobody gives a star to what he is told to change for something better.</summary>
    private static IEnumerable<DataPart> stayingParts =>
        CoreFleetSuggestShip.staying.SelectMany(CoreFleetSuggestUpgrade.PartsOf).Except(ZTMsgBoxFleetSuggest.leavingParts);

    /// <summary>No page shows how much metal there is, so the price does.</summary>
    internal static string Price(ConsumeList costs) => string.Join("  ", costs.Select(static cost =>
        cost is ConsumePlayerItem metal ? $"{metal.ToAmountChange()!.iconPrefix} {metal.balance:N0} / {metal.amount:N0}" : cost.StateText()));

    private static string Say(string name, params object[] values) => VaelLocalization.FormatUIType(Texts, name, values);
}
