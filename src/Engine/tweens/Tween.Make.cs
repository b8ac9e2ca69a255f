/// <summary>The things that can be begun.</summary>
public partial class Tween
{
    /// <summary>Hands out each value on the way from one to the other; the first one at once.</summary>
    public static ValueTween Value(float from, float to, float seconds, Action<float> set) =>
        new ValueTween(null, null, null, v => set(v.X), new Vector4(to), seconds).From(from);

    /// <inheritdoc cref="Value(float, float, float, Action{float})"/>
    public static ValueTween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        new ValueTween(null, null, null, v => set(new Vector2(v.X, v.Y)), new Vector4(to, 0, 0), seconds).From(from);

    /// <inheritdoc cref="Value(float, float, float, Action{float})"/>
    public static ValueTween Value(Color from, Color to, float seconds, Action<Color> set) =>
        new ValueTween(null, null, null, v => set(Unpack(v)), Pack(to), seconds).From(from);

    /// <summary>Changes a property from its present value. Another tween that is changing the same one ends.</summary>
    /// <param name="property">The property's name.</param>
    public static ValueTween Change(object target, string property, Func<float> get, Action<float> set, float to, float seconds) =>
        new(target, property, () => new Vector4(get()), v => set(v.X), new Vector4(to), seconds);

    /// <inheritdoc cref="Change(object, string, Func{float}, Action{float}, float, float)"/>
    public static ValueTween Change(object target, string property, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new(target, property, () => new Vector4(get(), 0, 0), v => set(new Vector2(v.X, v.Y)), new Vector4(to, 0, 0), seconds);

    /// <inheritdoc cref="Change(object, string, Func{float}, Action{float}, float, float)"/>
    public static ValueTween Change(object target, string property, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new(target, property, () => new Vector4(get(), 0), v => set(new Vector3(v.X, v.Y, v.Z)), new Vector4(to, 0), seconds);

    /// <inheritdoc cref="Change(object, string, Func{float}, Action{float}, float, float)"/>
    public static ValueTween Change(object target, string property, Func<Color> get, Action<Color> set, Color to, float seconds) =>
        new(target, property, () => Pack(get()), v => set(Unpack(v)), Pack(to), seconds);

    /// <summary>Makes a call after a while.</summary>
    public static Tween After(float seconds, Action call) => new Pause().Delay(seconds).Then(call);

    private static Vector4 Pack(Color color) => new(color.r, color.g, color.b, color.a);

    private static Color Unpack(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    private sealed class Pause : Tween
    {
        private protected override void Show(int turn, double at) { }
    }
}
