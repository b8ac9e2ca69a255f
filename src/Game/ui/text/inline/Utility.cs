/// <summary>Takes points from an object to the world and back.</summary>
public static class Utility
{
    public static Vector2 TransformPoint2World(Transform transform, Vector2 point) => Vector2.Transform(point, transform.localToWorld);

    public static Vector2 TransformWorld2Point(Transform transform, Vector2 point) => Vector2.Transform(point, transform.worldToLocal);
}
