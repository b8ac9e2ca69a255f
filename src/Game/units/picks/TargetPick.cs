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

    /// <summary>The unit hit, small or large, on its shield or on its hull.</summary>
    public Unit? unit
    {
        get => _unit.Live();
        private set => _unit = new KeptUnit(value);
    }

    // Where on it, if that matters: a simple ship is all one part.
    public Shield? shield { get; private set; }
    public Part? part { get; private set; }
    public Unit? simpleUnit => shield == null && part == null && unit is not AssembleUnit ? unit : null;

    /// <summary>None once it has come back from the spare ones: that is another missile.</summary>
    public Bullet? missile
    {
        get => field != null && field.launch == _launch ? field : null;
        private set => (field, _launch) = (value, value == null ? 0 : value.launch);
    }

    private KeptUnit _unit;
    private int _launch;

    public bool picked => unit != null || missile != null;
    public bool isNone => !picked;
    public bool missilePicked => missile != null;
    public bool isOnShield => shield != null;
    public bool pickedAndValid => unit != null && unit.isAlive || missile != null && missile.valid;
    public Transform? transformPicked => unit != null ? unit.transform : missile != null ? missile.transform : null;

    /// <summary>The one way in which damage enters a unit. False when nothing could be hit.</summary>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit) => TakeAttack(attackInfo, fromUnit, point.WithDepth(0));

    /// <inheritdoc cref="TakeAttack(AttackInfo, Unit)"/>
    public bool TakeAttack(AttackInfo attackInfo, Unit? fromUnit, Vector3 fromPos)
    {
        if (unit != null && unit.isAlive)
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
        if (isOnShield || unit == null || unit.shield == null || !unit.shield.IsWork())
            return false;
        shield = unit.shield;
        part = null;
        return true;
    }

    /// <summary>Through the shield to the hull. Hits do this to the pick they were given.</summary>
    public void ToUnit()
    {
        if (unit == null || !unit.isAlive)
            return;
        shield = null;
        part = MainPartOf(unit);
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

    private static Part? MainPartOf(Unit unit) => unit is AssembleUnit ship ? ship.rootPart : null;
}
