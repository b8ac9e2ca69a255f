/// <summary>Parts of a set know it, and it knows them. Somebody carries them all, so that wrecks hold their blueprints.</summary>
internal static class PartSetCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from part in values.Of<PartDefine.Item>(nameof(PartDefine.Item.partSet))
           where InfoPartSet.Get(part.text) is { } set && !set.partNameList.Any(listed => listed.value == part.record.name)
           select part.Wrong("does not list this part"),
        .. from part in values.Of<VaelXmlField<string>>(nameof(VaelXmlField<>.value))
           where part.value.owner is InfoPartSet && PartDefine.Exists(part.text)
           let set = ((InfoPartSet)part.value.owner!).name
           where PartDefine.GetPartSetName(part.text) != set
           select part.Tell($"{part.text} does not count for this set: its own file needs partSet=\"{set}\""),
        .. from set in values.Of<InfoPartSet>(nameof(InfoPartSet.name))
           where !PrefabUnitDefine.GetAllPrefabUnitsName().Exists(ship => PrefabUnitDefine.GetPartSet(ship)?.name == set.text)
           select set.Tell($"name=\"{set.text}\": no ship of Data/Define/PrefabUnit carries all its parts, so nobody finds their blueprints"),
    ];
}
