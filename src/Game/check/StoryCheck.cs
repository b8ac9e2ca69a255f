using System.Text.RegularExpressions;

/// <summary>Lessons, scenes and places of the star map: whatever one of them waits for, or goes on to, has to be there.</summary>
internal static partial class StoryCheck
{
    public static IEnumerable<Mistake> Run(string folder, List<XmlValue> values, KnownNames known) =>
        [.. Lessons(values), .. Pointers(values), .. Pages(), .. Functions(known), .. Places(values), .. Scenes(folder, values), .. Gains(values)];

    /// <summary>The player goes on to the lesson about what he has won. It must not wait for another victory.</summary>
    private static IEnumerable<Mistake> Lessons(List<XmlValue> values) =>
        from end in values.Of<InfoStarMapEventResult>(nameof(InfoStarMapEventResult.guideStage))
        where end.value.owner is InfoStarMapEvent { execMode: StarMapEventMode.Mission }
        let mission = VaelUIGuideInfo.GetStage(end.text)?.showCondition?.missionPass ?? -1
        where mission >= 0 && $"{mission}" != ((InfoStarMapEvent)end.value.owner!).execParam
        select end.Wrong($"begins after mission {mission} alone");

    /// <summary>A hand that points shows one place, and one that drags shows where to.</summary>
    private static IEnumerable<Mistake> Pointers(List<XmlValue> values) =>
        from pointer in values.Of<VaelUIGuideInfoPointer>(nameof(VaelUIGuideInfoPointer.name))
        let places = (pointer.value.owner as VaelUIGuideInfoItem)?.focus?.Length ?? 0
        let needed = pointer.record.inputAction == VaelUIGuideInputActionType.Drag ? 2 : 1
        where places != needed
        select pointer.Wrong($"needs {needed} <Focus>, not {places}");

    /// <summary>Functions are called after the page that they know, such as FleetEdit. Later steps may have led to another one.</summary>
    private static IEnumerable<Mistake> Pages()
    {
        var lessons = (VaelUIGuideInfo.instance ?? new()).Values.Where(lesson => lesson.showCondition is not null).ToList();
        var pages = lessons.Select(lesson => lesson.showCondition!.page).Distinct().ToList();
        return from lesson in lessons
               from function in lesson.items.Take(1).SelectMany(step => step.function ?? [])
               let page = pages.Find(function.name.StartsWith)
               where page is not (null or "") && page != lesson.showCondition!.page
               select new Mistake(function.file, function.line, $"name=\"{function.name}\" is for the page {page}, but this lesson begins on {lesson.showCondition!.page}");
    }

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
        foreach (var scene in values.Of<ZTDialogStage>(nameof(ZTDialogStage.name)).Where(scene => !named.Contains(scene.text)))
        {
            var moment = $"{scene.record.condition}";
            if (!moments.Contains(moment))
                yield return scene.Tell($"condition=\"{moment}\": no place names this scene, and no script asks for this moment{Suggestion.For(moment, moments)}");
            else if (!due.Add((scene.value.file, scene.record.condition, scene.record.conditionParam)))
                yield return scene.Wrong("is never played: the moment belongs to a scene above it");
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
        return
        [
            .. from place in values.Of<InfoStarMapPoint>(nameof(InfoStarMapPoint.flag))
               where !saved.Contains(place.text)
               select place.Tell($"flag=\"{place.text}\": no answer saves that{Suggestion.For(place.text, saved)}"),
            .. from harbour in values.Of<InfoStarMapEvent>(nameof(InfoStarMapEvent.execParam))
               where harbour.record.execMode == StarMapEventMode.Harbour && InfoPlayerState.Get("Offer." + harbour.text) is null
               select harbour.Tell($"execParam=\"{harbour.text}\": nobody remembers who has had the offer of the day; Data/Define/ScPlayerState.xml needs an \"Offer.{harbour.text}\""),
        ];
    }

    /// <summary>An answer has room for two gains. Of all that come by chance it brings one, and shows them as one; nobody else leaves gains to chance.</summary>
    private static IEnumerable<Mistake> Gains(List<XmlValue> values)
    {
        foreach (var list in values.Of<InfoReward>(nameof(InfoReward.clazz)).GroupBy(gain => gain.value.owner))
        {
            var isAnswer = list.Key is IncidentResult or InfoGenericEventResult or InfoStarMapEventResult { langText: not "" };
            var chances = list.Where(gain => gain.record.isRandom).ToList();
            if (isAnswer && list.Count() - chances.Count + Math.Min(1, chances.Count) > 2)
                yield return list.First().Tell("<Reward> stands here too often: an answer has room for two");
            if (!isAnswer && chances is [var chance, ..])
                yield return chance.Tell("isRandom does nothing here: only answers bring one of several");
        }
    }

    // What a comment tells is no call.
    [GeneratedRegex(@"(?<!--.*)(?<=\bZTDialogCondition\.)\w+")]
    private static partial Regex Moment();
}
