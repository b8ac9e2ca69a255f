/// <summary>The star map tells of each mission what the mission is, and its lane leads through all of them.</summary>
internal static class MapCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known)
    {
        var missions = values.Of<InfoMissionList.Mission>(nameof(InfoMissionList.Mission.id)).ToList();
        return [.. Strangers(values, missions, known), .. Places(values, [.. missions.Select(mission => mission.record).Where(mission => mission.missionType == "")])];
    }

    /// <summary>Players bring the ships that the level of a mission asks for.</summary>
    private static IEnumerable<Mistake> Strangers(List<XmlValue> values, List<Written<InfoMissionList.Mission>> missions, KnownNames known) =>
        from told in missions
        let mission = told.record
        from ship in MissionCheck.Ships(mission, known).Distinct()
        let numbers = ship.level.Split('.').Select(int.Parse).ToArray()
        let stars = numbers.ElementAtOrDefault(1)
        where numbers[0] > mission.unitLevel * 3 + 2 || numbers[0] < mission.unitLevel / 4 || Math.Abs(stars - mission.unitStar) > 5
        let at = values.Find(value => value.file == told.value.file && value.line >= told.value.line && value.text.Contains(ship.name))
        select new Mistake(at.file, at.line, $"{ship.name} comes at level {numbers[0]} with {stars} stars, far from unitLevel=\"{mission.unitLevel}\" unitStar=\"{mission.unitStar}\"");

    private static IEnumerable<Mistake> Places(List<XmlValue> values, List<InfoMissionList.Mission> missions)
    {
        var ways = values.Of<InfoStarMapEventResult>(nameof(InfoStarMapEventResult.next))
            .Where(way => way.value.owner is InfoStarMapEvent { execMode: StarMapEventMode.Mission }).ToList();
        var gains = values.Of<InfoReward>(nameof(InfoReward.amount)).Where(gain => gain.record.clazz == RewardClazz.PlayerBaseExp).ToList();
        var before = int.MinValue;
        foreach (var place in values.Of<InfoStarMapPoint>(nameof(InfoStarMapPoint.id))
            .Where(place => place.record is { isMission: true, isOnMap: true }).OrderBy(place => place.record.id))
        {
            var point = place.record;
            var height = int.Parse(point.position!.Split(',')[1]);
            if (height <= before)
                yield return place.Tell($"position=\"{point.position}\" lies below the mission before it: the lane leads upwards");
            before = height;
            if (missions.Find(mission => mission.id == point.id) is not { } mission)
                continue;
            if (point.title != mission.name)
                yield return place.Tell($"title=\"{point.title}\" is not the name of mission {mission.id}, {mission.name}");
            if (point.recommend != mission.unitLevel)
                yield return place.Tell($"recommend=\"{point.recommend}\" is not the level of mission {mission.id}, {mission.unitLevel}");
            var level = ConfigCommon._.PlayerBaseLevelExpRequire.GetInt(mission.unitLevel);
            foreach (var gain in gains.Where(gain => point.events.Any(e => e.results.Contains(gain.value.owner))))
                if (Math.Abs(gain.record.amount - level) > level / 10)
                    yield return gain.Wrong($"is not the experience for one level of the player, {level}");
            if (mission.id > 1 && !ways.Exists(way => way.text == place.text))
                yield return ways.Find(way => ((InfoStarMapEvent)way.value.owner!).execParam == $"{mission.id - 1}") is { value.file: not null } way
                    ? way.Wrong($"leads past mission {mission.id}")
                    : place.Tell($"no <Result next=\"{mission.id}\"> leads here");
        }
    }
}
