// Sets. C# has no plain form of them, so each kind of element brings its own code.
internal static unsafe partial class LuaContainers
{
    private static readonly Dictionary<Type, SetCode> _sets = [];

    private static nint SetMembers(int place) => (nint)(place switch
    {
        0 => (delegate*<nint, int>)&SetCount,
        1 => &AddToSet,
        2 => &RemoveFromSet,
        3 => &SetContains,
        4 => &ClearSet,
        _ => &SetToTable,
    });

    private static int SetCount(nint s)
    {
        Lua.Push(s, SetAt(s, out var set).Count(set));
        return 1;
    }

    private static int AddToSet(nint s)
    {
        Lua.Push(s, SetAt(s, out var set).Add(set, Element(s, 2, set)));
        return 1;
    }

    private static int RemoveFromSet(nint s)
    {
        Lua.Push(s, SetAt(s, out var set).Remove(set, Element(s, 2, set)));
        return 1;
    }

    private static int SetContains(nint s)
    {
        Lua.Push(s, SetAt(s, out var set).Contains(set, Element(s, 2, set)));
        return 1;
    }

    private static int ClearSet(nint s)
    {
        SetAt(s, out var set).Clear(set);
        return 0;
    }

    private static int SetToTable(nint s) => PushSequence(s, SetAt(s, out var set).ToArray(set));

    /// <summary>Each value twice, so that <c>for ship in pairs(set)</c> and <c>for _, ship in pairs(set)</c> both do.</summary>
    private static int SetPairs(nint s)
    {
        var all = SetAt(s, out var set).ToArray(set);
        return PushPairs(s, all.Length, all.Select(value => (value, value)));
    }

    private static SetCode SetAt(nint s, out object set)
    {
        set = Lua.Self<System.Collections.IEnumerable>(s);
        if (!_sets.TryGetValue(set.GetType(), out var code))
            _sets[set.GetType()] = code = (SetCode)Activator.CreateInstance(typeof(SetCode<>).MakeGenericType(Types(set)[0]))!;
        return code;
    }

    private abstract class SetCode
    {
        public abstract int Count(object set);
        public abstract bool Add(object set, object? value);
        public abstract bool Remove(object set, object? value);
        public abstract bool Contains(object set, object? value);
        public abstract void Clear(object set);
        public abstract object?[] ToArray(object set);
    }

    private sealed class SetCode<T> : SetCode
    {
        public override int Count(object set) => ((ISet<T>)set).Count;
        public override bool Add(object set, object? value) => ((ISet<T>)set).Add((T)value!);
        public override bool Remove(object set, object? value) => ((ISet<T>)set).Remove((T)value!);
        public override bool Contains(object set, object? value) => ((ISet<T>)set).Contains((T)value!);
        public override void Clear(object set) => ((ISet<T>)set).Clear();
        public override object?[] ToArray(object set) => [.. ((ISet<T>)set).Cast<object?>()];
    }
}
