using System.Globalization;

/// <summary>
/// How hard the player has won his missions. The state "MissionPass" keeps it: the last mission that was won,
/// and a digit for each mission from the first on, which is its highest difficulty.
/// </summary>
public static class Victories
{
    private const string State = "MissionPass";

    static Victories() => GameLoop.onReset += () => chosen = null;

    /// <summary>The mission whose page the player opened last, until he wins a battle.</summary>
    public static InfoMissionList.Mission? chosen;

    /// <summary>Whether the mission that something waits for is won.</summary>
    /// <param name="condition">The mission's number. Where none is named, it is there from the start.</param>
    public static bool IsOpen(DataPlayerStateList states, string? condition) => IsOpen(states.GetInt(State), condition);

    /// <inheritdoc cref="IsOpen(DataPlayerStateList, string?)"/>
    public static bool IsOpen(int won, string? condition) => !int.TryParse(condition, CultureInfo.InvariantCulture, out var mission) || mission <= won;

    /// <summary>The highest difficulty of today at which it was won; -1 while it was not.</summary>
    public static int Hardest(DataPlayerStateList states, int mission) => states.GetInt(State) < mission ? -1
        : states.GetStr(State) is var won && won.Length >= mission ? Math.Min(won[mission - 1] - '0', ConfigDifficulty.GetCount()) : 0;

    /// <summary>The highest difficulty that the player may choose. Above 0 each one opens with the one before it, once all missions are won.</summary>
    public static int HighestOpen(DataPlayerStateList states, int mission) =>
        AreAllWon(states.GetInt(State)) ? Math.Min(Hardest(states, mission) + 1, ConfigDifficulty.GetCount()) : 0;

    /// <summary>When the campaign is won, each victory counts for the service record, the last one too.</summary>
    public static bool CountsForRecord(DataPlayerStateList states, int mission) => AreAllWon(Math.Max(states.GetInt(State), mission));

    /// <summary>Whether somebody has to dig soon: in the first mission that is not won yet, or in the one that the player has chosen.</summary>
    public static bool IsOreWanted(DataPlayerStateList states) => chosen is { wantsOre: true }
        || InfoMission.defaultMissionList.missions.Find(mission => mission.id > states.GetInt(State)) is { wantsOre: true };

    /// <summary>The digits after one more victory.</summary>
    public static string After(DataPlayerStateList states, int mission, int difficulty)
    {
        var won = states.GetStr(State).PadRight(mission, '0').ToCharArray();
        won[mission - 1] = (char)('0' + Math.Max(difficulty, won[mission - 1] - '0'));
        return new(won);
    }

    private static bool AreAllWon(int last) => InfoMission.defaultMissionList.missions.TrueForAll(mission => mission.id <= last);
}
