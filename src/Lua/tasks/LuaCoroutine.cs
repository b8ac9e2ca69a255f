using System.Collections;

/// <summary>Lets scripts wait: for seconds, the next physics step, the end of the frame, or for any task of the engine.</summary>
public static unsafe class LuaCoroutine
{
    private static EngineComponent _host = null!;

    /// <summary>Adds the wait functions to a machine. The waits themselves run as tasks of the host, and end with it.</summary>
    public static void Register(LuaMachine machine, EngineComponent host)
    {
        _host = host;
        LuaPrelude.Register("WaitForSeconds", &WaitForSeconds);
        LuaPrelude.Register("WaitForSecondsRealtime", &WaitForSecondsRealtime);
        LuaPrelude.Register("WaitForFixedUpdate", &WaitForFixedUpdate);
        LuaPrelude.Register("WaitForEndOfFrame", &WaitForEndOfFrame);
        LuaPrelude.Register("Yield", &Yield);
        LuaPrelude.Register("StopCoroutine", &StopCoroutine);
        LuaPrelude.Register("WrapLuaCoroutine", &WrapLuaCoroutine);
        LuaPrelude.Register("_WaitForEndOfFrame", &WaitForEndOfFrame);
        LuaPrelude.Register("_Yield", &Yield);
        LuaPrelude.RunResource("waits.lua", 0);
    }

    private static int WaitForSeconds(nint s) => Start(s, new WaitSeconds(Lua.Float(s, 1)), 2);

    private static int WaitForSecondsRealtime(nint s) => Start(s, new WaitRealSeconds(Lua.Float(s, 1)), 2);

    private static int WaitForFixedUpdate(nint s) => Start(s, WaitPhysicsStep.next, 1);

    private static int WaitForEndOfFrame(nint s) => Start(s, WaitEndOfFrame.next, 1);

    private static int Yield(nint s) => Start(s, Lua.Any(s, 1), 2);

    private static int Start(nint s, object? wait, int function)
    {
        var next = Lua.Read<LuaFunction?>(s, function) ?? throw Lua.Wrong(s, function, "function");

        // Steps that end at once would call back before the script has begun to wait; a task is asked in the next frame.
        if (wait is IEnumerator steps)
            wait = new StepTask(steps);
        // A task that nobody runs yet runs here, so that its end can come.
        if (wait is StepTask { isDone: false } task)
            _host.StartTask(task);
        Lua.Push(s, _host.StartTask(Then(wait, next)));
        return 1;
    }

    private static IEnumerator Then(object? wait, LuaFunction next)
    {
        using (next)
        {
            yield return wait;
            next.Call();
        }
    }

    private static int StopCoroutine(nint s)
    {
        Lua.Object<StepTask>(s, 1)?.Stop();
        return 0;
    }

    /// <summary>A task for somebody else to run: calls the function once a frame until it returns false.</summary>
    private static int WrapLuaCoroutine(nint s)
    {
        Lua.Push(s, new StepTask(Repeat(Lua.Read<LuaFunction?>(s, 1))));
        return 1;
    }

    private static IEnumerator Repeat(LuaFunction? function)
    {
        using (function)
        {
            while (function is not null && function.Get<object?>() is not false)
                yield return null;
        }
    }
}
