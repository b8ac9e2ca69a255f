/// <summary>The ready-made ships that a mission may bring, each kind once.</summary>
public static class MissionShips
{
    public static List<string> Of(InfoMissionList.Mission mission) =>
        [.. (mission.fleetCreator?.units ?? []).Where(unit => unit is not null).Select(unit => unit!.name).Concat(mission.extraEvents.SelectMany(In)).Distinct()];

    /// <summary>Who only speaks does not come.</summary>
    private static IEnumerable<string> In(InfoMissionList.ExtraEvent comers)
    {
        var type = GameClasses.Find("BattleEvent" + comers.clazz, typeof(BattleEvent));
        var pieces = comers.param.Split([',', '|'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return type is null ? []
            : type.IsSubclassOf(typeof(BattleEventShips)) ? pieces.Select(ship => ship.Split('.')[0])
            : type.IsSubclassOf(typeof(BattleEventPrefab)) ? pieces.Take(1)
            : [];
    }
}
