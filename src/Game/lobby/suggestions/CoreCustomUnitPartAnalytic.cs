/// <summary>One place of a ship, and the part of the store that would do better there.</summary>
/// <param name="credit">As if the player had so much more money for levels.</param>
public class CoreCustomUnitPartAnalyticSlotInfo(CustomUnit unit, Slot slot, int credit = 0)
{
    /// <summary>Nobody changes a part that works for one of the same quality with a small trait more.</summary>
    private const int Trifle = 15;

    /// <summary>A gain that is worth a word, and one that is worth the loss of stars.</summary>
    private const float Notably = 1.05f, Clearly = 1.1f;

    /// <summary>What has such a share of the levels that it can have counts as grown, and so much more than what has less.</summary>
    private const float GrownShare = 0.85f, GrownFactor = 1.3f;

    /// <summary>Modules and shields do different things. Only one of so much higher quality is worth the place of one of another kind.</summary>
    private const int MuchFiner = 2;

    public readonly CustomUnit unit = unit;
    public readonly Slot slot = slot;

    public DataPart? suggest { get; private set; }

    /// <summary>The ship at home that the part comes from. Null for one of the store.</summary>
    public CustomUnit? giver => suggest is { isInstalled: true } part && part.installOn != unit.customUnitId ? UnitSources.GetCustomUnit(part.installOn) : null;

    public DataPart? curPart => slot.partPlugin.Live()?.dataPart;

    /// <summary>The quality of what is finer than the present part. Of captains it counts in any case.</summary>
    public string qualityText => suggest is { quality: var quality, sub: var kind } && (kind == PartSub.ModuleHero || rival?.quality < quality)
        ? VaelLocalization.FormatUIType("FleetSuggest", kind == PartSub.ModuleHero ? "CaptainQuality" : "PartQuality", ZTUtils.QualityTextColor(quality)) : "";

    /// <summary>A miner keeps its drill: there is always ore somewhere.</summary>
    internal bool isIdle => unit.unitSimType != UnitSimType.Mine && curPart is { } part && CoreCustomUnitPartAnalytic.IsIdle(part);

    /// <summary>The part that is here has grown meanwhile, or the money is gone: nobody would suggest the new one now.</summary>
    public bool isOutgrown => suggest is { } part && Gain(part, rival) <= 0;

    /// <summary>The score shows that it makes a difference. It says nothing of drills and captains.</summary>
    internal bool isWorthTelling => suggest is not null
        && (curPart is null || isIdle || suggest is { isSim: true } or { sub: PartSub.ModuleHero } || Raised(suggest) >= Raised(curPart) * Notably);

    /// <summary>How many levels the new part can have at once.</summary>
    public int levelsAtOnce => CoreFleetSuggestPartChange.LevelUp(unit, suggest!, credit).levelAdd;

    /// <summary>What the score of the ship gains when the new part comes with so many levels.</summary>
    public int ScoreGain(int levels) => suggest is { } part ? part.ScoreAt(part.level + levels) - (curPart?.score ?? 0) : 0;

    /// <summary>
    /// What the ship would gain with the part here; 0 where the present one stays. Nobody gives up a part of a set, a gun for fights against one for
    /// rocks, attackers against guards, or what does something else than the new one; one with stars only for what beats it without any. Idle parts
    /// are given up, whatever they are.
    /// </summary>
    internal float Gain(DataPart part) => Gain(part, suggest ?? rival);

    internal void Take(DataPart part) => suggest = part;

    internal int countOfCards => unit.allParts.SelectMany(static part => part.skillInfoList.skillInfos)
        .Where(static skill => skill.valid && skill.infoSkill.isUseModeCard).DistinctBy(static skill => skill.name).Count();

    /// <summary>Of several cards of one name a ship uses only the best, and who launches wings needs hangars.</summary>
    internal bool UsesAllCardsOf(DataPart captain) => PartDefine.GetSkills(captain.name).All(card =>
        (card.controller.clazz != nameof(SkillQunLangXiaoYing) || unit.moduleCarriers.Count > 0)
        && !unit.allParts.Any(part => part != slot.partPlugin && part.skillInfoList.skillInfos.Exists(skill => skill.name == card.name)));

    private float Gain(DataPart part, DataPart? present)
    {
        if (rival is { } fitted && IsKept(fitted, part) || present is not null && part.isSim != present.isSim)
            return 0;
        var gain = WorthInStore(part) - (present is null ? 0 : WorthInStore(present));
        if (present is not null && present == rival)
        {
            if (!IsBetter(part, present, by: part.quality > present.quality ? 0 : Trifle))
                return 0;

            // A finer one is worth its levels, also where it would be no match without them.
            gain = Worth(part) - WorthHere(present);
            if (gain <= 0 && part.quality > present.quality)
                gain = (Raised(part) - Raised(present)) / 2f;
        }

        return MathF.Max(0, gain) * boost;
    }

    /// <summary>Whatever it would gain, the ship keeps this part.</summary>
    private bool IsKept(DataPart fitted, DataPart part) => fitted.quality == PartQuality.Set10
        || fitted.star > 0 && Raised(part) < Raised(fitted) * Clearly
        || HasOtherTask(part, fitted) && (isHangar || fitted.star > 0 || part.quality < fitted.quality + MuchFiner);

    /// <summary>
    /// With the levels that it can have at once: a fine part that stays at the first one is no match for a grown one. As they cost something,
    /// they count half; not so for captains, who are worth it.
    /// </summary>
    private float Worth(DataPart part)
    {
        if (part.isSim)
            return part.genericScore;
        var raised = Raised(part);
        return part.sub == PartSub.ModuleHero ? raised + part.quality : (part.ScoreAt(part.level) + raised) / 2f;
    }

    /// <summary>Among parts of the store: what has its levels already comes first, then what will be best, or its levels would be paid in vain.</summary>
    private float WorthInStore(DataPart part)
    {
        if (part.isSim || part.sub == PartSub.ModuleHero)
            return Worth(part);
        return Raised(part) * (part.level >= HighestLevel(part) * GrownShare ? GrownFactor : 1);
    }

    /// <summary>It will have its levels anyway, and no offer should be gone once it has them.</summary>
    private float WorthHere(DataPart present) => present.isSim || present.sub == PartSub.ModuleHero ? Worth(present) : Raised(present);

    /// <summary>Its score with all levels that it can have at once. The present part could have them, too.</summary>
    private int Raised(DataPart part) => part.ScoreAt(HighestLevel(part));

    private int HighestLevel(DataPart part) => part.level + CoreFleetSuggestPartChange.LevelUp(unit, part, credit).levelAdd;

    /// <summary>Some hulls make more of their guns than others.</summary>
    private float boost
    {
        get
        {
            var bonus = slot.slotEnable switch
            {
                PartSub.WeaponHeavy => CharType.WeaponHeavyAttackAddPercent,
                PartSub.WeaponLight => CharType.WeaponLightAttackAddPercent,
                _ => CharType.None,
            };
            unit.rootPart!.charList.GetCharGain(bonus, out float percent);
            return 1 + percent / 100;
        }
    }

    private bool isHangar => slot.slotEnable is PartSub.ModuleCarrierLight or PartSub.ModuleCarrierHeavy;

    /// <summary>Scores don't tell what a wing is for, whether a shield is thick or soon back, or what a module or the skill of a gun does.</summary>
    internal static bool HasOtherTask(DataPart part, DataPart other) => part.sub switch
    {
        PartSub.ModuleCarrierLight or PartSub.ModuleCarrierHeavy => PartDefine.GetPositionCategory(part.name) != PartDefine.GetPositionCategory(other.name),
        PartSub.ShieldGen or PartSub.ModuleDefence or PartSub.ModuleNormal => part.name != other.name,
        PartSub.WeaponHeavy or PartSub.WeaponLight => part.name != other.name && PartDefine.GetItem(other.name)?.nodeFixSkillList is { HasChildNodes: true },
        _ => false,
    };

    private static bool IsBetter(DataPart part, DataPart other, int by) =>
        part.genericScore == other.genericScore ? part.quality > other.quality : part.genericScore > other.genericScore + by;

    /// <summary>What a new part must beat. An idle one gives way to any.</summary>
    private DataPart? rival => isIdle ? null : curPart;
}

/// <summary>Looks through the store, and the ships that stay at home, for parts that would make others better. Changes nothing.</summary>
public static class CoreCustomUnitPartAnalytic
{
    /// <summary>What is worth telling; of equal gains in this order.</summary>
    private static readonly PartSub[] _told =
    [
        PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ModuleArmor, PartSub.ModuleCarrierLight, PartSub.ModuleCarrierHeavy,
        PartSub.ModuleHero, PartSub.ModuleDefence, PartSub.ModuleNormal,
    ];

    /// <summary>Whether it is a mining gun while the next mission wants no ore: it would hardly scratch a ship.</summary>
    internal static bool IsIdle(DataPart part) => part.isSim && !isOreWanted;

    /// <summary>By the next mission.</summary>
    internal static bool isOreWanted =>
        InfoMission.defaultMissionList.missions.Any(m => m.id == WorldData.states.GetInt("MissionPass") + 1 && m.quest.quest == "MineCollect");

    /// <summary>Only miners keep their drills: nobody is led to pay for levels that come off again with the ore aboard.</summary>
    internal static bool IsBorrowed(DataPart part, CustomUnit ship) => part.isSim && ship.unitSimType != UnitSimType.Mine;

    /// <param name="useNewPartOnly">Only parts that the player has not looked at, and those that wait for the place of an idle one.</param>
    /// <param name="credit">As if the player had so much more money for levels.</param>
    public static List<CoreCustomUnitPartAnalyticSlotInfo> Analyze(IEnumerable<CustomUnit> units, bool useNewPartOnly, int credit = 0)
    {
        var places = (from unit in units
                      from slot in PartFitting.OpenPlaces(unit)
                      select new CoreCustomUnitPartAnalyticSlotInfo(unit, slot, credit)).ToLookup(place => place.slot.slotEnable);
        var atHome = CoreFleetSuggestShip.lenders.Except(units.Select(static unit => unit.customUnitId)).ToHashSet();

        // Guns for fights first: empty places are theirs.
        foreach (var part in WorldData.parts.all.Values.OrderBy(part => part.isSim))
        {
            if (part.isInstalled && !CanLeaveHome(part) || part.isLock || IsIdle(part))
                continue;
            var isKnown = useNewPartOnly && !part.isNew;
            var fitting = places[part.sub]
                .Where(place => (!isKnown || place.isIdle) && PartFitting.MayCome(part, place.unit, out _) && !IsDouble(part, place))
                .ToArray();
            if (part.sub == PartSub.ModuleHero)
            {
                // A good captain commands: in another seat he would be half of himself. Of equals he goes to who has the fewest cards to play.
                fitting = Preferred(fitting, part, static place => place.slot.isCaptainHero);
                fitting = [.. Preferred(fitting, part, place => place.UsesAllCardsOf(part)).OrderBy(static place => place.countOfCards)];
            }

            if (fitting.MaxBy(place => place.Gain(part)) is { } best && best.Gain(part) > 0)
                (LikeBeside(best, part) ?? best).Take(part);
        }

        return [.. _told.SelectMany(kind => places[kind]).Where(static place => place.isWorthTelling)];

        // Ships keep their captains, and miners what they dig with.
        bool CanLeaveHome(DataPart part) => atHome.Contains(part.installOn) && part is { isSim: false, sub: not PartSub.ModuleHero };

        static CoreCustomUnitPartAnalyticSlotInfo[] Preferred(
            CoreCustomUnitPartAnalyticSlotInfo[] places, DataPart part, Func<CoreCustomUnitPartAnalyticSlotInfo, bool> isGood) =>
            Array.FindAll(places, place => isGood(place) && place.Gain(part) > 0) is { Length: > 0 } good ? good : places;

        // A finer gun takes the place of its like, unless that is finer than what would go: two of a kind would be weak against the same enemies.
        CoreCustomUnitPartAnalyticSlotInfo? LikeBeside(CoreCustomUnitPartAnalyticSlotInfo best, DataPart part) =>
            best.curPart is not { } leaving || best.isIdle || part.sub is not (PartSub.WeaponHeavy or PartSub.WeaponLight) ? null
                : places[part.sub].FirstOrDefault(place => place.unit == best.unit && place.curPart is { } like && like.name == part.name
                    && like.quality <= leaving.quality && place.Gain(part) > 0);

        // Nobody commands a ship together with himself, and two modules of a kind count as one.
        bool IsDouble(DataPart part, CoreCustomUnitPartAnalyticSlotInfo place) =>
            part.sub is PartSub.ModuleHero or PartSub.ModuleDefence or PartSub.ModuleNormal
            && places[part.sub].Any(other => other != place && other.unit == place.unit && (other.suggest ?? other.curPart)?.name == part.name);
    }
}
