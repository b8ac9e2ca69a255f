using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>All that the server keeps, by owner and name. What a request changes here counts once it is saved, and is forgotten when it is refused.</summary>
internal sealed class Records
{
    private static readonly JsonSerializerOptions _format = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>The texts as they stand in the file, or as the present request left them at its last mark.</summary>
    private readonly Dictionary<string, Dictionary<string, string>> _saved = [];

    /// <summary>What was made of them. It goes on from request to request, as long as none is refused.</summary>
    private readonly Dictionary<(string owner, string name), Live> _live = [];

    private readonly HashSet<(string owner, string name)> _inUse = [], _inUseSinceMark = [];

    /// <summary>What the file has where the present request has changed it; null for nothing.</summary>
    private readonly Dictionary<(string owner, string name), string?> _inFile = [];

    private sealed record Live(object? value, Func<IEnumerable<(string name, string? json)>> write);

    public Records(IEnumerable<StoredRecord> stored)
    {
        foreach (var record in stored)
            Save(record);
    }

    /// <summary>All as it stands in the file.</summary>
    public List<StoredRecord> saved =>
        [.. from owner in _saved from text in owner.Value select new StoredRecord(owner.Key, text.Key, text.Value)];

    public bool Has(string owner, string name) => _live.TryGetValue((owner, name), out var live) ? live.value is not null : Saved(owner).ContainsKey(name);

    public IEnumerable<string> Names(string owner) =>
        [.. _live.Keys.Where(key => key.owner == owner).Select(key => key.name).Union(Saved(owner).Keys).Where(name => Has(owner, name))];

    /// <summary>Made when there is none. What is changed in it is saved with the request.</summary>
    public T Get<T>(string owner, string name) where T : class, new() => Get(
        owner,
        name,
        saved => saved.TryGetValue(name, out var json) ? JsonSerializer.Deserialize<T>(json, _format)! : new T(),
        value => [(name, JsonSerializer.Serialize(value, _format))]);

    /// <summary>For something that has a form of its own and may take several records.</summary>
    /// <param name="read">Makes it of the owner's texts.</param>
    public T Get<T>(string owner, string name, Func<IReadOnlyDictionary<string, string>, T> read,
        Func<T, IEnumerable<(string name, string? json)>> write) where T : class
    {
        _inUseSinceMark.Add((owner, name));
        if (_live.TryGetValue((owner, name), out var live) && live.value is T known)
            return known;
        var value = read(live is null ? Saved(owner) : new Dictionary<string, string>());
        _live[(owner, name)] = new Live(value, () => write(value));
        return value;
    }

    public void Remove(string owner, string name)
    {
        _inUseSinceMark.Add((owner, name));
        _live[(owner, name)] = new Live(null, () => [(name, null)]);
    }

    /// <summary>What the present request has changed so far holds, whatever becomes of the rest.</summary>
    public void Mark()
    {
        foreach (var key in _inUseSinceMark)
        {
            foreach (var (name, json) in _live[key].write())
            {
                var before = Saved(key.owner).GetValueOrDefault(name);
                if (json == before)
                    continue;
                _inFile.TryAdd((key.owner, name), before);
                Save(new StoredRecord(key.owner, name, json));
            }
        }

        _inUse.UnionWith(_inUseSinceMark);
        _inUseSinceMark.Clear();
    }

    /// <summary>Everything is again as it was at the last mark.</summary>
    public void GoBack()
    {
        foreach (var key in _inUseSinceMark)
            _live.Remove(key);
        _inUse.ExceptWith(_inUseSinceMark);
        _inUseSinceMark.Clear();
    }

    /// <summary>All that the present request changed.</summary>
    public IReadOnlyList<StoredRecord> Changes()
    {
        // Whoever took something before the mark may have changed it since.
        _inUseSinceMark.UnionWith(_inUse);
        Mark();
        return
        [
            .. from changed in _inFile
               let key = changed.Key
               let json = Saved(key.owner).GetValueOrDefault(key.name)
               where json != changed.Value
               select new StoredRecord(key.owner, key.name, json),
        ];
    }

    /// <summary>The changes are in the file.</summary>
    public void Keep()
    {
        _inFile.Clear();
        _inUse.Clear();
    }

    /// <summary>Everything is again as it stands in the file.</summary>
    public void Forget()
    {
        GoBack();
        foreach (var key in _inUse)
            _live.Remove(key);
        foreach (var ((owner, name), json) in _inFile)
            Save(new StoredRecord(owner, name, json));
        Keep();
    }

    private void Save(StoredRecord record)
    {
        var texts = Saved(record.owner);
        if (record.json is null)
            texts.Remove(record.name);
        else
            texts[record.name] = record.json;
    }

    private Dictionary<string, string> Saved(string owner) => _saved.TryGetValue(owner, out var texts) ? texts : _saved[owner] = [];
}
