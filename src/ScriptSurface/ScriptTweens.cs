/// <summary>The options of tweens, which scripts chain as C# does.</summary>
public static class ScriptTweens
{
    public static Tween Delay(Tween tween, float seconds) => tween.Delay(seconds);
    public static Tween Loop(Tween tween, int turns = Tween.Endless) => tween.Loop(turns);
    public static Tween For(Tween tween, object owner) => tween.For(owner);
    public static Tween Then(Tween tween, Action call) => tween.Then(call);
    public static Tween Unscaled(Tween tween) => tween.Unscaled();
}
