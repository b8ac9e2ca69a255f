/// <summary>A function of a script, called from C#. An error inside it arrives as a <see cref="LuaException"/>.</summary>
public sealed class LuaFunction : LuaRef
{
    private readonly LuaTable? _self;
    private readonly bool _isEmpty;

    /// <param name="self">Goes first in every call.</param>
    /// <param name="isEmpty">Stands for a missing callback: whoever wants a result gets the default.</param>
    internal LuaFunction(nint s, int i, LuaTable? self = null, bool isEmpty = false) : base(s, i) => (_self, _isEmpty) = (self, isEmpty);

    /// <summary>Begins a call with any number of arguments: add them, then run it or get its result.</summary>
    public LuaCall Begin()
    {
        Require();
        var call = new LuaCall(Lua.state, _isEmpty);
        Push(Lua.state);
        if (_self is not null)
            call.Add(_self);
        return call;
    }

    public void Call() => Begin().Run();

    public void Call<A>(A a)
    {
        var call = Begin();
        call.Add(a);
        call.Run();
    }

    public void Call<A, B>(A a, B b)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Run();
    }

    public void Call<A, B, C>(A a, B b, C c)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Run();
    }

    public void Call<A, B, C, D>(A a, B b, C c, D d)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Run();
    }

    public void Call<A, B, C, D, E>(A a, B b, C c, D d, E e)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Run();
    }

    public void Call<A, B, C, D, E, F>(A a, B b, C c, D d, E e, F f)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Add(f);
        call.Run();
    }

    /// <summary>Calls the function for its first result, which must be of the last type.</summary>
    public R Get<R>() => Begin().Get<R>();

    public R Get<A, R>(A a)
    {
        var call = Begin();
        call.Add(a);
        return call.Get<R>();
    }

    public R Get<A, B, R>(A a, B b)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        return call.Get<R>();
    }

    public R Get<A, B, C, R>(A a, B b, C c)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        return call.Get<R>();
    }

    public R Get<A, B, C, D, R>(A a, B b, C c, D d)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        return call.Get<R>();
    }

    public R Get<A, B, C, D, E, R>(A a, B b, C c, D d, E e)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        return call.Get<R>();
    }

    public R Get<A, B, C, D, E, F, R>(A a, B b, C c, D d, E e, F f)
    {
        var call = Begin();
        call.Add(a);
        call.Add(b);
        call.Add(c);
        call.Add(d);
        call.Add(e);
        call.Add(f);
        return call.Get<R>();
    }
}
