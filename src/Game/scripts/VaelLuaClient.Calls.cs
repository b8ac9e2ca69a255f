// Script functions called by their global names, such as "BattleFrameworkLua.BattleUpdate". A missing one is no error:
// the call does nothing, or gives the default. An error inside one reaches the caller.
public partial class VaelLuaClient
{
    public void Call(string funcName)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.Run();
    }

    /// <summary>For those who go on in any case: an error inside the function is only logged.</summary>
    public void Tell(string funcName)
    {
        try
        {
            Call(funcName);
        }
        catch (LuaException e)
        {
            VaelLog.Error(funcName + ": ", e);
        }
    }

    public void Call<A>(string funcName, A a)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).Run();
    }

    public void Call<A, B>(string funcName, A a, B b)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).With(b).Run();
    }

    public void Call<A, B, C>(string funcName, A a, B b, C c)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).With(b).With(c).Run();
    }

    public void Call<A, B, C, D>(string funcName, A a, B b, C c, D d)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).With(b).With(c).With(d).Run();
    }

    public void Call<A, B, C, D, E>(string funcName, A a, B b, C c, D d, E e)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).With(b).With(c).With(d).With(e).Run();
    }

    public void Call<A, B, C, D, E, F>(string funcName, A a, B b, C c, D d, E e, F f)
    {
        if (lua is not null && lua.TryBegin(funcName, out var call))
            call.With(a).With(b).With(c).With(d).With(e).With(f).Run();
    }

    /// <summary>Calls the function for its first result, read as the last type.</summary>
    public R? Invoke<R>(string funcName) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.GetOrDefault<R>() : default;

    public R? Invoke<A, R>(string funcName, A a) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).GetOrDefault<R>() : default;

    public R? Invoke<A, B, R>(string funcName, A a, B b) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).GetOrDefault<R>() : default;

    public R? Invoke<A, B, C, R>(string funcName, A a, B b, C c) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).With(c).GetOrDefault<R>() : default;

    public R? Invoke<A, B, C, D, R>(string funcName, A a, B b, C c, D d) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).With(c).With(d).GetOrDefault<R>() : default;

    public R? Invoke<A, B, C, D, E, R>(string funcName, A a, B b, C c, D d, E e) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).With(c).With(d).With(e).GetOrDefault<R>() : default;

    public R? Invoke<A, B, C, D, E, F, R>(string funcName, A a, B b, C c, D d, E e, F f) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).With(c).With(d).With(e).With(f).GetOrDefault<R>() : default;

    public R? Invoke<A, B, C, D, E, F, G, R>(string funcName, A a, B b, C c, D d, E e, F f, G g) =>
        lua is not null && lua.TryBegin(funcName, out var call) ? call.With(a).With(b).With(c).With(d).With(e).With(f).With(g).GetOrDefault<R>() : default;

    // For scripts, whose values have no type.
    public void Call(string funcName, object? p1) => Call<object?>(funcName, p1);
    public void Call(string funcName, object? p1, object? p2) => Call<object?, object?>(funcName, p1, p2);
    public object? Invoke(string funcName) => Invoke<object>(funcName);
    public object? Invoke(string funcName, object? p1) => Invoke<object?, object>(funcName, p1);
    public object? Invoke(string funcName, object? p1, object? p2) => Invoke<object?, object?, object>(funcName, p1, p2);
}
