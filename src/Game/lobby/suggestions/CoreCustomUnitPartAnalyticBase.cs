/// <summary>Looks through the store for what fills an empty place of some ships, or is better than a part without stars. Changes nothing.</summary>
public abstract class CoreCustomUnitPartAnalyticBase
{
    /// <summary>What is worth telling. What other modules are good for is up to the player.</summary>
    public static readonly PartSub[] resultTypeList =
        [PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ModuleArmor, PartSub.ModuleCarrierLight, PartSub.ModuleHero];

    /// <summary>What brings most comes first.</summary>
    public List<CoreCustomUnitPartAnalyticSlotInfo> suggestResult { get; private set; } = [];

    /// <summary>True when something was found.</summary>
    protected bool Analyze(CustomUnit[] ships, bool useNewPartOnly)
    {
        suggestResult = [];
        if (!GameClient.isLoginOK || ships is not [var leader, ..])
            return false;
        var places = (from ship in ships
                      from slot in PartFitting.OpenPlaces(ship)
                      where resultTypeList.Contains(slot.slotEnable)
                      select new CoreCustomUnitPartAnalyticSlotInfo(ship, slot)).ToList();

        // The best one has the first choice. Of two alike it is the one that will be stronger with the levels that are offered with it, then the one
        // that has grown. But empty places are for guns that fight before they are for those that dig.
        foreach (var part in WorldData.parts.all.Values.Where(part => !part.isInstalled && !part.isLock && (part.isNew || !useNewPartOnly))
            .OrderBy(static part => part.isSim).ThenByDescending(static part => part.genericScore)
            .ThenByDescending(part => CorePartOper.ScoreThen(leader, part)).ThenByDescending(static part => part.score))
            Offer(part, places.Where(place => place.slot.slotEnable == part.sub && PartFitting.MayCome(part, place.unit, out _)));
        suggestResult = [.. places.Where(static place => place.hasSuggest).OrderByDescending(static place => place.gain)];
        return suggestResult.Count > 0;
    }

    /// <summary>Where least would be lost.</summary>
    private static void Offer(DataPart part, IEnumerable<CoreCustomUnitPartAnalyticSlotInfo> places)
    {
        foreach (var place in places.OrderBy(static place => place.cur is { isSim: false }).ThenBy(static place => place.cur?.genericScore ?? -1))
            if (place.CheckSuggest_Empty(part) || place.CheckSuggest_Better(part))
                return;
    }
}

/// <summary>For the ships that fly now.</summary>
public class CoreCustomUnitPartAnalyticFleet : CoreCustomUnitPartAnalyticBase
{
    public bool AnalyzeFleet() => Analyze(ZTFleetUseEditorUIEvent.ships, useNewPartOnly: false);
}

/// <summary>For one ship, from what has just come in.</summary>
public class CoreCustomUnitPartAnalyticSingle : CoreCustomUnitPartAnalyticBase
{
    public bool Analyze(CustomUnit unit) => Analyze([unit], useNewPartOnly: true);
}
