/// <summary>Two colliders that touch, as told to the object of the first; one record for as long as it lasts.</summary>
public sealed class Contact2D
{
    internal readonly bool isTrigger;
    internal bool isTouching;
    internal bool isNew = true;

    internal Contact2D(Collider2D own, Collider2D other)
    {
        this.own = own;
        this.other = other;
        isTrigger = own.isTrigger || other.isTrigger;
    }

    public Collider2D own { get; }
    public Collider2D other { get; }

    /// <summary>Where they press against each other, in the world.</summary>
    public Vector2 point { get; private set; }

    /// <summary>From the other one towards the own.</summary>
    public Vector2 normal { get; private set; }

    /// <summary>How fast the other one came in, seen from the own, before the bounce.</summary>
    public Vector2 relativeVelocity { get; private set; }

    internal void Measure(Vector2 where, Vector2 away, Vector2 speed) => (point, normal, relativeVelocity) = (where, away, speed);
}
