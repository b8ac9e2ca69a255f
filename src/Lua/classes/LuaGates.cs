/*
 * Lets Lua call C#: a gate finds in its upvalues what it was made for (a LuaMember, a table of
 * names, a function pointer or a class index) and passes the stack on to that. For reads and
 * writes by name or key, the stack holds the object or class at 1, the key at 2 and a new value at
 * 3. Gates that run a member or an indexer catch exceptions and end in Fail or FailToWrite, which
 * word the error and return what Lua.Raise gives as the gate's own result.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>The only C# functions that the machine calls. No exception may leave them.</summary>
internal static unsafe class LuaGates
{
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int Call(nint s)
    {
        var member = (LuaMember*)LuaApi.lua_touserdata(s, LuaApi.Upvalue1);
        // Calls nest when C# runs a script that calls C# again, perhaps from a coroutine. The
        // outer state is kept so that LuaMachine.Traceback shows the innermost caller now and the
        // outer one afterwards.
        var outer = Lua.caller;
        Lua.caller = s;
        int results;
        try
        {
            results = LuaMember.Call(member, s);
        }
        catch (Exception e)
        {
            results = Fail(s, e, member);
        }

        // Reached after a failure too, since the catch lets nothing past. A return inside the try
        // would skip it and leave a finished coroutine as the caller.
        Lua.caller = outer;
        return results;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int CallSetter(nint s)
    {
        var member = (LuaMember*)LuaApi.lua_touserdata(s, LuaApi.Upvalue1);
        try
        {
            // A static setter gets its value as the first argument; otherwise the object stands at
            // 1 and the value at 2.
            return LuaMember.Set(member, s, member->isStatic ? 1 : 2);
        }
        catch (Exception e)
        {
            return Fail(s, e, member);
        }
    }

    /// <summary>Reads object.name. The names of the object's class lie in a table that comes with this function.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int Index(nint s)
    {
        // Stays null until the name is found, and Fail then words the error without a member.
        LuaMember* member = null;
        try
        {
            // lua_rawget consumes the key it looks up, so a copy goes in; the key at 2 is still
            // needed by the container and by Unknown.
            LuaApi.lua_pushvalue(s, 2);
            var kind = LuaApi.lua_rawget(s, LuaApi.Upvalue1);
            if (kind == LuaKind.Pointer)
            {
                member = (LuaMember*)LuaApi.lua_touserdata(s, -1);
                return LuaMember.Call(member, s);
            }

            // Anything but a pointer or nil is the finished value and already lies on top.
            // Containers are asked only after the class's own names, so a member hides a key of
            // the same name.
            return kind != LuaKind.Nil ? 1 : LuaContainers.HasPlace(s) ? LuaContainers.Get(s) : throw Unknown(s);
        }
        catch (Exception e)
        {
            return Fail(s, e, member);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int NewIndex(nint s) => Write(s, isClass: false);

    /// <summary>Reads Class.name where the name is no function: a static variable.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int StaticIndex(nint s)
    {
        LuaMember* member = null;
        try
        {
            LuaApi.lua_pushvalue(s, 2);
            if (LuaApi.lua_rawget(s, LuaApi.Upvalue1) != LuaKind.Pointer)
                throw Unknown(s);
            member = (LuaMember*)LuaApi.lua_touserdata(s, -1);
            // A getter of an object would look for that object at 1, where the class stands here.
            return member->isStatic ? LuaMember.Call(member, s)
                : throw new LuaException($"{member->Name} belongs to an object of {LuaClasses.At(member->classIndex).name}, not to the class");
        }
        catch (Exception e)
        {
            return Fail(s, e, member);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int StaticNewIndex(nint s) => Write(s, isClass: true);

    /// <summary>Reads object.this[key]: the same as object:get(key).</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int Indexer(nint s)
    {
        var get = (delegate*<nint, int>)LuaApi.lua_touserdata(s, LuaApi.Upvalue1);
        try
        {
            // Puts the real object in place of the "this" value at 1, so the stack looks as it
            // does for object:get(key).
            LuaApi.lua_copy(s, LuaApi.Upvalue2, 1);
            return get(s);
        }
        catch (Exception e)
        {
            return Fail(s, e, null);
        }
    }

    /// <summary>Writes object.this[key]: the same as object:set(key, value), for those that have it.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int NewIndexer(nint s)
    {
        var set = (delegate*<nint, int>)LuaApi.lua_touserdata(s, LuaApi.Upvalue1);
        try
        {
            // A null pointer marks a type without a setter. The test lies inside the try so that
            // its exception becomes a Lua error.
            if (set == null)
                throw new LuaException("this is read-only");
            LuaApi.lua_copy(s, LuaApi.Upvalue2, 1);
            return set(s);
        }
        catch (Exception e)
        {
            return FailToWrite(s, e, null);
        }
    }

    /// <summary>The value of an enumeration for any number.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static int IntToEnum(nint s)
    {
        int isNumber;
        var number = LuaApi.lua_tonumberx(s, 1, &isNumber);
        var owner = LuaClasses.At((int)LuaApi.lua_tointegerx(s, LuaApi.Upvalue1, &isNumber));
        // The cast cuts off a fraction: 2.7 gives the value for 2.
        LuaEnums.Push(s, owner.type, (long)number);
        return 1;
    }

    /// <summary>
    /// Serves objects and classes alike. Static members can be written through an object, but
    /// members of an object not through the class.
    /// </summary>
    private static int Write(nint s, bool isClass)
    {
        LuaMember* member = null;
        try
        {
            LuaApi.lua_pushvalue(s, 2);
            var kind = LuaApi.lua_rawget(s, LuaApi.Upvalue1);
            if (kind == LuaKind.Nil && LuaContainers.HasPlace(s))
                return LuaContainers.Set(s);
            // A name that leads to something other than a member, such as a function, exists but
            // cannot be replaced.
            if (kind != LuaKind.Pointer)
                throw kind == LuaKind.Nil ? Unknown(s) : new LuaException($"{Lua.Text(s, 2)} is read-only");
            member = (LuaMember*)LuaApi.lua_touserdata(s, -1);
            if (isClass && !member->isStatic)
                throw new LuaException($"{member->Name} belongs to an object of {LuaClasses.At(member->classIndex).name}, not to the class");
            return LuaMember.Set(member, s, 3);
        }
        catch (Exception e)
        {
            return FailToWrite(s, e, member);
        }
    }

    /// <summary>
    /// Only builds the exception; the caller throws it. Keys that are neither text nor number are
    /// shown by their kind, so a table as key gives 'Table'.
    /// </summary>
    private static LuaException Unknown(nint s)
    {
        var owner = LuaClasses.TypeAt(s, 1) ?? Lua.Find(s, 1)?.GetType();
        var name = LuaApi.lua_type(s, 2) is LuaKind.Text or LuaKind.Number ? Lua.Text(s, 2) : LuaApi.lua_type(s, 2).ToString();
        var hint = Lua.Find(s, 1) is System.Collections.IDictionary ? ": its values come from get" : "";
        return new LuaException($"{(owner is null ? "the class" : Lua.NameOf(owner))} has no member '{name}'{hint}");
    }

    /// <summary>
    /// A wrong value reads "hp cannot be set: number expected, got string", as an argument's
    /// position means nothing in an assignment. Other errors keep the wording of Fail.
    /// </summary>
    private static int FailToWrite(nint s, Exception e, LuaMember* member) => e is LuaArgumentException
        ? Lua.Raise(s, $"{(member == null ? "the value" : member->Name)} cannot be set: {e.Message}")
        : Fail(s, e, member);

    /// <summary>
    /// A wrong second argument gives "bad argument #2 to 'Move' (number expected, got string)".
    /// From a LuaException only the text is taken, without its traceback, because the error handler
    /// of the running call adds one.
    /// </summary>
    private static int Fail(nint s, Exception e, LuaMember* member)
    {
        // A value without a place of its own came out of a table or a callback.
        var text = e is LuaArgumentException wrong && member != null
            ? wrong.position > 0 ? $"bad argument #{wrong.position} to '{member->Name}' ({e.Message})" : $"bad value in '{member->Name}' ({e.Message})"
            : e is LuaException error ? error.text : e.Message;
        return Lua.Raise(s, text);
    }
}
