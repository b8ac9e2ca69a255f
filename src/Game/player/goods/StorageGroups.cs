/// <summary>Stores that several kinds of goods share: each has a capacity, and each kind takes up room.</summary>
internal sealed class StorageGroups<T>(Func<T, float> usedBy)
{
    private readonly Dictionary<string, Storage> _groups = [];

    private sealed class Storage
    {
        public int capacity;
        public readonly List<T> items = [];
    }

    public void Clear() => _groups.Clear();

    /// <summary>Goods without a store are passed over.</summary>
    public void Add(string group, T item)
    {
        if (group != "")
            Need(group).items.Add(item);
    }

    public void SetCapacity(string group, int capacity, bool canMake)
    {
        if (canMake || _groups.ContainsKey(group))
            Need(group).capacity = capacity;
    }

    public float Used(string group, out int capacity)
    {
        capacity = 0;
        var used = 0f;
        if (!_groups.TryGetValue(group, out var storage))
            return used;
        capacity = storage.capacity;
        foreach (var item in storage.items)
            used += usedBy(item);
        return used;
    }

    /// <summary>Whether so much more fits in. Nothing fits into a store that does not exist.</summary>
    public bool Fits(string group, float volume, out int capacity, out float used)
    {
        used = Used(group, out capacity);
        return _groups.ContainsKey(group) && used + volume <= capacity;
    }

    private Storage Need(string group)
    {
        if (!_groups.TryGetValue(group, out var storage))
            _groups.Add(group, storage = new Storage());
        return storage;
    }
}
