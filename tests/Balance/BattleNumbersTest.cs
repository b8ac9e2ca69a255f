/// <summary>Who wins each mission, and what guns, cards and craft do.</summary>
[Category("Numbers"), SetCulture("")]
public class BattleNumbersTest
{
    private const int MostTries = 5, Turns = 4;

    private readonly StoredText _text = new("battles.txt");

    [Test]
    public void BattlesAreAsTheyWere()
    {
        Field.Open(cards: true);
        InfoMissionList.Mission[] missions = [.. InfoMission.defaultMissionList.missions, .. InfoMission.GetMissionList("Signal")!, .. ArenaRecord.rivals];
        string[] results = [.. missions.SelectMany(mission => new[] { "starter", "strong" }.Select(fleet => Judge(mission, fleet)))];
        // Has to come after the missions are judged: it lowers level and stars of the shared
        // rivals, and the lines above print the level that a rival has at that moment.
        var deeds = FightWithAllParts();
        _text.Expect($"# Missions\n{string.Join('\n', results)}\n\n# What each does in {deeds.battles} battles\n{string.Join('\n', deeds.Tell(_text))}\n");
        Assert.That(Faults.count, Is.Zero, "faults in battles");
    }

    /// <summary>One battle is enough where it ends as it is stored. Otherwise more of them tell whether that was chance.</summary>
    private string Judge(InfoMissionList.Mission mission, string fleet)
    {
        // The number is also the seed, so each try is another battle, yet the same on the next
        // run. A stored line that battle 1 doesn't give may still come from battle 2; the line of
        // battle 5 is returned whatever it says.
        for (var number = 1; ; number++)
        {
            var (won, seconds) = Fight(mission, Fleet.Named(fleet), number);
            var line = $"{mission.name}, level {mission.unitLevel}: {fleet} {(won ? "wins" : "loses")} in ~{seconds:0} seconds";
            if (number == MostTries || _text.Holds(line))
                return line;
        }
    }

    /// <summary>Against the fleets of the arena, all of them new.</summary>
    private static Deeds FightWithAllParts()
    {
        var (deeds, fleet) = (new SceneObject("Deeds").Add<Deeds>(), new MixedFleet());
        // The turn is the seed. The fleet stays the same object throughout, as its queue of parts
        // must move on from one battle to the next.
        for (var turn = 1; turn <= Turns; turn++)
            foreach (var rival in ArenaRecord.rivals)
            {
                rival.unitLevel = 1;
                rival.unitStar = 0;
                Fight(rival, fleet, turn, deeds);
            }

        return deeds;
    }

    private static (bool won, float seconds) Fight(InfoMissionList.Mission mission, Fleet fleet, int seed, Deeds? deeds = null)
    {
        // Static, and read when a fleet builds its ships, so it has to be set before the battle
        // begins.
        Fleet.size = mission.missionType == ArenaRecord.Kind ? ArenaRecord.MostShips : 3;
        var tally = new SceneObject("Tally").Add<Tally>();
        Field.Fight(mission, fleet, seed, tally);
        // Reads the tally, so it must come before its object is destroyed.
        deeds?.EndBattle(tally);
        tally.sceneObject.Destroy();
        return (tally.won > 0, tally.seconds);
    }
}
