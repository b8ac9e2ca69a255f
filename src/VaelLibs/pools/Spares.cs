using System.Diagnostics.CodeAnalysis;

/// <summary>Objects that nobody needs now, until one like them is wanted. Every pool keeps its own here.</summary>
/// <typeparam name="K">What must be the same for a spare one to do.</typeparam>
/// <param name="newestFirst">For thousands under one parent, who finds its last child soonest.</param>
public sealed class Spares<K, T>(bool newestFirst = false) where K : notnull where T : class
{
    private readonly Dictionary<K, List<T>> _waiting = [];

    // Freed twice, an object would be handed to two owners.
    private readonly HashSet<T> _all = new(ReferenceEqualityComparer.Instance);

    private readonly Dictionary<K, FirstState> _first = [];

    /// <summary>Hears of each that was destroyed while it waited.</summary>
    public Action? onLost;

    /// <summary>How many wait for each key.</summary>
    public IEnumerable<(K key, int count)> counts => _waiting.Select(w => (w.Key, w.Value.Count));

    /// <summary>For objects that are all data: whatever is taken for this key begins as this one, which was just made.</summary>
    public void Remember(K key, T made)
    {
        if (!_first.ContainsKey(key))
            _first.Add(key, new FirstState(made));
    }

    /// <summary>False when it waits already.</summary>
    public bool Add(K key, T spare)
    {
        if (!_all.Add(spare))
            return false;
        if (!_waiting.TryGetValue(key, out var waiting))
            _waiting.Add(key, waiting = []);
        waiting.Add(spare);
        return true;
    }

    /// <summary>The one that has waited longest, unless the newest comes first.</summary>
    public bool TryTake(K key, [NotNullWhen(true)] out T? spare)
    {
        spare = null;
        if (!_waiting.TryGetValue(key, out var waiting))
            return false;
        while (waiting.Count > 0)
        {
            var next = newestFirst ? waiting.Count - 1 : 0;
            spare = waiting[next];
            waiting.RemoveAt(next);
            _all.Remove(spare);
            if (spare.Live() is null)
            {
                onLost?.Invoke();
                continue;
            }

            if (_first.TryGetValue(key, out var first))
                first.GiveBack(spare);
            return true;
        }

        spare = null;
        return false;
    }

    /// <summary>Lets some go, and hands them over.</summary>
    public void Drop(Predicate<T> isOld, Action<T> drop)
    {
        foreach (var waiting in _waiting.Values)
            waiting.RemoveAll(spare =>
            {
                var isThere = spare.Live() is not null;
                if (isThere && !isOld(spare))
                    return false;
                _all.Remove(spare);
                if (isThere)
                    drop(spare);
                return true;
            });
    }

    public void Clear()
    {
        _waiting.Clear();
        _all.Clear();
        _first.Clear();
    }
}
