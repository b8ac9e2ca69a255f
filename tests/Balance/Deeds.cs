/// <summary>How often one thing acted in each battle, how much that did, and for how many seconds it could.</summary>
public sealed class Deeds
{
    private readonly List<(double sum, double times, double seconds)> _battles = [];

    public double each => _battles.Sum(b => b.sum) / times;
    public double interval => _battles.Sum(b => b.seconds) / times;
    public Presence presence => new(_battles.Count, _battles.Count(b => b.times > 0));
    private double times => _battles.Sum(b => b.times);

    public void Add(double sum, double times, double seconds) => _battles.Add((sum, times, seconds));

    /// <summary>How far chance moves what it does each time, and how often it acts: by how much battles differ from each other.</summary>
    public double[] GetDoubts(bool withSum)
    {
        var (each, interval) = (this.each, this.interval);
        // A few battles that happen to be alike prove little.
        var least = 0.3 / Math.Sqrt(presence.active);
        var ofSum = Math.Sqrt(_battles.Sum(b => Math.Pow(b.sum - each * b.times, 2))) / _battles.Sum(b => b.sum);
        var ofTimes = Math.Sqrt(_battles.Sum(b => Math.Pow(b.times - b.seconds / interval, 2))) / times;
        return withSum ? [Math.Max(least, ofSum), Math.Max(least, ofTimes)] : [Math.Max(least, ofTimes)];
    }
}

/// <summary>In how many battles something could happen, and in how many it did.</summary>
public readonly record struct Presence(int battles, int active)
{
    /// <summary>What never happens in so many battles is over.</summary>
    public const int Enough = 8;

    public static readonly Presence Always = new(Enough, Enough);

    public bool isUsual => battles >= Enough / 2 && active * 2 >= battles;
}
