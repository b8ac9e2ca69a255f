/// <summary>Changes of objects in the world. Each begins at what the object shows when its turn comes.</summary>
public partial class Tween
{
    public static ValueTween Fade(IColored what, float alpha, float seconds) =>
        Change(what, "alpha", () => what.color.a, a => what.color = what.color.WithAlpha(a), alpha, seconds);

    public static ValueTween Tint(IColored what, Color color, float seconds) =>
        Change(what, "color", () => what.color, c => what.color = c, color, seconds);

    public static ValueTween Move(Transform what, Vector3 to, float seconds) =>
        Change(what, "position", () => what.position, p => what.position = p, to, seconds);

    public static ValueTween MoveY(Transform what, float to, float seconds) =>
        Change(what, "y", () => what.position.Y, y => what.position = what.position with { Y = y }, to, seconds);

    public static ValueTween MoveLocal(Transform what, Vector3 to, float seconds) =>
        Change(what, "localPosition", () => what.localPosition, p => what.localPosition = p, to, seconds);

    public static ValueTween MoveLocalX(Transform what, float to, float seconds) =>
        Change(what, "localX", () => what.localPosition.X, x => what.localPosition = what.localPosition with { X = x }, to, seconds);

    public static ValueTween MoveLocalY(Transform what, float to, float seconds) =>
        Change(what, "localY", () => what.localPosition.Y, y => what.localPosition = what.localPosition with { Y = y }, to, seconds);

    /// <summary>Grows or shrinks width and height alike.</summary>
    public static ValueTween Scale(Transform what, float to, float seconds) => Scale(what, new Vector2(to), seconds);

    public static ValueTween Scale(Transform what, Vector2 to, float seconds) =>
        Change(what, "scale", () => what.localScale.Flat(), s => what.localScale = s.WithDepth(what.localScale.Z), to, seconds);

    /// <summary>Turns to a heading within the parent, the way the numbers go: from 0 to 720 is two whole turns.</summary>
    public static ValueTween Turn(Transform what, float angle, float seconds) =>
        Change(what, "angle", () => what.localAngle, a => what.localAngle = a, angle, seconds);

    /// <summary>Shakes an object around its place, less and less.</summary>
    /// <param name="strength">How far it swings at first.</param>
    /// <param name="swings">So many in a second.</param>
    public static ValueTween Shake(Transform what, float strength, float seconds, float swings = 10)
    {
        var path = ViewRandom.Range(0f, 1000f);
        var rest = what.localPosition.Flat();
        var shown = rest;
        return new ValueTween(what, "shake", null, Swing, Vector4.One, seconds).Ease(Ease.Linear);

        void Swing(Vector4 share)
        {
            // Whoever moves the object meanwhile moves the place around which it shakes.
            var now = what.localPosition;
            if (!EngineMath.Near(now.X, shown.X))
                rest.X = now.X;
            if (!EngineMath.Near(now.Y, shown.Y))
                rest.Y = now.Y;

            var along = share.X * seconds * swings;
            var way = new Vector2(Noise.Perlin(path + along, 0.5f), Noise.Perlin(path + along, 50.5f)) * 2 - Vector2.One;
            shown = rest + way * strength * MathF.Min(1 - share.X, share.X * 10);
            what.localPosition = shown.WithDepth(now.Z);
        }
    }
}
