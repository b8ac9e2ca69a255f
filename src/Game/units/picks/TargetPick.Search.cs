/// <summary>How a pick finds what it hits.</summary>
public partial class TargetPick
{
    private static readonly Hit2D[] _hits = new Hit2D[CAST_HIT_CACHE_COUNT];

    // What lies ahead. A length of 0 is no limit.
    public bool PickRaycast(Vector3 pos, Vector3 dir, float length, int mask) => PickCircleRaycast(pos, dir, 0, length, mask);

    public bool PickCircleRaycast(Vector3 pos, Vector3 dir, float radius, float length, int mask) =>
        Physics2D.CircleCast(pos.Flat(), radius, dir.Flat(), LengthOf(length), mask, out var hit) && From(hit, dir.Flat());

    /// <param name="pointOnDir">Moves the place of the hit from the middle of the unit towards here, by this share of its radius.</param>
    public bool PickPoint(Vector3 pos, int mask, float pointOnDir = 0) => From(Physics2D.OverlapPoint(pos.Flat(), mask), pos, pointOnDir);

    public bool PickCircle(Vector3 pos, float radius, int mask, float pointOnDir = 0) =>
        From(Physics2D.OverlapCircle(pos.Flat(), radius, mask), pos, pointOnDir);
    public bool PickBox(Vector3 pos, Vector2 size, float angle, int mask, float pointOnDir = 0) =>
        From(Physics2D.OverlapBox(pos.Flat(), size, angle, mask), pos, pointOnDir);

    public static bool OverlapPoint(Vector3 pos, int mask) => Physics2D.OverlapPoint(pos.Flat(), mask) != null;
    public static bool OverlapCircle(Vector3 pos, float radius, int mask) => Physics2D.OverlapCircle(pos.Flat(), radius, mask) != null;
    public static bool OverlapCircle(Vector3 pos, Vector2 size, float angle, int mask) => Physics2D.OverlapBox(pos.Flat(), size, angle, mask) != null;

    /// <summary>This target and no other, though others stand in the way. The hit lies on its hull, and its shield takes it, unless it is ignored.</summary>
    public bool PickAppointed(Unit? target, Vector3 fromPos, Vector3 dir, float length, bool ignoreShield = false) =>
        target != null && PickAppointed(target, LayerManager.GetMaskIgonreShield(target.playerId, target.unitType), fromPos, dir, length, ignoreShield);

    /// <summary>As above, but the hit lies where the ray meets the shield. A missile is too small for a ray: it is enough that it is near.</summary>
    public bool PickAppointed(BulletTarget? target, Vector3 fromPos, Vector3 dir, float length, bool ignoreShield = false)
    {
        if (target is null)
            return false;
        if (target.isTargetUnit)
            return PickAppointed(target.unit!, target.mask, fromPos, dir, length, ignoreShield);
        Clear();
        return target.alive && VaelDir2D.DistanceLessThan(target.position.Flat(), fromPos.Flat(), LengthOf(length)) && From(target, fromPos.Flat());
    }

    private bool PickAppointed(Unit target, int mask, Vector3 fromPos, Vector3 dir, float length, bool ignoreShield)
    {
        Clear();
        var count = Physics2D.RayAll(fromPos.Flat(), dir.Flat(), LengthOf(length), mask, _hits);
        var isHit = false;
        for (var i = 0; i < count && !isHit; i++)
            isHit = ignoreShield ? IsTarget_HullOnly(target, dir, _hits[i]) : IsTarget(target, dir, _hits[i]);
        _hits.AsSpan(0, count).Clear();
        if (isHit && !ignoreShield)
            ToShield();
        return isHit;
    }

    // Whether a ray has met this target. Any other leaves nothing picked.
    public bool IsTarget(Unit target, Vector3 dir, in Hit2D hit) => KeepIf(From(hit, dir.Flat()) && unit == target);
    public bool IsTarget_HullOnly(Unit target, Vector3 dir, in Hit2D hit) => IsTarget(target, dir, hit) && KeepIf(!isOnShield);

    public bool IsTarget(Bullet missile, Vector3 dir, in Hit2D hit)
    {
        if (!KeepIf(From(hit, dir.Flat()) && this.missile == missile))
            return false;
        normal = -this.dir;
        return true;
    }

    // Only units: missiles are too small for a ray.
    public bool IsTarget(BulletTarget target, Vector3 dir, in Hit2D hit) => target.isTargetUnit && IsTarget(target.unit!, dir, hit);
    public bool IsTarget_HullOnly(BulletTarget target, Vector3 dir, in Hit2D hit) => target.isTargetUnit && IsTarget_HullOnly(target.unit!, dir, hit);

    // Without looking: the target was hit.
    public bool From(BulletTarget? target, Vector2 attackFromPos) =>
        target is not null && (target.isTargetUnit ? From(target.unit!, attackFromPos) : target.missile != null && From(target.missile, attackFromPos));

    public bool From(Bullet target, Vector2 attackFromPos)
    {
        if (target == null || !target.isMissile)
            return false;
        Clear();
        missile = target;
        Aim(target.position.Flat(), attackFromPos);
        return true;
    }

    public bool From(Unit target, Vector2 attackFromPos)
    {
        if (target == null)
            return false;
        Clear();
        if (target.model == null)
            return false;
        unit = target;
        Aim(target.position.Flat(), attackFromPos);
        if (ToShield())
            point += normal * Math.Min(shield!.shieldRadiusX, shield.shieldRadiusY) * 0.9f;
        else
        {
            part = MainPartOf(target);
            point += normal * target.boundRadius * (part == null ? 0.9f : 0.5f);
        }

        return true;
    }

    public bool _From(Collider2D collider, Vector2 fromPos, float pointOnDir) => From(collider, fromPos.WithDepth(0), pointOnDir);

    /// <summary>From what a ray has met. Nothing is picked when that is no target, such as a shot that is no missile.</summary>
    internal bool From(in Hit2D hit, Vector2 dir)
    {
        if (!Take(hit.collider))
            return false;
        point = hit.point;
        normal = hit.normal;
        this.dir = dir;
        return true;
    }

    private bool From(Collider2D? collider, Vector3 fromPos, float pointOnDir)
    {
        if (collider == null || !Take(collider))
            return false;
        Aim(transformPicked!.position.Flat(), fromPos.Flat());
        if (pointOnDir > 0 && unit != null)
            point += normal * Math.Min(unit.boundRadius * pointOnDir, Vector2.Distance(point, fromPos.Flat()));
        return true;
    }

    /// <summary>What a collider belongs to. It may sit on a child of the object that is meant.</summary>
    private bool Take(Collider2D collider)
    {
        Clear();
        switch (collider.sceneObject.tag)
        {
            case Const.Tag_Shield:
                shield = collider.GetAbove<Shield>();
                unit = shield.Live()?.unit;
                break;
            case Const.Tag_Unit:
                unit = collider.GetAbove<Unit>();
                break;
            case Const.Tag_Part:
                part = collider.GetAbove<Part>();
                unit = part.Live()?.unit;
                break;
            case Const.Tag_Flyer:
                missile = collider.GetAbove<Bullet>();
                if (missile != null && !missile.isMissile)
                    missile = null;
                break;
        }

        return picked;
    }

    private bool KeepIf(bool isWanted)
    {
        if (!isWanted)
            Clear();
        return isWanted;
    }

    private void Aim(Vector2 place, Vector2 fromPos)
    {
        point = place;
        dir = (place - fromPos).Direction();
        normal = -dir;
    }

    private static float LengthOf(float length) => length <= 0 ? float.MaxValue : length;
}
