/// <summary>Lessons, scenes and places of the star map: whatever one of them waits for, or goes on to, has to be there.</summary>
internal static class StoryCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) =>
        [.. Lessons(values), .. Functions(known), .. Places(values)];

    /// <summary>The player goes on to the lesson about what he has won.</summary>
    private static IEnumerable<Mistake> Lessons(List<XmlValue> values) =>
        from value in values
        where value.record is InfoStarMapEventResult && value.member?.Name == nameof(InfoStarMapEventResult.guideStage)
        let problem = KnownNames.Complain(typeof(VaelUIGuideStage), value.text)
        where problem is not null
        select new Mistake(value.file, value.line, $"guideStage=\"{value.text}\" {problem}");

    private static IEnumerable<Mistake> Functions(KnownNames known) =>
        from lesson in (VaelUIGuideInfo.instance ?? new()).Values
        from function in lesson.items.SelectMany(step => step.function ?? [])
        where !known.HasClass(VaelUIGuideFunction.ClassOf(function.name))
        select new Mistake(function.file, function.line, $"name=\"{function.name}\": there is no class {VaelUIGuideFunction.ClassOf(function.name)}");

    /// <summary>Some places are there once an answer elsewhere has opened them.</summary>
    private static IEnumerable<Mistake> Places(List<XmlValue> values)
    {
        List<string> saved =
        [
            .. from result in values.Select(value => value.record).OfType<InfoStarMapEventResult>().Distinct()
               where result.saveName != ""
               select $"{result.saveName}={result.saveValue}",
        ];
        return from value in values
               where value.record is InfoStarMapPoint && value.member?.Name == nameof(InfoStarMapPoint.flag) && !saved.Contains(value.text)
               select new Mistake(value.file, value.line, $"flag=\"{value.text}\": no answer saves that{Suggestion.For(value.text, saved)}");
    }
}
