/// <summary>Traits: each bonus must do something for the parts that are found with it.</summary>
internal static class TraitCheck
{
    private static readonly string[] _bonuses = [nameof(InfoAffix.charType1), nameof(InfoAffix.charType2)];

    public static IEnumerable<Mistake> Run(List<XmlValue> values)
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
