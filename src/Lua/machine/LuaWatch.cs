using System.Diagnostics;

/// <summary>Ends calls that never end: who takes long has steps and time counted from then on, and too much is an error that names the line.</summary>
/// <remarks>Counting halves the speed of a script, so no other call pays for it. A second thread does no more than let it begin.</remarks>
internal static unsafe class LuaWatch
{
    private const int EachStep = 8;
    private const int MillisecondsBetween = 500;

    /// <summary>Seconds that a call may work, however few steps it makes.</summary>
    internal static double longest = 10;

    private static readonly Lock _lock = new();
    private static Timer? _timer;
    private static nint _count;
    private static volatile int _seen;
    private static long _seenAt;
    private static TimeSpan _workBefore;
    private static bool _isCounting;

    public static void Open()
    {
        LuaPrelude.Register("_call", &Call);
        LuaPrelude.RunResource("endless.lua", 0);
        _count = LuaApi.lua_gethook(Lua.state);
        LuaApi.lua_sethook(Lua.state, 0, 0, 0);
        Lua.call = 0;
        _timer = new Timer(_ => Look(), null, MillisecondsBetween, MillisecondsBetween);
    }

    public static void Close()
    {
        lock (_lock)
        {
            _timer?.Dispose();
            _timer = null;
        }
    }

    /// <summary>Between calls: the next one runs at full speed again.</summary>
    public static void Rest()
    {
        if (!_isCounting || Lua.call != 0)
            return;
        _isCounting = false;
        LuaApi.lua_sethook(Lua.state, 0, 0, 0);
    }

    private static void Look()
    {
        lock (_lock)
        {
            var call = Volatile.Read(ref Lua.call);
            if (_timer is not null && call != 0 && call == _seen)
            {
                // The only function that the machine takes from outside while it runs.
                // It begins with the very next step: that one may double a text of a gigabyte.
                LuaApi.lua_sethook(Lua.state, _count, EachStep, 1);
                _isCounting = true;
            }

            if (call != _seen)
            {
                _workBefore = Environment.CpuUsage.TotalTime;
                _seenAt = Stopwatch.GetTimestamp();
            }

            _seen = call;
        }
    }

    /// <summary>Tells which call runs, and how much of its time is over: 1 is all.</summary>
    private static int Call(nint s)
    {
        LuaApi.lua_pushinteger(s, Lua.call);
        LuaApi.lua_pushnumber(s, Lua.call == _seen ? Worked() / longest : 0);
        return 2;
    }

    /// <summary>On a busy machine, and on one that was asleep, a call may last long and have done little.</summary>
    private static double Worked()
    {
        var seconds = Stopwatch.GetElapsedTime(_seenAt).TotalSeconds;
        return seconds < longest ? seconds : Math.Min(seconds, (Environment.CpuUsage.TotalTime - _workBefore).TotalSeconds);
    }
}
