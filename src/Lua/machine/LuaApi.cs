/*
 * Binds the C interface of Lua 5.4 and adds small helpers for its stack and registry. With runtime
 * marshalling disabled, arguments pass as they are: text as a pointer, often with a length, and
 * truth values as int. Negative positions count from the top of the stack, and a caller must leave
 * the stack balanced, so it matters what each function pops and pushes.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

[assembly: DisableRuntimeMarshalling]
[assembly: InternalsVisibleTo("Lua.Tests")]
[assembly: InternalsVisibleTo("Bench")]

/// <summary>
/// The numbers are those that lua_type returns, so they must not be reordered.
/// </summary>
internal enum LuaKind
{
    /// <summary>
    /// A position above the top of the stack, unlike one that holds nil.
    /// </summary>
    None = -1,
    Nil = 0,
    Boolean = 1,
    /// <summary>
    /// A light userdata: a bare address that Lua neither owns nor collects. Object is the full
    /// userdata, whose memory Lua manages.
    /// </summary>
    Pointer = 2,
    Number = 3,
    Text = 4,
    Table = 5,
    Function = 6,
    Object = 7,
    Thread = 8,
}

/// <summary>The C functions of the Lua machine that are safe to call from C#.</summary>
/// <remarks>
/// A Lua error jumps over all frames between it and the next protected call, and .NET does not survive that.
/// So nothing may stand here that can raise one: no lua_call, lua_error, luaL_check*, and none that asks metatables.
/// SuppressGCTransition marks what neither allocates nor runs script code.
/// </remarks>
internal static unsafe class LuaApi
{
    private const string Library = "lua54";

    /// <summary>
    /// Lua computes this as -LUAI_MAXSTACK - 1000, so it holds for a library built with the usual
    /// limit of 1000000.
    /// </summary>
    public const int Registry = -1001000;
    /// <summary>
    /// Upvalue n of the running function lies n below the registry: -1001001 for the first.
    /// </summary>
    public const int Upvalue1 = Registry - 1;
    public const int Upvalue2 = Registry - 2;
    /// <summary>
    /// A key in the registry, not a stack position; use it with PushRef.
    /// </summary>
    public const int Globals = 2;

    [DllImport(Library)] public static extern nint luaL_newstate();
    [DllImport(Library)] public static extern void luaL_openlibs(nint s);
    [DllImport(Library)] public static extern void lua_close(nint s);
    [DllImport(Library)] public static extern int luaL_loadbufferx(nint s, byte* code, nuint length, byte* name, byte* mode);
    /// <summary>
    /// Returns 0 on success; otherwise one error value replaces function and arguments. The handler
    /// is a stack position, or 0 for none. It runs scripts that may call back into C#, so it must
    /// keep the GC transition.
    /// </summary>
    [DllImport(Library)] public static extern int lua_pcallk(nint s, int arguments, int results, int handler, nint context, nint continuation);
    [DllImport(Library)] public static extern byte* lua_pushlstring(nint s, byte* text, nuint length);
    /// <summary>
    /// Turns a number at that place into a string, which allocates. The pointer holds only as long
    /// as Lua keeps the string.
    /// </summary>
    [DllImport(Library)] public static extern byte* lua_tolstring(nint s, int i, nuint* length);
    [DllImport(Library)] public static extern void lua_createtable(nint s, int sequence, int named);
    [DllImport(Library)] public static extern void* lua_newuserdatauv(nint s, nuint size, int values);
    /// <summary>
    /// Pops the upvalues and pushes the function, which must be an UnmanagedCallersOnly method with
    /// the Cdecl convention.
    /// </summary>
    [DllImport(Library)] public static extern void lua_pushcclosure(nint s, delegate* unmanaged[Cdecl]<nint, int> function, int upvalues);
    [DllImport(Library)] public static extern int luaL_ref(nint s, int table);
    [DllImport(Library)] public static extern int lua_checkstack(nint s, int more);
    [DllImport(Library)] public static extern void lua_sethook(nint s, nint hook, int mask, int count);
    [DllImport(Library)] public static extern nint lua_gethook(nint s);

    // Variadic in C. Without further arguments it is called like any other function on all systems.
    [DllImport(Library)] public static extern int lua_gc(nint s, int what);

    /// <summary>
    /// Frees the number for reuse, so a reference must not be used after this.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern void luaL_unref(nint s, int table, int reference);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_gettop(nint s);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_absindex(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_settop(nint s, int top);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushvalue(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_rotate(nint s, int i, int n);
    /// <summary>
    /// Overwrites the target without moving or popping anything.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern void lua_copy(nint s, int from, int to);
    [DllImport(Library), SuppressGCTransition] public static extern LuaKind lua_type(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_isinteger(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_toboolean(nint s, int i);
    /// <summary>
    /// Also accepts text that reads as a number; for anything else it gives 0 and sets the flag to
    /// 0.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern double lua_tonumberx(nint s, int i, int* isNumber);
    [DllImport(Library), SuppressGCTransition] public static extern long lua_tointegerx(nint s, int i, int* isInteger);
    [DllImport(Library), SuppressGCTransition] public static extern void* lua_touserdata(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern nint lua_topointer(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern nuint lua_rawlen(nint s, int i);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_rawequal(nint s, int a, int b);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnil(nint s);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushboolean(nint s, int value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnumber(nint s, double value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushinteger(nint s, long value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushlightuserdata(nint s, void* value);
    /// <summary>
    /// Replaces the key on top by the value found, without metamethods, and returns its kind.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern LuaKind lua_rawget(nint s, int table);
    [DllImport(Library), SuppressGCTransition] public static extern LuaKind lua_rawgeti(nint s, int table, long key);
    /// <summary>
    /// Pops the value and the key under it. The table's position counts from before the pop, hence
    /// -3 for a table right below them.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern void lua_rawset(nint s, int table);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_rawseti(nint s, int table, long key);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_getmetatable(nint s, int i);
    /// <summary>
    /// Pops the metatable, or a nil that removes the present one.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern int lua_setmetatable(nint s, int i);
    /// <summary>
    /// Pops a key and pushes the next key and value. At the end it returns 0 and pushes nothing, so
    /// a finished loop leaves the stack level.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern int lua_next(nint s, int table);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_toclose(nint s, int i);

    /// <summary>
    /// Pop(s, 2) becomes lua_settop(s, -3), which makes the third value from the top the topmost.
    /// </summary>
    public static void Pop(nint s, int count = 1) => lua_settop(s, -count - 1);

    /// <summary>Takes away the value under the topmost one.</summary>
    public static void DropBelow(nint s)
    {
        // With a below b, b is copied over a and then the upper b is dropped.
        lua_copy(s, -1, -2);
        lua_settop(s, -2);
    }

    public static LuaKind PushRef(nint s, int reference) => lua_rawgeti(s, Registry, reference);

    /// <summary>
    /// Pops the topmost value and keeps it alive in the registry until luaL_unref gets the returned
    /// number.
    /// </summary>
    public static int TakeRef(nint s) => luaL_ref(s, Registry);
}
