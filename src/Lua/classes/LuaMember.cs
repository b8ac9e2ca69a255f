/*
 * Keeps the records behind Lua's functions and variables in native blocks, so that their addresses
 * stay fixed while Lua holds them as light userdata. Call and Set run a record's code and let
 * Resolve fetch it from the class at first use; records from Make carry theirs from the start.
 * FreeAll makes every record invalid at once, so no Lua function that points at one may be called
 * after it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

/// <summary>One function or variable that scripts can reach. Lua functions point at it, so it lies outside the managed heap.</summary>
internal unsafe struct LuaMember
{
    public delegate*<nint, int> get;
    /// <summary>
    /// The second number is the stack position of the new value.
    /// </summary>
    public delegate*<nint, int, int> set;
    /// <summary>
    /// UTF-8 without a closing zero; only nameLength tells where it ends.
    /// </summary>
    public byte* name;
    public int nameLength;

    /// <summary>Which class it belongs to, and its first place there: its code is looked up at the first use.</summary>
    public int classIndex, index;

    public bool isStatic, isWritable;

    /// <summary>
    /// Holds blocks of records and the names from Make. The last entry must be the block that New
    /// is filling.
    /// </summary>
    private static readonly List<nint> _blocks = [];
    /// <summary>
    /// Starts as if a block were full, so the first New allocates one.
    /// </summary>
    private static int _used = BlockSize;
    private const int BlockSize = 1024;

    /// <summary>
    /// The record is zeroed, and its null get is what makes Call resolve it.
    /// </summary>
    public static LuaMember* New()
    {
        if (_used == BlockSize)
        {
            _blocks.Add((nint)NativeMemory.AllocZeroed(BlockSize, (nuint)sizeof(LuaMember)));
            _used = 0;
        }

        return (LuaMember*)_blocks[^1] + _used++;
    }

    public static LuaMember* Make(delegate*<nint, int> function, string name)
    {
        var member = New();
        member->get = function;
        var bytes = Encoding.UTF8.GetBytes(name);
        member->name = (byte*)NativeMemory.Alloc((nuint)bytes.Length);
        member->nameLength = bytes.Length;
        // Goes to the front, because at the end New would take the name for its block of records.
        _blocks.Insert(0, (nint)member->name);
        bytes.CopyTo(new Span<byte>(member->name, bytes.Length));
        return member;
    }

    public static void FreeAll()
    {
        foreach (var block in _blocks)
            NativeMemory.Free((void*)block);
        _blocks.Clear();
        _used = BlockSize;
    }

    public readonly string Name => Encoding.UTF8.GetString(name, nameLength);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Call(LuaMember* member, nint s)
    {
        if (member->get == null)
            Resolve(member);
        return member->get(s);
    }

    public static int Set(LuaMember* member, nint s, int value)
    {
        // Must come before the call: Resolve leaves set null for a read-only member.
        if (!member->isWritable)
            throw new LuaException($"{member->Name} is read-only");
        if (member->set == null)
            Resolve(member);
        return member->set(s, value);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Resolve(LuaMember* member)
    {
        var code = LuaClasses.At(member->classIndex).code;
        // A writable variable takes two neighbouring places: with index 6, the getter is code(6)
        // and the setter code(7).
        member->get = (delegate*<nint, int>)code(member->index);
        if (member->isWritable)
            member->set = (delegate*<nint, int, int>)code(member->index + 1);
    }

    public static void PushFunction(nint s, LuaMember* member)
    {
        LuaApi.lua_pushlightuserdata(s, member);
        LuaApi.lua_pushcclosure(s, &LuaGates.Call, 1);
    }

    /// <summary>The function "set" + name of a property.</summary>
    public static void PushSetter(nint s, LuaMember* member)
    {
        LuaApi.lua_pushlightuserdata(s, member);
        LuaApi.lua_pushcclosure(s, &LuaGates.CallSetter, 1);
    }
}
