/// <summary>One place of a ship, and the part of the store that would do better there.</summary>
public class CoreCustomUnitPartAnalyticSlotInfo(CustomUnit unit, Slot slot)
{
    public readonly CustomUnit unit = unit;
    public readonly Slot slot = slot;

    public DataPart? suggest { get; private set; }

    public DataPart? curPart => slot.partPlugin.Live()?.dataPart;

    /// <summary>From which grade to which, where there is a difference.</summary>
    public string gradeText =>
        suggest is { genericScoreLevel: var better } && rival is { genericScoreLevel: var grade } && grade != better ? $"{grade} \u2192 {better}" : "";

    internal bool isEmpty => suggest is null && curPart is null;
    internal bool isIdle => curPart is { } part && CoreCustomUnitPartAnalytic.IsIdle(part);

    /// <summary>
    /// Takes a part that beats the present one. Nobody gives up a part with stars, a gun for fights against one for rocks, or a module that does
    /// something else than the new one.
    /// </summary>
    internal bool Offer(DataPart part)
    {
        if (curPart is { star: > 0 } or { sub: PartSub.ModuleDefence or PartSub.ModuleNormal }
            || (suggest ?? rival) is { } present && (part.isSim != present.isSim || !IsBetter(part, present)))
            return false;
        suggest = part;
        return true;
    }

    /// <summary>Of two with the same score the finer one is better: its traits come on top.</summary>
    private static bool IsBetter(DataPart part, DataPart other) => (part.genericScore, part.quality).CompareTo((other.genericScore, other.quality)) > 0;

    /// <summary>What a new part must beat. An idle one gives way to any.</summary>
    private DataPart? rival => isIdle ? null : curPart;
}

/// <summary>Looks through the store for parts that would make ships better. Changes nothing.</summary>
public static class CoreCustomUnitPartAnalytic
{
    /// <summary>What is worth telling, in this order.</summary>
    private static readonly PartSub[] _told =
    [
        PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ModuleArmor, PartSub.ModuleCarrierLight, PartSub.ModuleHero,
        PartSub.ModuleDefence, PartSub.ModuleNormal,
    ];

    /// <summary>Whether it is a mining gun while the next mission wants no ore: it would hardly scratch a ship.</summary>
    internal static bool IsIdle(DataPart part) =>
        part.isSim && !InfoMission.defaultMissionList.missions.Any(m => m.id == WorldData.states.GetInt("MissionPass") + 1 && m.quest.quest == "MineCollect");

    /// <param name="useNewPartOnly">Only parts that the player has not looked at, and those that wait for the place of an idle one.</param>
    public static List<CoreCustomUnitPartAnalyticSlotInfo> Analyze(IEnumerable<CustomUnit> units, bool useNewPartOnly)
    {
        var places = (from unit in units
                      from slot in unit.rootPart!.sceneObject.GetAllBelow<Slot>(inactive: true)
                      where slot.IsUnlock(unit.rootPart!.star, unit.rootPart.level)
                      select new CoreCustomUnitPartAnalyticSlotInfo(unit, slot)).ToLookup(place => place.slot.slotEnable);
        // Guns for fights first: empty places are theirs.
        foreach (var part in WorldData.parts.all.Values.OrderBy(part => part.isSim))
        {
            if (part.isInstalled || part.isLock || IsIdle(part))
                continue;
            // An empty place before a better part for another one.
            var isKnown = useNewPartOnly && !part.isNew;
            var fitting = places[part.sub]
                .Where(place => (!isKnown || place.isIdle) && PartFitting.MayCome(part, place.unit, out _) && !IsComing(part, place.unit))
                .ToArray();
            // A good captain commands: in another seat he would be half of himself.
            if (part.sub == PartSub.ModuleHero && Array.Exists(fitting, place => place.slot.isCaptainHero && place.Offer(part)))
                continue;
            if (Array.Find(fitting, place => place.isEmpty) is { } free)
                free.Offer(part);
            else
                Array.Exists(fitting, place => place.Offer(part));
        }

        return [.. _told.SelectMany(kind => places[kind]).Where(place => place.suggest is not null)];

        // Nobody commands a ship together with himself.
        bool IsComing(DataPart captain, CustomUnit unit) =>
            captain.sub == PartSub.ModuleHero && places[captain.sub].Any(place => place.unit == unit && place.suggest?.name == captain.name);
    }
}
