using System.Text.RegularExpressions;
using System.Xml;

/// <summary>Bonuses must do something for the parts that have them: what a part brings by itself, and the traits that it is found with.</summary>
internal static partial class TraitCheck
{
    private static readonly string[] _bonuses = [nameof(InfoAffix.charType1), nameof(InfoAffix.charType2)];

    /// <param name="told">Mistakes that are known already.</param>
    public static IEnumerable<Mistake> Run(List<XmlValue> values, List<Mistake> told) => [.. OfParts(values, told), .. OfTraits(values)];

    /// <summary>Each part is made as the yard shows it, with all its stars. What the game complains of then is a mistake of its file.</summary>
    private static IEnumerable<Mistake> OfParts(List<XmlValue> values, List<Mistake> told) =>
        from part in values.Select(value => value.record).OfType<PartDefine.Item>().Distinct().ToList()
        from error in ErrorList.Of(() => Part.CreateSinglePartForData(new DataPart(part) { quality = Math.Max(1, part.quality), star = 5 }))
        let mistake = Misspelt(part, error) ?? (error.StartsWith("part[") ? Complaint(part, error, values) : null)
        where mistake is not null && !told.Exists(other => (other.file, other.line) == (mistake.file, mistake.line))
        select mistake;

    private static Mistake Complaint(PartDefine.Item part, string error, List<XmlValue> values)
    {
        var at = values.FindLast(value => value.record == part && value.word is not null && error.Contains($"[{value.text}]"));
        return new Mistake($"Data/Define/Part/{part.name}", at.line,
            error.Contains("cannot apply") ? $"{at.text} does nothing for this part: scope=\"Global\" gives it to the whole ship" : error);
    }

    /// <summary>A value of the wrong form ends the making, and the error knows nothing but its text.</summary>
    private static Mistake? Misspelt(PartDefine.Item part, string error) =>
        WrongForm().Match(error) is { Success: true } wrong
        && part.doc.SelectNodes("//@*")!.Cast<XmlAttribute>().FirstOrDefault(found => found.Value == wrong.Groups["text"].Value) is { OwnerElement: { } element } at
            ? new Mistake(XmlLines.FileOf(element), XmlLines.LineOf(element), $"{at.Name}={wrong.Value}")
            : null;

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

    /// <summary>At one quality or another.</summary>
    private static bool CanUse(DataPartRandomCreator part, CharType bonus) =>
        CharAppliable.ApplyCheck(part.type, part.sub, [.. PartDefine.GetSkills(part.name)], bonus, "", PartDefine.GetItem(part.name)!.damageType);

    [GeneratedRegex("\"(?<text>[^\"]*)\" is (?:not?|neither) [^(]*\\w")]
    private static partial Regex WrongForm();
}
