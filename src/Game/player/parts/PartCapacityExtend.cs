/// <summary>Room that the player has from other sources, such as an event. All objects of one kind share it.</summary>
public abstract class CapacityExtend(Dictionary<string, int> sources)
{
    /// <summary>Of one source.</summary>
    public int this[string name] => sources.GetValueOrDefault(name);

    public void Set(string name, int value) => sources[name] = value;
}

/// <summary>Room for parts.</summary>
public class PartCapacityExtend() : CapacityExtend(_sources)
{
    private static readonly Dictionary<string, int> _sources = [];

    static PartCapacityExtend() => GameLoop.onReset += Clear;

    public static int totalExtendCapacity => _sources.Values.Sum();

    internal static void Clear() => _sources.Clear();
}

/// <summary>Room for heroes.</summary>
public class HeroCapacityExtend() : CapacityExtend(_sources)
{
    private static readonly Dictionary<string, int> _sources = [];

    static HeroCapacityExtend() => GameLoop.onReset += Clear;

    public static int totalExtendCapacity => _sources.Values.Sum();

    internal static void Clear() => _sources.Clear();
}
