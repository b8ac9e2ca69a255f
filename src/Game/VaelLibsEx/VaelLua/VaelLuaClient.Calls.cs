// Script functions called by their global names, such as "BattleFrameworkLua.BattleUpdate". A missing one is no error:
// the call does nothing, or gives the default. An error inside one reaches the caller.
public partial class VaelLuaClient
{
    /// <summary>
    /// With the machine closed, lua is null and the call is skipped, just as for a missing
    /// function.
    /// </summary>
    public void Call(string funcName)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.Run();
    }

    /// <summary>
    /// The typed overloads pass each value under its own static type instead of as an object. All
    /// follow the same steps: begin the call, add the arguments, run it.
    /// </summary>
    public void Call<A>(string funcName, A a)
    {
        // TryBegin must succeed before anything is added; the early return also ensures that call
        // is set below.
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        call.Add(a);
        call.Run();
    }

    public void Call<A, B>(string funcName, A a, B b)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        // Arguments are told apart only by their order, so the Add calls must follow the parameter
        // list.
        call.Add(a);
        call.Add(b);
        call.Run();
    }

    public void Call<A, B, C>(string funcName, A a, B b, C c)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Run();
    }

    public void Call<A, B, C, D>(string funcName, A a, B b, C c, D d)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Run();
    }

    public void Call<A, B, C, D, E>(string funcName, A a, B b, C c, D d, E e)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Run();
    }

    /// <summary>
    /// Six arguments are the most that these overloads take; a longer one needs the same steps with
    /// one more Add.
    /// </summary>
    public void Call<A, B, C, D, E, F>(string funcName, A a, B b, C c, D d, E e, F f)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Add(f);
        call.Run();
    }

    /// <summary>Calls the function for its first result, read as the last type.</summary>
    public R? Invoke<R>(string funcName) => lua is not null && lua.TryBegin(funcName, out var call) ? call.GetOrDefault<R>() : default;

    /// <summary>
    /// The result type comes last and cannot be inferred, so callers write out all types:
    /// Invoke&lt;int, bool&gt;(name, 3) passes 3 and reads a bool.
    /// </summary>
    public R? Invoke<A, R>(string funcName, A a)
    {
        // For a value type the default is 0 or false, not null, despite the question mark. A
        // caller cannot tell a missing function from one that returned that value.
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        return call.GetOrDefault<R>();
    }

    public R? Invoke<A, B, R>(string funcName, A a, B b)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        call.Add(b);
        // GetOrDefault takes the place of Run here, so it too must come after the last Add.
        return call.GetOrDefault<R>();
    }

    public R? Invoke<A, B, C, R>(string funcName, A a, B b, C c)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        return call.GetOrDefault<R>();
    }

    public R? Invoke<A, B, C, D, R>(string funcName, A a, B b, C c, D d)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        return call.GetOrDefault<R>();
    }

    public R? Invoke<A, B, C, D, E, R>(string funcName, A a, B b, C c, D d, E e)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        return call.GetOrDefault<R>();
    }

    public R? Invoke<A, B, C, D, E, F, R>(string funcName, A a, B b, C c, D d, E e, F f)
    {
        if (lua is null || !lua.TryBegin(funcName, out var call))
            return default;
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Add(f);
        return call.GetOrDefault<R>();
    }

    // For scripts, whose values have no type.
    public void Call(string funcName, object? p1) => Call<object?>(funcName, p1);
    /// <summary>
    /// The written type arguments are needed: without them the compiler would prefer this
    /// non-generic overload, and the method would call itself without end.
    /// </summary>
    public void Call(string funcName, object? p1, object? p2) => Call<object?, object?>(funcName, p1, p2);
    public object? Invoke(string funcName) => Invoke<object>(funcName);
    /// <summary>
    /// The first type is that of the argument, the last that of the result. Null comes back for a
    /// missing function, since the default of object is null.
    /// </summary>
    public object? Invoke(string funcName, object? p1) => Invoke<object?, object>(funcName, p1);
    public object? Invoke(string funcName, object? p1, object? p2) => Invoke<object?, object?, object>(funcName, p1, p2);
}
