using System.Collections;

/// <summary>Lets a Lua object with "MoveNext" and "getCurrent" stand where C# expects an enumerator. Scripts get the object itself back.</summary>
public sealed class LuaIEnumerator : IEnumerator, IDisposable
{
    private static readonly Dictionary<nint, WeakReference<LuaIEnumerator>> _known = [];

    private readonly nint _identity;
    private readonly LuaFunction _current;
    private readonly LuaFunction _moveNext;

    private LuaIEnumerator(LuaTable table)
    {
        this.table = table;
        _identity = table.identity;
        _current = table.Get<LuaFunction>("getCurrent") ?? throw new ArgumentException("The Lua enumerator has no getCurrent.");
        _moveNext = table.Get<LuaFunction>("MoveNext") ?? throw new ArgumentException("The Lua enumerator has no MoveNext.");
    }

    internal LuaTable table { get; }

    public object? Current => _current.Get<LuaTable, object?>(table);

    /// <summary>The enumerator of a Lua object: the same one as long as it lives.</summary>
    public static LuaIEnumerator Create(LuaTable table)
    {
        if (_known.TryGetValue(table.identity, out var reference) && reference.TryGetTarget(out var known) && known.table.isAlive)
            return known;
        var made = new LuaIEnumerator(table);
        _known[made._identity] = new WeakReference<LuaIEnumerator>(made);
        return made;
    }

    public bool MoveNext()
    {
        var more = _moveNext.Get<LuaTable, bool>(table);
        if (!more)
            Dispose();
        return more;
    }

    public void Reset() => throw new NotSupportedException();

    public void Dispose()
    {
        _known.Remove(_identity);
        _current.Dispose();
        _moveNext.Dispose();
        table.Dispose();
    }
}
