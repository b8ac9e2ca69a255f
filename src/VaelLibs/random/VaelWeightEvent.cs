using System.Text;

/// <summary>
/// A table that draws its entries by weight. One entry may have a negative weight: it takes what the others leave of
/// <see cref="maxProb"/>, so that their weights are percentages.
/// </summary>
public class VaelWeightEvent<T>
{
    private const string Module = "VaelWeightEvent";

    /// <summary>By weight, light entries first; the default entry last.</summary>
    public readonly List<EventInfo> events = [];

    public float maxProb = 100;

    /// <summary>Logs every entry and draw.</summary>
    public bool debug;

    public readonly record struct EventInfo(T eventId, float weight) : IWeightedEntry;

    public int Count => events.Count;
    public float totalWeight { get; private set; }
    public bool hasDefault => events is [.., { weight: < 0 }];

    public static VaelWeightEvent<T> New() => new();

    public VaelWeightEvent<T> AddEvent(T eventId, float weight)
    {
        if (weight < 0)
            return AddDefault(eventId, weight);

        totalWeight += weight;
        var at = events.FindIndex(e => e.weight < 0 || e.weight > weight);
        events.Insert(at < 0 ? events.Count : at, new EventInfo(eventId, weight));
        if (debug)
            Note($"Add ({eventId}) weight = {weight},total_weight={totalWeight}");
        return this;
    }

    /// <summary>Adds to the weight of an entry that is there already.</summary>
    public VaelWeightEvent<T> AddEventMerge(T eventId, float weight) =>
        AddEventMerge(eventId, weight, id => EqualityComparer<T>.Default.Equals(id, eventId));

    public VaelWeightEvent<T> AddEventMerge(T eventId, float weight, Predicate<T> matchFunc)
    {
        if (weight < 0)
            return this;

        totalWeight += weight;
        var at = events.FindIndex(e => matchFunc(e.eventId));
        if (at < 0)
        {
            events.Insert(hasDefault ? events.Count - 1 : events.Count, new EventInfo(eventId, weight));
            if (debug)
                Note($"AddEventMerge ({eventId}) no exist, add new, weight = {weight},total_weight={totalWeight}");
            return this;
        }

        var old = events[at].weight;
        events[at] = new EventInfo(eventId, old + weight);
        if (debug)
            Note($"AddEventMerge ({eventId}) merge into current, weight = {weight},old={old},total_weight={totalWeight}");
        return this;
    }

    /// <summary>Draws an entry. An empty table gives the default value of the type.</summary>
    public T? Get()
    {
        if (events.Count <= 1)
        {
            if (debug)
                Note(events.Count == 0 ? "Get: empty, return default(T)" : "Get:only one");
            return events.Count == 0 ? default : events[0].eventId;
        }

        var range = hasDefault ? Math.Max(totalWeight, maxProb) : totalWeight;
        if (hasDefault && totalWeight > maxProb)
            VaelLog.Warning("VaelWeightEvent: total weight is greater than maxProb");

        if (debug)
            Note($"Get: {(hasDefault ? "has default: " : "")}range = {range}");

        var draw = VaelRandom.Range(0, range);
        var at = WeightedEntries.Pick(events, draw, hasDefault ? float.PositiveInfinity : range);
        if (at >= 0)
            return events[at].eventId;
        if (hasDefault)
            return events[^1].eventId;

        VaelLog.Warning($"VaelWeightEvent: no default, and pick none: random={draw}debug={Debug()}");
        return default;
    }

    public T? Find_(Predicate<T> matchFunc) => events.Find(e => matchFunc(e.eventId)).eventId;

    public void Clear()
    {
        events.Clear();
        totalWeight = 0;
    }

    /// <summary>The table as text.</summary>
    public string Debug()
    {
        var text = new StringBuilder($"totalWeight={totalWeight}\n");
        foreach (var (i, entry) in events.Index())
            text.Append($"{i + 1}: id={entry.eventId},weight={entry.weight}\n");
        return text.ToString();
    }

    // Of two default entries the one with the smaller weight stays.
    private VaelWeightEvent<T> AddDefault(T eventId, float weight)
    {
        var isFirst = !hasDefault;
        var isSmaller = !isFirst && weight < events[^1].weight;
        if (isSmaller)
            events.RemoveAt(events.Count - 1);
        if (isFirst || isSmaller)
            events.Add(new EventInfo(eventId, weight));

        var what = isFirst ? "first default" : isSmaller ? "replace default becase smaller than current" : "a default weight(smaller) exists , skip this";
        if (debug)
            Note($"Add ({eventId}) {what}, weight={weight}");
        return this;
    }

    private static void Note(string text) => VaelLog.MDebug2(Module, text);
}
