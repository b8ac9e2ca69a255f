using System.Diagnostics;

/// <summary>Measures in many short rounds, of which the best one counts: other programs can only make a round worse.</summary>
internal static class Measure
{
    private const int Rounds = 40;
    private const double RoundMilliseconds = 2;
    private const int YardSteps = 20_000;

    private static readonly int[] _yard = MakeYard();
    private static int _place;

    /// <summary>How many times as long the work takes as the bare loop. Both run in turn, so that they share good and bad moments.</summary>
    public static double Times(Action work, Action bare)
    {
        var (works, bares) = (RunsPerRound(work), RunsPerRound(bare));
        var (best, bestBare) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Rounds; i++)
        {
            best = Math.Min(best, Round(work, works));
            bestBare = Math.Min(bestBare, Round(bare, bares));
        }

        return best / bestBare;
    }

    /// <summary>How long one run takes on a machine that walks the yard in a tenth of a millisecond: a slow or busy one takes longer for both.</summary>
    public static double Milliseconds(Action work) => 0.1 * Times(work, WalkTheYard);

    /// <summary>Bytes that one run allocates once everything is warm.</summary>
    public static double Bytes(Action work)
    {
        for (var i = 0; i < 10; i++)
            work();
        var least = long.MaxValue;
        for (var i = 0; i < 10; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }

    private static void WalkTheYard()
    {
        for (var steps = YardSteps; steps > 0; steps--)
            _place = _yard[_place];
    }

    // Each place names the next one, far away in a megabyte: games wait for memory, too.
    private static int[] MakeYard()
    {
        var yard = new int[1 << 18];
        for (var i = 0; i < yard.Length; i++)
            yard[i] = (i + 100_003) % yard.Length;
        return yard;
    }

    private static int RunsPerRound(Action work)
    {
        for (var runs = 1; ; runs *= 2)
            if (Round(work, runs) * runs >= RoundMilliseconds)
                return runs;
    }

    private static double Round(Action work, int runs)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < runs; i++)
            work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / runs;
    }
}
