/// <summary>What an attack hits, and where: a shield, a part of a ship, a whole small ship or a missile.</summary>
/// <remarks>Each shot and weapon owns one and fills it again and again. Whoever needs it later takes a copy.</remarks>
public partial class TargetPick
{
    public const int CAST_HIT_CACHE_COUNT = 256;

    public Vector2 point { get; set; }

    /// <summary>Back towards the attacker.</summary>
    public Vector2 normal { get; set; }

    public Vector2 dir { get; set; }
    public bool inner { get; set; }
    public Shield? shield { get; private set; }
    public Part? part { get; private set; }

    // The unit hit. After From(Unit) a simple ship stands only in the first, after a ray or a circle in the second: ask both.
    public Unit? simpleUnit { get; private set; }
    public Unit? unit { get; private set; }

    /// <summary>None once it has come back from the spare ones: that is another missile.</summary>
    public Bullet? missile
    {
        get => field != null && field.launch == _launch ? field : null;
        private set => (field, _launch) = (value, value == null ? 0 : value.launch);
    }

    private int _launch;

    public bool picked => unit != null || missile != null || simpleUnit != null;
    public bool isNone => !picked;
    public bool missilePicked => missile != null;
    public bool isOnShield => shield != null;
    public bool pickedAndValid => unit != null && unit.isAlive || missile != null && missile.valid || simpleUnit != null && simpleUnit.isAlive;
    public Transform? transformPicked => unit != null ? unit.transform : simpleUnit != null ? simpleUnit.transform : missile != null ? missile.transform : null;

    /// <summary>The one way in which damage enters a unit. False when nothing could be hit.</summary>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit) => TakeAttack(attackInfo, fromUnit, point.WithDepth(0));

    /// <inheritdoc cref="TakeAttack(AttackInfo, Unit)"/>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit, Vector3 fromPos)
    {
        if (unit != null && unit.isAlive || simpleUnit != null && simpleUnit.isAlive)
            attackInfo.AttackOn(this, fromPos, fromUnit);
        else if (missile != null && missile.valid)
            missile.TakeDamage(fromUnit, this, fromPos, attackInfo);
        else
            return false;
        return true;
    }

    /// <summary>From the hull to the shield around it, if that works.</summary>
    public bool ToShield()
    {
        var own = (simpleUnit != null ? simpleUnit : part != null ? unit : null).Live()?.shield;
        if (own == null || !own.IsWork())
            return false;
        shield = own;
        simpleUnit = null;
        part = null;
        return true;
    }

    /// <summary>Through the shield to the hull. Hits do this to the pick they were given.</summary>
    public void ToUnit()
    {
        if (unit == null || !unit.isAlive)
            return;
        shield = null;
        if (unit is AssembleUnit assembled)
            part = assembled.rootPart;
        else
            simpleUnit = unit;
    }

    public bool Check() => picked;
    public bool CheckValid() => pickedAndValid;

    public void Clear()
    {
        point = default;
        normal = default;
        dir = default;
        inner = false;
        shield = null;
        part = null;
        simpleUnit = null;
        unit = null;
        missile = null;
    }

    public void CopyFrom(TargetPick other)
    {
        point = other.point;
        normal = other.normal;
        dir = other.dir;
        inner = other.inner;
        shield = other.shield;
        part = other.part;
        simpleUnit = other.simpleUnit;
        unit = other.unit;
        missile = other.missile;
    }

    // Moves the place of the hit.
    public void OffsetOnDir(float dis) => OffsetOnDir(dir, dis);
    public void OffsetOnDir(Vector2 dir, float dis) => point += dir * dis;
    public void OffsetRandomOnDir(float dis) => OffsetRandomOnDir(dir, dis);
    public void OffsetRandomOnDir(Vector2 dir, float dis) => point += dir * dis * VaelRandom.Value();
    public void OffsetRandomInCircle(float radius) => point += VaelRandom.InCircle(radius);
    public void OffsetRandomOnCircle(float radius) => point += VaelRandom.OnCircle(radius);
}
