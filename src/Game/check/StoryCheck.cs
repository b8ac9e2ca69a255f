using System.Text.RegularExpressions;

/// <summary>Lessons, scenes and places of the star map: whatever one of them waits for, or goes on to, has to be there.</summary>
internal static partial class StoryCheck
{
    public static IEnumerable<Mistake> Run(string folder, List<XmlValue> values, KnownNames known) =>
        [.. Lessons(values), .. Functions(known), .. Places(values), .. Scenes(folder, values), .. Gains(values)];

    /// <summary>The player goes on to the lesson about what he has won.</summary>
    private static IEnumerable<Mistake> Lessons(List<XmlValue> values) =>
        from value in values
        where value.record is InfoStarMapEventResult && value.member?.Name == nameof(InfoStarMapEventResult.guideStage)
        let problem = Late(value)
        where problem is not null
        select new Mistake(value.file, value.line, $"guideStage=\"{value.text}\" {problem}");

    /// <summary>A lesson can wait for another victory than the one that leads to it.</summary>
    private static string? Late(XmlValue value) =>
        value.owner is InfoStarMapEvent { execMode: StarMapEventMode.Mission } won
            && VaelUIGuideInfo.GetStage(value.text)?.showCondition is { missionPass: >= 0 and var mission } && $"{mission}" != won.execParam
            ? $"begins after mission {mission} alone"
            : null;

    private static IEnumerable<Mistake> Functions(KnownNames known) =>
        from lesson in (VaelUIGuideInfo.instance ?? new()).Values
        from function in lesson.items.SelectMany(step => step.function ?? [])
        where !known.HasClass(VaelUIGuideFunction.ClassOf(function.name))
        select new Mistake(function.file, function.line, $"name=\"{function.name}\": there is no class {VaelUIGuideFunction.ClassOf(function.name)}");

    /// <summary>A scene is played at its moment, or by a place that names it.</summary>
    private static IEnumerable<Mistake> Scenes(string folder, List<XmlValue> values)
    {
        string[] moments =
        [
            .. (from file in Directory.EnumerateFiles(folder, "*.lua", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                from moment in Moment().Matches(File.ReadAllText(file))
                select moment.Value).Distinct(),
        ];

        // A misspelt name is told where it stands, and not with the scene that it means, too.
        var scenes = values.Select(value => value.record).OfType<ZTDialogStage>().Select(stage => stage.name).ToHashSet();
        HashSet<string> named =
        [
            .. from value in values
               where value.record is InfoStarMapEvent
                   && value.member?.Name is nameof(InfoStarMapEvent.preDialog) or nameof(InfoStarMapEvent.completeDialog)
               select Suggestion.Nearest(value.text, scenes) ?? value.text,
        ];
        var due = new HashSet<(string, ZTDialogCondition, int)>();
        foreach (var value in values)
        {
            if (value.record is not ZTDialogStage stage || value.member?.Name != nameof(stage.name) || named.Contains(stage.name))
                continue;
            if (!moments.Contains($"{stage.condition}"))
                yield return new Mistake(value.file, value.line,
                    $"condition=\"{stage.condition}\": no place names this scene, and no script asks for this moment{Suggestion.For($"{stage.condition}", moments)}");
            else if (!due.Add((value.file, stage.condition, stage.conditionParam)))
                yield return new Mistake(value.file, value.line, $"name=\"{stage.name}\" is never played: the moment belongs to a scene above it");
        }
    }

    /// <summary>Some places are there once an answer elsewhere has opened them.</summary>
    private static IEnumerable<Mistake> Places(List<XmlValue> values)
    {
        List<string> saved =
        [
            .. from result in values.Select(value => value.record).OfType<InfoStarMapEventResult>().Distinct()
               where result.saveName != ""
               select $"{result.saveName}={result.saveValue}",
        ];
        return (from value in values
                where value.record is InfoStarMapPoint && value.member?.Name == nameof(InfoStarMapPoint.flag) && !saved.Contains(value.text)
                select new Mistake(value.file, value.line, $"flag=\"{value.text}\": no answer saves that{Suggestion.For(value.text, saved)}"))
            .Concat(from value in values
                    where value.record is InfoStarMapEvent { execMode: StarMapEventMode.Harbour } && value.member?.Name == nameof(InfoStarMapEvent.execParam)
                        && InfoPlayerState.Get("Offer." + value.text) is null
                    select new Mistake(value.file, value.line,
                        $"execParam=\"{value.text}\": nobody remembers who has had the offer of the day; Data/Define/ScPlayerState.xml needs an \"Offer.{value.text}\""));
    }

    /// <summary>An answer has room for two gains. Of all that come by chance it brings one, and shows them as one; nobody else leaves gains to chance.</summary>
    private static IEnumerable<Mistake> Gains(List<XmlValue> values)
    {
        foreach (var list in values.Where(value => value.record is InfoReward && value.member?.Name == nameof(InfoReward.clazz)).GroupBy(value => value.owner))
        {
            var isAnswer = list.Key is IncidentResult or InfoGenericEventResult or InfoStarMapEventResult { langText: not "" };
            var chances = list.Where(value => ((InfoReward)value.record!).isRandom).ToList();
            if (isAnswer && list.Count() - chances.Count + Math.Min(1, chances.Count) > 2)
                yield return new Mistake(list.First().file, list.First().line, "<Reward> stands here too often: an answer has room for two");
            if (!isAnswer && chances is [var chance, ..])
                yield return new Mistake(chance.file, chance.line, "isRandom does nothing here: only answers bring one of several");
        }
    }

    // What a comment tells is no call.
    [GeneratedRegex(@"(?<!--.*)(?<=\bZTDialogCondition\.)\w+")]
    private static partial Regex Moment();
}
