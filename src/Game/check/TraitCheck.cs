/// <summary>Bonuses must do something for the parts that have them: what a part brings by itself, and the traits that it is found with.</summary>
internal static class TraitCheck
{
    private static readonly string[] _bonuses = [nameof(InfoAffix.charType1), nameof(InfoAffix.charType2)];

    public static IEnumerable<Mistake> Run(List<XmlValue> values) => [.. OfParts(values), .. OfTraits(values)];

    /// <summary>Each part is made as the yard shows it, with all its stars. What the game complains of then is a mistake of its file.</summary>
    private static IEnumerable<Mistake> OfParts(List<XmlValue> values) =>
        from part in values.Select(value => value.record).OfType<PartDefine.Item>().Distinct().ToList()
        from error in ErrorList.Of(() => Part.CreateSinglePartForData(new DataPart(part) { quality = Math.Max(1, part.quality), star = 5 }))
        where error.StartsWith("part[")
        let at = values.FindLast(value => value.record == part && value.word is not null && error.Contains($"[{value.text}]"))
        select new Mistake($"Data/Define/Part/{part.name}", at.line,
            error.Contains("cannot apply") ? $"{at.text} does nothing for this part: scope=\"Global\" gives it to the whole ship" : error);

    private static IEnumerable<Mistake> OfTraits(List<XmlValue> values)
    {
        var found = Tables.names[typeof(PartDefine)].names.Select(name => new DataPartRandomCreator { name = name })
            .Where(part => PartTypeHelper.IsNormalPartSub(part.sub) && PartDefine.IsRandomDefine(part.name)).ToList();
        return from value in values
               where value.record is InfoAffix && _bonuses.Contains(value.member!.Name)
               let trait = (InfoAffix)value.record!
               let scope = value.member!.Name == nameof(InfoAffix.charType1) ? trait.scope1 : trait.scope2
               where scope == CharScope.Self && Enum.TryParse<CharType>(value.text, out _)
               from kind in found.Where(part => CanHave(part, trait)).GroupBy(part => part.sub)
               where !kind.Any(part => CanUse(part, Enum.Parse<CharType>(value.text)))
               select new Mistake(value.file, value.line, $"{value.text} does nothing for a {kind.Key}");
    }

    private static bool CanHave(DataPartRandomCreator part, InfoAffix trait) =>
        (InfoAffix._GetEnableFlag(part.type, part.sub, part.name) & (trait.enableFlag | trait.enableHalfFlag)) != 0;

    private static bool CanUse(DataPartRandomCreator part, CharType bonus) =>
        CharAppliable.ApplyCheck(part.type, part.sub, part.skills, bonus, "", PartDefine.GetItem(part.name)!.damageType);
}
