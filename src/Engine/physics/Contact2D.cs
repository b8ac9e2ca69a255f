/// <summary>Two colliders that touch, as told to the object of the first; one record for as long as it lasts.</summary>
public sealed class Contact2D
{
    internal readonly bool isTrigger;
    internal bool isTouching;
    internal bool isNew = true;

    internal Contact2D(Collider2D own, Collider2D other, bool isTrigger) => (this.own, this.other, this.isTrigger) = (own, other, isTrigger);

    public Collider2D own { get; }
    public Collider2D other { get; }

    /// <summary>Where they press against each other, in the world.</summary>
    public Vector2 point { get; private set; }

    /// <summary>From the other one towards the own.</summary>
    public Vector2 normal { get; private set; }

    /// <summary>How fast the other one came in, seen from the own, before the bounce.</summary>
    public Vector2 relativeVelocity { get; private set; }

    internal void Measure()
    {
        var (a, b) = (own.Settled(), other.Settled());
        Span<Overlap> found = stackalloc Overlap[2];
        for (var i = 0; i < a.pieces.Length; i++)
            for (var j = 0; j < b.pieces.Length; j++)
                if (a.FindOverlap(i, b, j, found) > 0)
                {
                    (point, normal) = (found[0].point, -found[0].normal);
                    relativeVelocity = SpeedOf(other) - SpeedOf(own);
                    return;
                }
    }

    private Vector2 SpeedOf(Collider2D collider) =>
        collider.body is { } body ? body.velocity + body.spin * (point - body.center).Left() : Vector2.Zero;
}
