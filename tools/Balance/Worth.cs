using System.Globalization;

/// <summary>
/// What each part is worth in one kind of place: "+6 ± 2" is a fleet that destroys 6 % more hull for each hull it loses than with the place
/// empty. That tells much more than who wins, from far fewer battles.
/// </summary>
public static class Worth
{
    /// <summary>The logarithm of enemy hull for own hull in many battles, and its error.</summary>
    private readonly record struct Exchange(double value, double error)
    {
        public static Exchange Of(List<(float dealt, float lost)> battles)
        {
            var (dealt, lost) = (battles.Average(b => b.dealt), battles.Average(b => b.lost));
            var variance = battles.Average(b => Math.Pow(b.dealt / dealt - b.lost / lost, 2));
            return new(Math.Log(dealt / lost), Math.Sqrt(variance / (battles.Count - 1)));
        }

        public static Exchange Of(IReadOnlyList<Exchange> all) =>
            new(all.Average(e => e.value), Math.Sqrt(all.Sum(e => e.error * e.error)) / all.Count);

        public string Against(Exchange other)
        {
            var share = 100 * Math.Exp(value - other.value);
            var doubt = share * Math.Sqrt(error * error + other.error * other.error);
            return string.Create(CultureInfo.InvariantCulture, $"{share - 100,+6:+0;-0;0} ± {doubt,-4:0}");
        }
    }

    /// <param name="place">All places of that name in the fleet hold the part, such as ModuleNormal, or only one, such as WeaponHeavy2.</param>
    public static void Measure(string place, List<InfoMissionList.Mission> missions, Fleet fleet, int runs)
    {
        Console.WriteLine($"{place,-20}{string.Concat(missions.Select(m => $"{m.id,6}{"",9}"))}{"all",6}");
        Exchange[]? empty = null;
        foreach (var part in PartsFor(place).Prepend(""))
        {
            Fleet.trial = (place, part);
            var found = missions.Select(mission => Exchange.Of(Fight(mission, fleet, runs))).ToArray();
            empty ??= found;
            var each = found.Zip(empty, (with, without) => with.Against(without)).Append(Exchange.Of(found).Against(Exchange.Of(empty)));
            Console.WriteLine($"{(part == "" ? "nothing" : part),-20}{string.Join("  ", each)}");
        }
    }

    private static List<(float dealt, float lost)> Fight(InfoMissionList.Mission mission, Fleet fleet, int runs)
    {
        var tally = new SceneObject("Tally").Add<Tally>();
        for (var run = 1; run <= runs; run++)
            Field.Fight(mission, fleet, run, tally);
        tally.sceneObject.Destroy();
        return tally.exchanges;
    }

    private static List<string> PartsFor(string place)
    {
        var names = new List<string>();
        PartDefine.TraversalEvent(part =>
        {
            if (part.weight > 0 && !part.isSim && place.TrimEnd('1', '2', '3', '4') == $"{part.partSub}")
                names.Add(part.name);
        });
        return names;
    }
}
