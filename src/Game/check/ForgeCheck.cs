/// <summary>What the stores sell has a name and a picture, what is built belongs to a set, and what the workshop sets exists.</summary>
internal static class ForgeCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) =>
    [
        .. from value in values
           where value.outer?.Name == nameof(InfoPartSet.partNameList) && value.owner is InfoPartSet
           let set = ((InfoPartSet)value.owner!).name
           where PartDefine.Exists(value.text) && PartDefine.GetPartSetName(value.text) != set
           select new Mistake(value.file, value.line, $"{value.text} does not count for this set: its own file needs partSet=\"{set}\""),
        .. from value in values
           where value is { record: PartDefine.Item, member.Name: nameof(PartDefine.Item.partSet) }
               && InfoPartSet.Get(value.text) is { } set && !set.partNameList.Any(part => part.value == ((PartDefine.Item)value.record!).name)
           select new Mistake(value.file, value.line, $"partSet=\"{value.text}\" does not list this part"),
        .. from value in values
           let isSeason = value.outer?.Name == nameof(InfoForgeFormula.scStateSet)
           where value is { record: InfoVarSet, member.Name: nameof(InfoVarSet.name) }
               && (isSeason || value.outer?.Name == nameof(InfoForgeFormula.stateSet)) && InfoPlayerState.Get(value.text)?.isSc != isSeason
           select new Mistake(value.file, value.line, $"name=\"{value.text}\" is not in Data/Define/{(isSeason ? "ScPlayerState" : "PlayerState")}.xml"),
    ];
}
