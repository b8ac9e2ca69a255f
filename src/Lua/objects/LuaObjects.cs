using System.Runtime.CompilerServices;

/// <summary>What scripts hold of an object that was destroyed: all of them hold this one. It counts as nil.</summary>
internal sealed class DestroyedObject : EngineObject
{
    public DestroyedObject() => Destroy();

    public override string ToString() => "a destroyed object";
}

/// <summary>An object that the game uses again and again. A script may keep it, so from then on it stays as it is.</summary>
public interface IReused
{
    void Keep();
}

/// <summary>The C# objects that scripts hold. Each has a slot here and, while that lives, one Lua value.</summary>
/// <remarks>Lua values have no finalizer of their own: <see cref="Sweep"/> looks which ones the machine has collected.</remarks>
internal static unsafe class LuaObjects
{
    /// <summary>What lies in the bytes of a Lua value.</summary>
    private struct Head
    {
        public int slot;
        public int mark;
    }

    // In the upper half, where a pointer of the machine's own libraries never has these bits.
    private const int Mark = 0x5AA5_3C3C;

    private static readonly DestroyedObject _gone = new();
    private static readonly Dictionary<object, int> _slots = new(ReferenceEqualityComparer.Instance);
    private static readonly Stack<int> _free = [];

    /// <summary>Slots whose object was destroyed. They last one sweep longer, so that a mine can still be told which ship has left it.</summary>
    private static readonly HashSet<int> _leaving = [];

    private static int _next, _hand, _values;

    /// <summary>How many objects scripts hold, or held until the last sweep.</summary>
    public static int count => _slots.Count;

    public static void Open()
    {
        // A table that does not keep its values alive.
        var s = Lua.state;
        LuaApi.lua_createtable(s, 0, 0);
        LuaApi.lua_createtable(s, 0, 1);
        Lua.PushText(s, "__mode");
        Lua.PushText(s, "v");
        LuaApi.lua_rawset(s, -3);
        LuaApi.lua_setmetatable(s, -2);
        _values = LuaApi.TakeRef(s);
        Lua.objects = new object?[1024];
        _next = _hand = 1;
    }

    public static void Close()
    {
        _slots.Clear();
        _free.Clear();
        _leaving.Clear();
        Lua.objects = [];
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static object? Find(nint s, int i)
    {
        var head = (Head*)LuaApi.lua_touserdata(s, i);
        return head != null && head->mark == Mark ? Lua.objects[head->slot] : null;
    }

    public static bool IsGone(nint s, int i) => ReferenceEquals(Find(s, i), _gone);

    /// <summary>Pushes the Lua value that stands for the object already, if there is one.</summary>
    public static bool PushKnown(nint s, object value)
    {
        if (!_slots.TryGetValue(value, out var slot))
            return false;
        LuaApi.PushRef(s, _values);
        if (LuaApi.lua_rawgeti(s, -1, slot) == LuaKind.Object)
        {
            LuaApi.DropBelow(s);
            return true;
        }

        LuaApi.Pop(s, 2);
        return false;
    }

    /// <summary>Pushes a destroyed object as itself. Its plain fields can be read until the next sweep but one.</summary>
    public static void PushLeaving(nint s, EngineObject value)
    {
        if (!PushKnown(s, value))
            Push(s, value);
    }

    public static void Push(nint s, object value) => Push(s, value, LuaClasses.Of(value.GetType()));

    public static void Push(nint s, object value, LuaClass type)
    {
        if (!_slots.TryGetValue(value, out var slot))
        {
            (value as IReused)?.Keep();
            slot = _free.Count > 0 ? _free.Pop() : _next++;
            if (slot == Lua.objects.Length)
                Array.Resize(ref Lua.objects, slot * 2);
            Lua.objects[slot] = value;
            _slots[value] = slot;
        }

        var head = (Head*)LuaApi.lua_newuserdatauv(s, (nuint)sizeof(Head), 0);
        head->slot = slot;
        head->mark = Mark;
        LuaApi.PushRef(s, type.metatable);
        LuaApi.lua_setmetatable(s, -2);
        LuaApi.PushRef(s, _values);
        LuaApi.lua_pushvalue(s, -2);
        LuaApi.lua_rawseti(s, -2, slot);
        LuaApi.Pop(s);
    }

    /// <summary>Goes on through the slots and frees those whose Lua value is gone.</summary>
    public static void Sweep(int most)
    {
        var s = Lua.state;
        LuaApi.PushRef(s, _values);
        for (var left = Math.Min(most, _next - 1); left > 0; left--)
        {
            if (_hand >= _next)
                _hand = 1;
            if (Lua.objects[_hand] is { } value)
            {
                if (LuaApi.lua_rawgeti(s, -1, _hand) == LuaKind.Nil)
                {
                    Lua.objects[_hand] = null;
                    _slots.Remove(value);
                    _leaving.Remove(_hand);
                    _free.Push(_hand);
                }
                else if (value is EngineObject { isCleanedUp: true } && !_leaving.Add(_hand))
                {
                    // A button and the script that listens to it hold each other, across two kinds of memory: neither would ever go.
                    Lua.objects[_hand] = _gone;
                    _slots.Remove(value);
                    _leaving.Remove(_hand);
                }

                LuaApi.Pop(s);
            }

            _hand++;
        }

        LuaApi.Pop(s);
    }
}
