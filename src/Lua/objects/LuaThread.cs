/// <summary>A coroutine of a script, kept for it until it wants it back.</summary>
public sealed class LuaThread : LuaRef
{
    internal LuaThread(nint s, int i) : base(s, i) { }
}
