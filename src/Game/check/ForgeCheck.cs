/// <summary>What the stores sell has a name and a picture, what is built belongs to a set, and what the workshop sets exists.</summary>
internal static class ForgeCheck
{
    private const string Stores = "Data/Define/Forge/Stores.xml", Build = "Data/Define/Forge/Build.xml", Pictures = "GUI/ForgeIcon";

    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) =>
    [
        .. from value in values
           where value is { file: Stores, record: InfoForgeFormula, member.Name: nameof(InfoForgeFormula.name) }
           let icon = ((InfoForgeFormula)value.record!).icon is { Length: > 0 } own ? own : value.text
           let problem = known.ComplainOfText("Reinforce", value.text)
               ?? (IconCacheManager.GetIcon(Pictures, icon) == null ? $"has no Sprite {Pictures}/{icon}: art/names.txt gives pictures such names" : null)
           where problem is not null
           select new Mistake(value.file, value.line, $"name=\"{value.text}\" {problem}"),
        .. from value in values
           where value is { file: Build, record: InfoForgeFormula, member.Name: nameof(InfoForgeFormula.name) }
           let set = ((InfoForgeFormula)value.record!).type
           let problem = KnownNames.Complain(typeof(InfoPartSet), set)
           where problem is not null
           select new Mistake(value.file, value.line, $"type=\"{set}\" {problem}"),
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
