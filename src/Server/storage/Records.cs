using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>All that the server keeps, by owner and name. What a request changes here counts once it is saved, and is forgotten when it is refused.</summary>
internal sealed class Records(IEnumerable<StoredRecord> stored)
{
    private static readonly JsonSerializerOptions _format = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly Dictionary<(string owner, string name), Entry> _entries =
        stored.ToDictionary(r => (r.owner, r.name), r => new Entry { saved = r.json, now = r.json });

    private readonly HashSet<(string owner, string name)> _inUse = [];

    private sealed class Entry
    {
        /// <summary>As it stands in the file, and as it will after this request.</summary>
        public string? saved, now;

        /// <summary>What was made of the text. It goes on from request to request.</summary>
        public object? value;
    }

    public bool Has(string owner, string name) => _entries.TryGetValue((owner, name), out var entry) && (entry.value ?? entry.now) is not null;

    public IEnumerable<string> Names(string owner) => [.. _entries.Keys.Where(key => key.owner == owner && Has(owner, key.name)).Select(key => key.name)];

    /// <summary>Made when there is none. What is changed in it is saved with the request.</summary>
    public T Get<T>(string owner, string name) where T : class, new()
    {
        var entry = Use(owner, name);
        return (T)(entry.value ??= entry.now is null ? new T() : JsonSerializer.Deserialize<T>(entry.now, _format)!);
    }

    public void Remove(string owner, string name) => (Use(owner, name).now, Use(owner, name).value) = (null, null);

    /// <summary>The text of a record as it stands now.</summary>
    public string? Print(string owner, string name) => _entries.TryGetValue((owner, name), out var entry) ? Print(entry) : null;

    /// <summary>All that the present request changed.</summary>
    public IReadOnlyList<StoredRecord> Changes()
    {
        var changes = new List<StoredRecord>();
        foreach (var key in _inUse)
        {
            var entry = _entries[key];
            entry.now = Print(entry);
            if (entry.now != entry.saved)
                changes.Add(new StoredRecord(key.owner, key.name, entry.now));
        }

        return changes;
    }

    /// <summary>The changes are in the file.</summary>
    public void Keep()
    {
        foreach (var key in _inUse)
            _entries[key].saved = _entries[key].now;
        _inUse.Clear();
    }

    /// <summary>Everything is again as it stands in the file.</summary>
    public void Forget()
    {
        foreach (var key in _inUse)
            (_entries[key].now, _entries[key].value) = (_entries[key].saved, null);
        _inUse.Clear();
    }

    private static string? Print(Entry entry) => entry.value is null ? entry.now : JsonSerializer.Serialize(entry.value, entry.value.GetType(), _format);

    private Entry Use(string owner, string name)
    {
        _inUse.Add((owner, name));
        if (!_entries.TryGetValue((owner, name), out var entry))
            _entries.Add((owner, name), entry = new Entry());
        return entry;
    }
}
