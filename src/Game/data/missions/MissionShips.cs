/// <summary>An event of battles whose text names the ready-made ship that comes.</summary>
public interface IBringsShip;

/// <summary>Its text names a whole list of them, each perhaps with a level: "Ember_Scout.5".</summary>
public interface IBringsShips : IBringsShip;

/// <summary>The ready-made ships that a mission may bring, each kind once.</summary>
public static class MissionShips
{
    public static List<string> Of(InfoMissionList.Mission mission) =>
    [
        .. (mission.fleetCreator?.units ?? []).Where(unit => unit is not null).Select(unit => unit!.name)
            .Concat(mission.extraEvents.SelectMany(In)).Distinct(),
    ];

    /// <summary>Who only speaks does not come.</summary>
    private static IEnumerable<string> In(InfoMissionList.ExtraEvent comers)
    {
        var type = GameClasses.Find("BattleEvent" + comers.clazz, typeof(IBringsShip));
        var pieces = comers.param.Split([',', '|'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return type is null ? []
            : typeof(IBringsShips).IsAssignableFrom(type) ? pieces.Select(ship => ship.Split('.')[0])
            : pieces.Take(1);
    }
}
