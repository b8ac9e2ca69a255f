using System.Reflection;

/// <summary>Missions: has each event read its text, as in battle, and follows the names in it. Each mission needs a place on the star map.</summary>
internal static class MissionCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) =>
        [.. Events(values, known), .. Ends(values, known), .. Clocks(values), .. Levels(values, known), .. Places(values)];

    private static IEnumerable<Mistake> Events(List<XmlValue> values, KnownNames known) =>
        from happens in values.Of<InfoMissionList.ExtraEvent>(nameof(InfoMissionList.ExtraEvent.param))
        let type = known.ClassOf("BattleEvent" + happens.record.clazz)
        where type is not null
        from problem in Problems(type, happens.text, known)
        select happens.Tell($"param=\"{happens.text}\": {problem}");

    private static IEnumerable<Mistake> Ends(List<XmlValue> values, KnownNames known) =>
        from value in values
        where value.record is InfoMissionList.Quest
        let quest = (InfoMissionList.Quest)value.record!
        let param = value.member?.Name switch { nameof(quest.quest) => quest.questParam, nameof(quest.loseQuest) => quest.loseQuestParam, _ => null }
        let type = known.ClassOf("BattleResultCondition" + value.text)
        where param is not null && type is not null
        from error in ErrorList.Of(() => ((BattleResultCondition)Activator.CreateInstance(type)!).New(param))
        select new Mistake(value.file, value.line, $"{value.word}Param=\"{param}\": {error}");

    /// <summary>Whoever has to dig has two clocks: the battle shows one, and the page of the mission tells the other. The first that is over ends it.</summary>
    private static IEnumerable<Mistake> Clocks(List<XmlValue> values) =>
        from end in values.Of<InfoMissionList.Quest>(nameof(InfoMissionList.Quest.loseQuest))
        where end.text == "MineDefeat"
        let quest = end.record
        let shown = quest.loseQuestParam == "0" ? $"{BattleResultConditionMineDefeat.UsualLimit}" : quest.loseQuestParam
        where shown != $"{quest.time}"
        select end.Tell($"loseQuestParam=\"{quest.loseQuestParam}\" shows {shown} seconds in the battle, but players are told time=\"{quest.time}\" before it");

    /// <summary>On one side all ships of a name share one design, and with it their level and stars.</summary>
    private static IEnumerable<Mistake> Levels(List<XmlValue> values, KnownNames known) =>
        from mission in values.Of<InfoMissionList.Mission>(nameof(InfoMissionList.Mission.id))
        from ship in Ships(mission.record, known).Distinct().GroupBy(ship => ship.name, ship => ship.level)
        where ship.Count() > 1
        select mission.Tell($"{ship.Key} comes at levels {string.Join(" and ", ship)}: on one side it has one");

    /// <summary>The level as in "5", or "5.2" with stars.</summary>
    public static IEnumerable<(string name, string level)> Ships(InfoMissionList.Mission mission, KnownNames known)
    {
        foreach (var unit in mission.fleetCreator?.units ?? [])
            if (unit is not null)
                yield return (unit.name, LevelOf(unit.level, unit.star));
        foreach (var comers in mission.extraEvents)
        {
            var type = known.ClassOf("BattleEvent" + comers.clazz);
            if (type?.IsAssignableTo(typeof(BattleEventShips)) == true)
                foreach (var ship in comers.param.Split([',', '|'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                {
                    var pieces = ship.Split('.');
                    yield return (pieces[0], LevelOf(Number(pieces, 1), Number(pieces, 2)));
                }
            else if (type?.IsAssignableTo(typeof(BattleEventPrefab)) == true)
            {
                // What is wrong with its text, Events tells.
                var one = (BattleEventPrefab)Activator.CreateInstance(type)!;
                ErrorList.Of(() => one.New(comers.param, "", "", mission.unitLevel, mission.unitStar));
                yield return (one.ship.name, LevelOf(one.ship.level, one.ship.star));
            }
        }

        string LevelOf(int level, int star) =>
            $"{(level > 0 ? level : mission.unitLevel)}{((star >= 0 ? star : mission.unitStar) is > 0 and var stars ? $".{stars}" : "")}";
        static int Number(string[] pieces, int at) => at < pieces.Length && int.TryParse(pieces[at], out var number) ? number : -1;
    }

    /// <summary>Players find a mission by its place on the star map alone, and leave it by its end.</summary>
    private static IEnumerable<Mistake> Places(List<XmlValue> values)
    {
        var places = values.Of<InfoStarMapEvent>(nameof(InfoStarMapEvent.execParam)).Where(place => place.record.execMode == StarMapEventMode.Mission).ToList();
        foreach (var told in values.Of<InfoMissionList.Mission>(nameof(InfoMissionList.Mission.id)))
        {
            var mission = told.record;
            if (mission.quest.quest == "")
                yield return told.Tell($"mission {mission.id} needs a <Quest quest=\"...\">: it would never end");
            if (mission.quest.quest == BattleResultEventDefaultType.MoveUpArrive && !mission.extraEvents.Exists(IsMoveUp))
                yield return told.Tell($"mission {mission.id} needs an <Event clazz=\"UnitMoveUp\">: no ship would ever arrive");
            if (mission.missionType == "" && !places.Exists(place => place.text == told.text))
                yield return told.Tell($"mission {mission.id} has no place in Data/Define/StarMapPoint");
            if (ArenaRecord.rivals.Contains(mission) && ArenaRecord.GetPay(mission.id).Length == 0)
                yield return told.Tell($"id=\"{told.text}\": Data/Define/RankReward.xml pays nothing for this place");
        }

        foreach (var place in places)
            if (place.record.GetResult("Win") is null)
                yield return place.Tell("<Event> needs a <Result name=\"Win\">: what the victory brings");
    }

    private static bool IsMoveUp(InfoMissionList.ExtraEvent e) => GameClasses.Find("BattleEvent" + e.clazz, typeof(BattleEventUnitMoveUp)) is not null;

    private static IEnumerable<string> Problems(Type type, string param, KnownNames known)
    {
        if (type.GetCustomAttribute<ParamNamesAttribute>() is { } names)
        {
            var pieces = param.Split(',', StringSplitOptions.TrimEntries).Skip(names.piece);
            foreach (var name in (names.isList ? pieces : pieces.Take(1)).SelectMany(p => p.Split('|')))
                if (name != "" && KnownNames.Complain(names.type, names.isList ? name.Split('.')[0] : name) is { } problem)
                    yield return $"\"{name}\" {problem}";
        }

        foreach (var mark in type.GetCustomAttributes<ParamTextsAttribute>())
        {
            var pieces = param.Split(',', StringSplitOptions.TrimEntries);
            var said = mark.piece < pieces.Length ? pieces[mark.piece].Split('|') : [];
            foreach (var (i, name) in said.Index())
                if (known.ComplainOfText(mark.type, mark.numbersOf < 0 ? name : $"{pieces[mark.numbersOf]}{i + 1}") is { } problem)
                    yield return $"\"{name}\" {problem}";
        }

        if (type.IsAssignableTo(typeof(BattleEventUnitContainer)) && param.Split(',', StringSplitOptions.TrimEntries) is [var ground, var crew, ..])
            foreach (var problem in WithoutPlace(ground, crew, known))
                yield return problem;

        foreach (var error in ErrorList.Of(() => ((BattleEvent)Activator.CreateInstance(type)!).New(param, "", "", 1, 0)))
            yield return error;
    }

    /// <summary>Who has no place on the ground of his group stays away.</summary>
    private static IEnumerable<string> WithoutPlace(string ground, string crew, KnownNames known)
    {
        var template = Resources.Load<SceneObject>($"Model/BattleObject/{ground}");
        if (template == null)
            return [$"there is no Model/BattleObject/{ground}"];
        string[] silence = known.ComplainOfText("Lobby", ground) is { } problem ? [$"\"{ground}\" {problem}"] : [];
        var places = template.GetAllBelow<BattleUnitContainerSlot>(inactive: true).ConvertAll(slot => slot.name);
        var units = UnitContainerDefine.Get(crew) ?? [];
        return
        [
            .. silence,
            .. from unit in units
               where unit.rule == "" && !places.Contains(unit.slotName)
               select $"{unit.unitName} of {crew} has no place: slotName=\"{unit.slotName}\" is none of {ground}{Suggestion.For(unit.slotName, places)}",
            .. from place in units.GroupBy(unit => unit.slotName)
               where place.Key != "" && place.Count() > 1
               select $"slotName=\"{place.Key}\" of {crew} has room for one, but {string.Join(" and ", place.Select(unit => unit.unitName))} stand there",
        ];
    }
}
