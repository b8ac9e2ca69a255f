/// <summary>What an attack hits, and where: a shield, a part of a ship, a whole small ship or a missile.</summary>
/// <remarks>Each shot and weapon owns one and fills it again and again. Whoever needs it later takes a copy.</remarks>
public class TargetPick
{
    public const int CAST_HIT_CACHE_COUNT = 256;

    public Vector2 point { get; set; }
    public Vector2 normal { get; set; }
    public Vector2 dir { get; set; }
    public bool inner { get; set; }
    public Shield? shield { get; private set; }
    public Part? part { get; private set; }

    // The unit hit. After From(Unit) a simple ship stands only in the first, after a ray or a circle in the second: ask both.
    public Unit? simpleUnit { get; private set; }
    public Unit? unit { get; private set; }

    public Bullet? missile { get; private set; }

    public bool picked => unit != null || missile != null || simpleUnit != null;
    public bool isNone => !picked;
    public bool missilePicked => missile != null;
    public bool isOnShield => shield != null;
    public bool pickedAndValid => false;
    public Transform? transformPicked => null;

    /// <summary>The one way in which damage enters a unit. False when nothing could be hit.</summary>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit) => false;

    /// <inheritdoc cref="TakeAttack(AttackInfo, Unit)"/>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit, Vector3 fromPos) => false;

    // What lies ahead. A length of 0 is no limit.
    public bool PickRaycast(Vector3 pos, Vector3 dir, float length, int mask) => false;
    public bool PickCircleRaycast(Vector3 pos, Vector3 dir, float radius, float length, int mask) => false;
    public bool PickPoint(Vector3 pos, int mask, float pointOnDir = 0) => false;
    public bool PickCircle(Vector3 pos, float radius, int mask, float pointOnDir = 0) => false;
    public bool PickBox(Vector3 pos, Vector2 size, float angle, int mask, float pointOnDir = 0) => false;

    // This target and no other, though others stand in the way.
    public bool PickAppointed(Unit target, Vector3 fromPos, Vector3 dir, float length, bool ignoreShield = false) => false;
    public bool PickAppointed(BulletTarget target, Vector3 fromPos, Vector3 dir, float length, bool ignoreShield = false) => false;

    // Without looking: the target was hit.
    public bool From(BulletTarget target, Vector2 attackFromPos) => false;
    public bool From(Bullet target, Vector2 attackFromPos) => false;
    public bool From(Unit target, Vector2 attackFromPos)
    {
        Clear();
        (unit, point) = (target, target.position.Flat());
        return true;
    }

    public bool _From(Collider2D collider, Vector2 fromPos, float pointOnDir) => false;

    public static bool OverlapPoint(Vector3 pos, int mask) => false;
    public static bool OverlapCircle(Vector3 pos, float radius, int mask) => false;
    public static bool OverlapCircle(Vector3 pos, Vector2 size, float angle, int mask) => false;

    /// <summary>From the hull to the shield around it, if that works.</summary>
    public bool ToShield() => false;

    /// <summary>Through the shield to the hull. Hits do this to the pick they were given.</summary>
    public void ToUnit() { }

    public bool Check() => false;
    public bool CheckValid() => false;
    public void Clear() =>
        (point, normal, dir, inner, shield, part, simpleUnit, unit, missile) = (default, default, default, false, null, null, null, null, null);

    public void CopyFrom(TargetPick other) { }

    public void OffsetOnDir(float dis) { }
    public void OffsetOnDir(Vector2 dir, float dis) { }
    public void OffsetRandomOnDir(float dis) { }
    public void OffsetRandomOnDir(Vector2 dir, float dis) { }
    public void OffsetRandomInCircle(float radius) { }
    public void OffsetRandomOnCircle(float radius) { }
}
