/// <summary>Holds what is steady in all battles: who wins, what guns, cards and craft do, what ships, bonuses and effects are like.</summary>
[Category("Numbers")]
public class BattleNumbersTest
{
    /// <summary>The second one is for what the first leaves in doubt.</summary>
    private const int MostRounds = 2;

    private const int TurnsInRound = 2;

    private readonly HeldText _text = new("battles");

    [Test]
    public void BattlesAreAsTheyWere()
    {
        Field.Open(cards: true);
        var (all, young, grown) = (new Battles(), new Battles(), new Battles());
        _text.Part("Missions");
        foreach (var mission in (InfoMissionList.Mission[])[.. InfoMission.defaultMissionList.missions, .. InfoMission.GetMissionList("Signal")!, .. ArenaRecord.rivals])
            Judge(mission, all);

        var (newShips, grownShips) = (new MixedFleet(level: 1, star: 0), new MixedFleet(level: 20, star: 6));
        for (var round = 1; round <= MostRounds; round++)
        {
            Fight(young, newShips, round);
            Fight(grown, grownShips, round);
            young.Tell(_text, "New parts and ships", known: new HashSet<string>());
            grown.Tell(_text, "The same with 20 levels and 6 stars", known: new HashSet<string>());
            all.Tell(_text, "What only missions have", known: young.cast.Concat(grown.cast).ToHashSet());
            if (_text.IsAsBefore())
                break;
        }

        _text.Expect();
        Assert.That(Faults.count, Is.Zero, "faults in battles");
    }

    private void Judge(InfoMissionList.Mission mission, Battles battles)
    {
        var steps = mission.missionType == "" ? ConfigDifficulty.GetCount() : 0;
        var levels = Enumerable.Range(0, steps + 1).Select(difficulty => mission.At(difficulty).enemyLevel);
        _text.Add($"{mission.name}: against {string.Join(", ", MissionShips.Of(mission))}, level {string.Join(", then ", levels)}");
        foreach (var fleet in new[] { "starter", "strong" })
            new Verdicts(_text).Judge(mission.name, fleet, number => battles.Fight(mission, Fleet.Named(fleet), number));
    }

    /// <summary>Against the fleets of the arena, which are as far as they are.</summary>
    private static void Fight(Battles battles, MixedFleet fleet, int round)
    {
        for (var turn = 1; turn <= TurnsInRound; turn++)
            foreach (var rival in ArenaRecord.rivals)
            {
                rival.unitLevel = fleet.level;
                rival.unitStar = fleet.star;
                battles.Fight(rival, fleet, 10 * round + turn, lightGunsFire: true);
            }
    }
}
