/*
 * Collects entries through chained AddEvent calls and draws one of them by weight. Get without an
 * argument draws from the whole table and ignores the conditions; the other Get first copies the
 * entries that pass into _allowed. Both end in TryPick, which sums the weights anew, draws within
 * that sum and lets WeightedEntries.Pick turn the draw into an index.
 */
using System.Text;

/// <summary>A table that draws by weight among the entries whose condition holds.</summary>
public class VaelConditionalWeightEvent<T, C>
{
    private readonly List<EventInfo> _events = [];
    /// <summary>
    /// Refilled by each conditional Get, so a conditionCheck must not call that Get on the same
    /// table.
    /// </summary>
    private readonly List<EventInfo> _allowed = [];

    public readonly record struct EventInfo(T eventId, float weight, C conditionRequire) : IWeightedEntry;

    public int Count => _events.Count;

    public static VaelConditionalWeightEvent<T, C> New() => new();

    public VaelConditionalWeightEvent<T, C> AddEvent(T eventId, C conditionRequire, float weight)
    {
        _events.Add(new EventInfo(eventId, weight, conditionRequire));
        return this;
    }

    public T? Get()
    {
        if (TryPick(_events, out var draw) is { } entry)
            return entry.eventId;
        VaelLog.Warning($"VaelConditionalWeightEvent: no default, and pick none: random={draw}debug={Debug()}");
        return default;
    }

    /// <summary>The default value of the type when no condition holds.</summary>
    public T? Get(Func<C, bool> conditionCheck)
    {
        _allowed.Clear();
        foreach (var entry in _events)
            if (conditionCheck(entry.conditionRequire))
                _allowed.Add(entry);
        // With int ids, no pick returns 0, just as an entry with id 0 does.
        return TryPick(_allowed, out _) is { } picked ? picked.eventId : default;
    }

    public void Clear() => _events.Clear();

    /// <summary>The table as text.</summary>
    public string Debug()
    {
        var text = new StringBuilder($"totalWeight={Sum(_events)}\n");
        foreach (var (i, entry) in _events.Index())
            text.Append($"{i + 1}: id={entry.eventId},weight={entry.weight},condition={entry.conditionRequire}\n");
        return text.ToString();
    }

    private static EventInfo? TryPick(List<EventInfo> entries, out float draw)
    {
        var range = Sum(entries);
        draw = VaelRandom.Range(0, range);
        var at = WeightedEntries.Pick(entries, draw, range);
        // A negative index means that nothing was picked; null keeps that apart from an entry of
        // default values.
        return at < 0 ? null : entries[at];
    }

    private static float Sum(List<EventInfo> entries)
    {
        var sum = 0f;
        foreach (var entry in entries)
            sum += entry.weight;
        return sum;
    }
}
