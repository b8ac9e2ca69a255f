/// <summary>Ships that carry all parts in turn: each part is in many battles, and a new one comes in by itself.</summary>
public sealed record MixedFleet() : Fleet("mixed", _ => default)
{
    /// <summary>Who has waited longest comes first.</summary>
    private readonly List<PartDefine.Item> _parts = Parts();

    /// <summary>
    /// To learn the places of a hull it must be built, so each is looked at once and remembered.
    /// </summary>
    private readonly Dictionary<PartDefine.Item, (string name, PartSub kind)[]> _places = [];

    public override void Build(InfoMissionList.Mission mission)
    {
        for (var i = 0; i < size; i++)
        {
            var ship = new DataCustomUnit(ZTWorldData.parts) { nickName = $"Mixed {i}" };
            ZTWorldData.customUnits.AddInList(ship);
            // The part that has waited longest chooses the hull, not the other way round:
            // otherwise a part that fits few hulls could wait for long. That part is sure to get a
            // place below, as none of its kind that fits this hull stands before it.
            var first = _parts.Find(part => part.partSub != PartSub.MainFrame && _parts.Exists(hull => Takes(hull, part)));
            var hull = _parts.Find(hull => Takes(hull, first!))!;
            Install(ship, "", hull);
            // A place for which no part fits stays empty.
            foreach (var (name, kind) in PlacesOf(hull))
                if (_parts.Find(part => part.partSub == kind && Fits(hull, part)) is { } next)
                    Install(ship, name, next);
        }
    }

    private void Install(DataCustomUnit ship, string slot, PartDefine.Item definition)
    {
        // To the end of the queue: this is what makes the parts take turns, within a fleet and
        // from battle to battle.
        _parts.Remove(definition);
        _parts.Add(definition);
        var place = new UnitPlan.Place(isRoot: slot == "") { name = definition.name, slotName = slot };
        var part = place.CreatePart()!;
        part.level = 1;
        place.Install(part, ship, ship.id);
    }

    private bool Takes(PartDefine.Item hull, PartDefine.Item part) =>
        hull.partSub == PartSub.MainFrame && Fits(hull, part) && Array.Exists(PlacesOf(hull), place => place.kind == part.partSub);

    /// <summary>
    /// A part without a list of hulls fits all of them: null is not false.
    /// </summary>
    private static bool Fits(PartDefine.Item hull, PartDefine.Item part) => part.limitMainFrame?.Contains(hull.name) != false;

    private (string name, PartSub kind)[] PlacesOf(PartDefine.Item hull)
    {
        if (_places.TryGetValue(hull, out var known))
            return known;
        // Built only to read its slots, also those of inactive objects, and destroyed at once so
        // that it doesn't stay in the scene.
        var built = Part.CreateSinglePartForData(new DataPart(hull))!.sceneObject;
        _places[hull] = known = [.. built.GetAllBelow<Slot>(inactive: true).Where(slot => slot.IsUnlock(0, 1, null)).Select(slot => (slot.name, slot.slotEnable))];
        built.DestroyImmediate();
        return known;
    }

    private static List<PartDefine.Item> Parts()
    {
        var all = new List<PartDefine.Item>();
        // Sorted by name, so that the first turn doesn't depend on the order of the tables.
        PartDefine.TraversalEvent(all.Add);
        // Fortresses stay where they are, and battles without an end.
        return [.. all.Where(part => part.doc.SelectSingleNode("//Engine/@moveSpeed")?.Value != "0").OrderBy(part => part.name, StringComparer.Ordinal)];
    }
}
