/// <summary>Players raise technologies on their page, which has a place for each.</summary>
internal static class TechnologyCheck
{
    private const string Page = "GUI/Page/Technology";

    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from value in values
           where value.record is InfoTalentTech && value.member?.Name == nameof(InfoTalentTech.type)
               && Templates.Find(Page) is var page && page != null && page.transform.Find($"Tree/{value.text}") == null
           select new Mistake(value.file, value.line, $"type=\"{value.text}\" has no place in {Page}.xml, so that nobody can raise it"),
        .. from value in values
           where value.record is InfoTalentTech { maxLevel: > DataTalentTechList.HighestDigit } && value.member?.Name == nameof(InfoTalentTech.maxLevel)
           select new Mistake(value.file, value.line, $"maxLevel=\"{value.text}\" must be {DataTalentTechList.HighestDigit} or less: players keep one digit for each"),
    ];
}
