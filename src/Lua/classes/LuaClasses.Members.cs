// How the members of a class get into its tables, and how classes find their bases.
public static unsafe partial class LuaClasses
{
    /// <summary>Adds the members to the two tables on the stack: what the class answers to, below what its objects do.</summary>
    private static void AddMembers(nint s, LuaClass owner, ReadOnlySpan<byte> members)
    {
        var place = 0;
        while (members.Length > 2)
        {
            var end = members.IndexOf((byte)'\n');
            var line = end < 0 ? members : members[..end];
            members = end < 0 ? default : members[(end + 1)..];
            var name = line[2..];
            var letter = (char)(line[0] | 0x20);

            if (letter == 'n')
            {
                var split = name.IndexOf((byte)'=');
                System.Buffers.Text.Utf8Parser.TryParse(name[(split + 1)..], out double number, out _);
                Lua.Push(s, (object)number);
                AddToBoth(s, name[..split]);
                continue;
            }

            var member = LuaMember.New();
            fixed (byte* start = name)
                member->name = start;
            member->nameLength = name.Length;
            member->classIndex = owner.index;
            member->index = place;
            member->isStatic = letter != line[0];
            member->isWritable = letter is 'v' or 'p';
            place += member->isWritable ? 2 : 1;

            if (letter == 'f')
            {
                LuaMember.PushFunction(s, member);
                AddToBoth(s, name);
                continue;
            }

            Lua.PushBytes(s, name);
            LuaApi.lua_pushlightuserdata(s, member);
            LuaApi.lua_rawset(s, -3);
            if (letter is 'p' or 'q')
            {
                LuaMember.PushFunction(s, member);
                AddToBoth(s, [.. "get"u8, .. name]);
            }

            if (letter == 'p')
            {
                LuaMember.PushSetter(s, member);
                AddToBoth(s, [.. "set"u8, .. name]);
            }
        }
    }

    /// <summary>Takes the topmost value as a member of both tables below it.</summary>
    private static void AddToBoth(nint s, ReadOnlySpan<byte> name)
    {
        // stack: statics, members, value
        Lua.PushBytes(s, name);
        LuaApi.lua_pushvalue(s, -2);
        LuaApi.lua_rawset(s, -4);
        Lua.PushBytes(s, name);
        LuaApi.lua_rotate(s, -2, 1);
        LuaApi.lua_rawset(s, -4);
    }

    private static void AddShared(nint s, string name, int reference)
    {
        LuaApi.PushRef(s, reference);
        AddToBoth(s, System.Text.Encoding.UTF8.GetBytes(name));
    }

    /// <summary>Gives every class the members of its bases. Call it when all are registered.</summary>
    public static void Link()
    {
        foreach (var added in _all)
            Link(added);
    }

    private static void Link(LuaClass added)
    {
        if (added.isLinked)
            return;
        added.isLinked = true;
        if (added.parent is null || Nearest(added.parent) is var parent && parent == added)
            return;
        Link(parent);
        CopyMissing(Lua.state, parent.members, added.members);
        CopyMissing(Lua.state, parent.statics, added.statics);
    }

    private static void CopyMissing(nint s, int from, int to)
    {
        LuaApi.PushRef(s, to);
        LuaApi.PushRef(s, from);
        LuaApi.lua_pushnil(s);
        while (LuaApi.lua_next(s, -2) != 0)
        {
            // stack: to, from, key, value
            LuaApi.lua_pushvalue(s, -2);
            if (LuaApi.lua_rawget(s, -5) == LuaKind.Nil && !_tables.ContainsKey(LuaApi.lua_topointer(s, -2)))
            {
                LuaApi.lua_pushvalue(s, -3);
                LuaApi.lua_pushvalue(s, -3);
                LuaApi.lua_rawset(s, -7);
            }

            LuaApi.Pop(s, 2);
        }

        LuaApi.Pop(s, 2);
    }
}
