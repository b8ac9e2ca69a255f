/// <summary>
/// Things by the numbers under which the server knows them, from 1 on. A number that was given back rests for five minutes:
/// until then, requests on their way may still mean the thing that had it.
/// </summary>
internal sealed class NumberedList<T> where T : class
{
    // Far above what a player can own; a broken reply must not fill the memory.
    private const int HighestId = 1_000_000;

    private static readonly TimeSpan _rest = TimeSpan.FromMinutes(5);

    private readonly Queue<(int id, DateTime since)> _resting = [];

    /// <summary>By number, with gaps. The first place stays empty.</summary>
    public readonly List<T?> slots = [null];

    public T? this[int id] => id > 0 && id < slots.Count ? slots[id] : null;

    /// <summary>Puts a thing under its number, in place of what was there.</summary>
    public void Put(int id, T item)
    {
        if (id is < 1 or > HighestId)
            throw new FormatException($"{id} is no possible id");
        while (slots.Count <= id)
            slots.Add(null);
        slots[id] = item;
    }

    /// <summary>Gives a thing the lowest free number.</summary>
    public int Add(T item)
    {
        while (_resting.TryPeek(out var first) && first.since + _rest < VaelNetworkTime.time)
            _resting.Dequeue();

        var id = 1;
        while (this[id] is not null || IsResting(id))
            id++;
        Put(id, item);
        return id;
    }

    /// <summary>Gives a thing a number that nothing had before.</summary>
    public int AddLast(T item)
    {
        var id = slots.Count;
        Put(id, item);
        return id;
    }

    /// <param name="rests">Whether the number stays free for a while.</param>
    public void Remove(int id, bool rests = true)
    {
        slots[id] = null;
        if (rests)
            _resting.Enqueue((id, VaelNetworkTime.time));
    }

    /// <summary>Numbers that rest go on resting.</summary>
    public void Clear()
    {
        slots.Clear();
        slots.Add(null);
    }

    public void ForgetRemoved() => _resting.Clear();

    private bool IsResting(int id)
    {
        foreach (var resting in _resting)
            if (resting.id == id)
                return true;
        return false;
    }
}
