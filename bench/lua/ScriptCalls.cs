/*
 * Compares calls between C# and Lua with bare Lua calls, and measures their garbage and the time
 * to start. Open builds a machine with the bindings and a Ship in the global "object", and Loop
 * compiles a script body into a function that repeats it 1,000 times. The raw calls go through the
 * static Lua.state, so they belong inside the life of the machine that was just opened.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>What a step between the game and its scripts costs.</summary>
internal static unsafe class ScriptCalls
{
    private const int Calls = 1000;
    /// <summary>
    /// Milliseconds taken by the first Open of the process, whichever figure calls it; 0 means not
    /// measured yet.
    /// </summary>
    private static double _firstStart;

    [Figure(2, FigureAttribute.Times)]
    public static double CallOfAScript()
    {
        using var lua = Open();
        var empty = lua.Run<LuaFunction>("return function() end", "bench")!;
        // The function stays on top of the stack for the raw loop. There each round copies it from
        // index -1, and the call takes the copy away and leaves no result, so the stack is as
        // before.
        empty.Push(Lua.state);
        return Measure.Times(
            () =>
            {
                for (var i = 0; i < Calls; i++)
                    empty.Call();
            },
            () =>
            {
                for (var i = 0; i < Calls; i++)
                {
                    LuaApi.lua_pushvalue(Lua.state, -1);
                    LuaApi.lua_pcallk(Lua.state, 0, 0, 0, 0, 0);
                }
            });
    }

    /// <summary>object:Hit(n) against a global function that does nothing. Both are looked up by name, as in any script.</summary>
    [Figure(3.5, FigureAttribute.Times)]
    public static double CallOfAMethodByAScript()
    {
        using var lua = Open();
        // LuaFunction reads the closure from the top of the stack, so it has to be pushed right
        // before.
        LuaApi.lua_pushcclosure(Lua.state, &Nothing, 0);
        lua.Set("nothing", new LuaFunction(Lua.state, -1));
        return Measure.Times(Loop(lua, "object:Hit(i)"), Loop(lua, "nothing(object, i)"));
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double GarbageOfScriptCalls()
    {
        using var lua = Open();
        return Measure.Bytes(Loop(lua, "object:Hit(i) object.hp = object.hp + i"));
    }

    /// <summary>The first time in a process, as in the game: later ones find all code compiled.</summary>
    [Figure(250, FigureAttribute.ByTheClock)]
    public static double StartOfScripts()
    {
        Open().Dispose();
        return _firstStart;
    }

    private static LuaMachine Open()
    {
        var start = Stopwatch.GetTimestamp();
        var lua = new LuaMachine(_ => null);
        LuaBinder.Bind(lua);
        if (_firstStart == 0)
            _firstStart = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        LuaClasses.Module("");
        // The names follow the numbers in Ship.Code: Hit is 0, reading hp is 1 and writing it
        // comes after. Change both together.
        LuaClasses.Class(typeof(Ship), "Ship", "Ship", typeof(object), &Ship.Code, "f Hit\nv hp"u8);
        LuaClasses.Link();
        lua.Set("object", new Ship());
        return lua;
    }

    private static Action Loop(LuaMachine lua, string body)
    {
        // The local copy spares the loop a global lookup of the object in each round.
        var loop = lua.Run<LuaFunction>($"return function() local object = object for i = 1, {Calls} do {body} end end", "bench")!;
        return loop.Call;
    }

    /// <summary>
    /// The attribute allows taking the address as a native function; C# code cannot call it
    /// directly. The 0 tells Lua that there are no results.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Nothing(nint s) => 0;

    /// <summary>Bound as the generator would write it.</summary>
    private sealed class Ship
    {
        public int hp;

        public void Hit(int power) { }

        /// <summary>
        /// The setter takes a stack index besides the state, the other two only the state. As nint
        /// the difference is lost, so the caller must know it from the place.
        /// </summary>
        public static nint Code(int place) => place switch
        {
            0 => (nint)(delegate*<nint, int>)&CallHit,
            1 => (nint)(delegate*<nint, int>)&GetHp,
            _ => (nint)(delegate*<nint, int, int>)&SetHp,
        };

        private static int CallHit(nint s)
        {
            // object:Hit(i) passes the object itself first, hence two arguments, with the power at
            // index 2.
            Lua.Count(s, 2);
            Lua.Self<Ship>(s).Hit(Lua.Int(s, 2));
            return 0;
        }

        private static int GetHp(nint s)
        {
            Lua.Push(s, Lua.Owner<Ship>(s, "hp").hp);
            return 1;
        }

        private static int SetHp(nint s, int i)
        {
            Lua.Owner<Ship>(s, "hp").hp = Lua.Int(s, i);
            return 0;
        }
    }
}
