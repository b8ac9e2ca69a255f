/// <summary>One place of a ship, and the spare part that would do better there.</summary>
public sealed record CoreCustomUnitPartAnalyticSlotInfo(CustomUnit unit, Slot slot, DataPart suggest)
{
    public DataPart? curPart => slot.partPlugin.Live()?.dataPart;

    /// <summary>What the ship's score gains at once.</summary>
    public int gain { get; } = suggest.ScoreAt(suggest.level + CoreFleetSuggestPartChange.LevelUp(unit, suggest).levelAdd)
        - (slot.partPlugin.Live()?.dataPart?.score ?? 0);
}

/// <summary>Looks through the store for what fills an empty place of the fleet, or is better than a part without stars. Changes nothing.</summary>
public static class CoreCustomUnitPartAnalyticFleet
{
    /// <summary>What is worth telling. What other modules are good for is up to the player.</summary>
    private static readonly PartSub[] _told =
        [PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ModuleArmor, PartSub.ModuleCarrierLight, PartSub.ModuleHero];

    public static List<CoreCustomUnitPartAnalyticSlotInfo> AnalyzeFleet()
    {
        var places = (from ship in ZTFleetUseEditorUIEvent.ships
                      from slot in PartFitting.OpenPlaces(ship)
                      where _told.Contains(slot.slotEnable)
                      select new Place(ship, slot, slot.partPlugin.Live()?.dataPart)).ToList();
        List<CoreCustomUnitPartAnalyticSlotInfo> found = [];

        // The best one has the first choice, but empty places are for guns that fight before they are for those that dig.
        foreach (var part in WorldData.parts.all.Values.Where(static part => !part.isInstalled && !part.isLock)
            .OrderBy(static part => part.isSim).ThenByDescending(static part => part.genericScore))
        {
            if (places.Where(place => place.Wants(part)).MinBy(static place => place.present?.genericScore ?? -1) is not { } place)
                continue;
            places.Remove(place);
            found.Add(new(place.ship, place.slot, part));
        }

        return [.. found.OrderByDescending(static place => place.gain)];
    }

    private sealed record Place(CustomUnit ship, Slot slot, DataPart? present)
    {
        public bool Wants(DataPart part) => part.sub == slot.slotEnable && (present is null || IsBetter(part, present)) && PartFitting.MayCome(part, ship, out _);

        /// <summary>Also at once: where the money doesn't reach for its levels, it would only make the ship weaker.</summary>
        private bool IsBetter(DataPart part, DataPart present) =>
            present.star == 0 && part.isSim == present.isSim && part.genericScore > present.genericScore
            && part.ScoreAt(part.level + CoreFleetSuggestPartChange.LevelUp(ship, part).levelAdd) >= present.score;
    }
}
