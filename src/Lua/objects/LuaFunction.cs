/// <summary>A function of a script, called from C#. An error inside it arrives as a <see cref="LuaException"/>.</summary>
public sealed class LuaFunction : LuaRef
{
    private readonly LuaTable? _self;
    private readonly bool _isEmpty;

    /// <param name="self">Goes first in every call.</param>
    /// <param name="isEmpty">Stands for a missing callback: whoever wants a result gets the default.</param>
    internal LuaFunction(nint s, int i, LuaTable? self = null, bool isEmpty = false) : base(s, i) => (_self, _isEmpty) = (self, isEmpty);

    /// <summary>Begins a call with any number of arguments.</summary>
    public LuaCall Begin()
    {
        Require();
        var call = new LuaCall(Lua.state, _isEmpty);
        Push(Lua.state);
        return _self is null ? call : call.With(_self);
    }

    public void Call() => Begin().Run();
    public void Call<A>(A a) => Begin().With(a).Run();
    public void Call<A, B>(A a, B b) => Begin().With(a).With(b).Run();
    public void Call<A, B, C>(A a, B b, C c) => Begin().With(a).With(b).With(c).Run();
    public void Call<A, B, C, D>(A a, B b, C c, D d) => Begin().With(a).With(b).With(c).With(d).Run();
    public void Call<A, B, C, D, E>(A a, B b, C c, D d, E e) => Begin().With(a).With(b).With(c).With(d).With(e).Run();
    public void Call<A, B, C, D, E, F>(A a, B b, C c, D d, E e, F f) => Begin().With(a).With(b).With(c).With(d).With(e).With(f).Run();

    /// <summary>Calls the function for its first result, which must be of the last type.</summary>
    public R Get<R>() => Begin().Get<R>();
    public R Get<A, R>(A a) => Begin().With(a).Get<R>();
    public R Get<A, B, R>(A a, B b) => Begin().With(a).With(b).Get<R>();
    public R Get<A, B, C, R>(A a, B b, C c) => Begin().With(a).With(b).With(c).Get<R>();
    public R Get<A, B, C, D, R>(A a, B b, C c, D d) => Begin().With(a).With(b).With(c).With(d).Get<R>();
    public R Get<A, B, C, D, E, R>(A a, B b, C c, D d, E e) => Begin().With(a).With(b).With(c).With(d).With(e).Get<R>();
    public R Get<A, B, C, D, E, F, R>(A a, B b, C c, D d, E e, F f) => Begin().With(a).With(b).With(c).With(d).With(e).With(f).Get<R>();
}
