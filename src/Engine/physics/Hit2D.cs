/// <summary>Where a ray or a moving circle met a collider.</summary>
public struct Hit2D
{
    public Collider2D collider;

    /// <summary>On the surface; where the ray starts inside, its start.</summary>
    public Vector2 point;

    /// <summary>Away from the surface; against the ray where it starts inside.</summary>
    public Vector2 normal;

    /// <summary>How far the ray or the circle's centre had gone; 0 where it touched from the start.</summary>
    public float distance;
}
