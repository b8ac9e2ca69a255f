using System.Runtime.CompilerServices;
using System.Text;

/// <summary>Carries values between scripts and C#. What the generated bindings call all day.</summary>
/// <remarks>The first argument is the calling script's stack; positions count from 1, the object of a method is 1.</remarks>
#pragma warning disable CS8618 // set when a machine opens
public static unsafe partial class Lua
{
    // No field of this class has an initializer: each read would first have to ask whether it has run.
    internal static nint state;

    /// <summary>The script thread that called C# last and still waits for it; else the main one.</summary>
    internal static nint caller;

    /// <summary>The number of the game's call that scripts are busy with, whatever calls it makes itself; 0 while they rest.</summary>
    internal static int call;

    internal static int calls;

    /// <summary>Counts the machines, so that handles into an older one are known to be dead.</summary>
    internal static int machine;

    /// <summary>The C# objects that scripts hold, by their slots.</summary>
    internal static object?[] objects;

    /// <summary>Ends a function with an error, raised by the machine as soon as this C# function has returned its result.</summary>
    internal static int Raise(nint s, string text)
    {
        LuaApi.lua_settop(s, 0);
        PushText(s, text);
        LuaApi.lua_toclose(s, 1);
        return 0;
    }

    /// <summary>Leaves the chunk as a function on the stack, or the text of the error.</summary>
    internal static bool Load(nint s, ReadOnlySpan<byte> code, string name)
    {
        // A byte order mark, as some editors write it, is no Lua.
        if (code.StartsWith("\uFEFF"u8))
            code = code[3..];
        var bytes = Encoding.UTF8.GetBytes(name + "\0");
        fixed (byte* text = code, chunk = bytes, mode = "t\0"u8)
            return LuaApi.luaL_loadbufferx(s, text, (nuint)code.Length, chunk, mode) == 0;
    }

    /// <summary>Pushes the value at a dotted global path, or nil.</summary>
    internal static LuaKind PushGlobal(nint s, string path)
    {
        LuaApi.PushRef(s, LuaApi.Globals);
        var kind = LuaKind.Nil;
        foreach (var part in path.AsSpan().Split('.'))
            if ((kind = PushMember(s, path.AsSpan()[part])) == LuaKind.Nil)
                break;
        return kind;
    }

    /// <summary>Puts a member of the topmost value in its place, found as scripts find it.</summary>
    internal static LuaKind PushMember(nint s, ReadOnlySpan<char> name)
    {
        if (LuaApi.lua_type(s, -1) == LuaKind.Table)
        {
            PushText(s, name);
            var kind = LuaApi.lua_rawget(s, -2);
            if (kind != LuaKind.Nil)
            {
                LuaApi.DropBelow(s);
                return kind;
            }

            LuaApi.Pop(s);
        }

        if (LuaApi.lua_getmetatable(s, -1) == 0)
        {
            LuaApi.Pop(s);
            LuaApi.lua_pushnil(s);
            return LuaKind.Nil;
        }

        // The class chain may run script code, so it needs a protected call.
        LuaApi.Pop(s);
        LuaApi.PushRef(s, LuaPrelude.lookUp);
        LuaApi.lua_rotate(s, -2, 1);
        PushText(s, name);
        if (LuaApi.lua_pcallk(s, 2, 1, 0, 0, 0) == 0)
            return LuaApi.lua_type(s, -1);
        LuaApi.Pop(s);
        LuaApi.lua_pushnil(s);
        return LuaKind.Nil;
    }
}
