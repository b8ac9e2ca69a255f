/// <summary>Holds ready-made ships against their hulls: each part needs a slot, and one of its kind.</summary>
internal static class SlotCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values)
    {
        var ships = values.Where(v => v.record is UnitPlan.Place).GroupBy(v => v.file).ToList();
        var hulls = ships.ToDictionary(s => s.Key, s => SlotsOf(s));

        // Hulls need not show what lies inside of them: only kinds are compared that some hull has.
        var kinds = hulls.Values.SelectMany(slots => slots.Values).Select(slot => slot.slotEnable).ToHashSet();
        return
        [
            .. Towers(values, ships),
            .. from place in values.Of<UnitPlan.Place>(nameof(UnitPlan.Place.quality))
               where !place.record.fromTemplate && !ConfigPartRandom.HasQuality(place.record.quality)
               select place.Wrong($"must be one of those in Data/Config/PartRandom.xml, 0 to {ConfigPartRandom.bestQuality}: fromTemplate=\"true\" gives all others"),
            .. from ship in ships
               where !ship.Any(value => value.record is UnitPlan.Place { isRoot: true })
               select new Mistake(ship.Key, 0, "has no <Root>: without a hull nobody gets this ship"),
            .. from ship in ships
               where ship.Key.StartsWith("Data/Define/PrefabUnit/", StringComparison.Ordinal) // players choose their own captains
               from seat in hulls[ship.Key]
               where seat.Value.isCaptainHero && !ship.Any(value => ((UnitPlan.Place)value.record!).slotName == seat.Key)
               select new Mistake(ship.Key, 0, $"has no captain in {seat.Key}: it would drift and never fire"),
            .. from ship in ships
               from same in ship.Where(value => value.member?.Name == nameof(UnitPlan.Place.slotName)).GroupBy(value => value.text)
               from second in same.Skip(1)
               select new Mistake(ship.Key, second.line, $"slotName=\"{same.Key}\" stands here for the second time"),
            .. from ship in ships
               where hulls[ship.Key].Count > 0
               from value in ship
               where value.member?.Name == nameof(UnitPlan.Place.slotName)
               let part = PartOf((UnitPlan.Place)value.record!)
               where part is not null && kinds.Contains(part.partSub)
               let problem = Complain(value.text, part, hulls[ship.Key]) ?? ComplainOfStranger(part, ship)
               where problem is not null
               select new Mistake(ship.Key, value.line, $"slotName=\"{value.text}\" {problem}"),
        ];
    }

    private static IEnumerable<Mistake> Towers(List<XmlValue> values, List<IGrouping<string, XmlValue>> ships) =>
        from tower in values.Of<DataSubUnit>(nameof(DataSubUnit.slotName))
        let hull = TemplateOf(ships.Find(ship => ship.Key == tower.value.file))
        where hull != null
        let places = hull.GetAllBelow<PrefabUnitSubUnitSlot>(inactive: true).ConvertAll(slot => slot.name)
        where !places.Contains(tower.text)
        select tower.Wrong($"is no place for a tower on this hull{Suggestion.For(tower.text, places)}");

    private static string? Complain(string slotName, PartDefine.Item part, Dictionary<string, Slot> slots) =>
        !slots.TryGetValue(slotName, out var slot) ? $"is no slot of this hull{Suggestion.For(slotName, slots.Keys)}"
        : slot.slotEnable != part.partSub ? $"takes {slot.slotEnable}, but {part.name} is {part.partSub}"
        : null;

    /// <summary>The yard takes a part off a hull that it isn't for. Ships that nobody owns keep theirs.</summary>
    private static string? ComplainOfStranger(PartDefine.Item part, IGrouping<string, XmlValue> ship) =>
        ship.Key.StartsWith("Data/Define/CustomUnitTemplate/", StringComparison.Ordinal) && part.limitMainFrame is { } hulls && HullOf(ship) is { } hull
            && !hulls.Contains(hull.name)
            ? $"would lose {part.name}, which is for {string.Join(", ", hulls)} alone"
            : null;

    private static Dictionary<string, Slot> SlotsOf(IEnumerable<XmlValue> ship) =>
        TemplateOf(ship) is var template && template != null ? template.GetAllBelow<Slot>(inactive: true).ToDictionary(slot => slot.sceneObject.name) : [];

    private static SceneObject? TemplateOf(IEnumerable<XmlValue>? ship)
    {
        var model = ship is null || HullOf(ship) is not { } hull ? null : InfoModel.GetIfHas(hull.modelRefName);
        return model is null ? null : Resources.Load<SceneObject>("Model/" + model.infoBasic.prefab);
    }

    private static PartDefine.Item? HullOf(IEnumerable<XmlValue> ship) =>
        ship.Select(v => (UnitPlan.Place)v.record!).FirstOrDefault(p => p.isRoot) is { } root ? PartOf(root) : null;

    /// <summary>Wrong names are told by whoever follows them.</summary>
    private static PartDefine.Item? PartOf(UnitPlan.Place place) => PartDefine.GetItem(place.partName);
}
