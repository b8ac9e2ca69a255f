/// <summary>Raises the shield again after heavy losses.</summary>
public class BuffEnergyShouHu : Buff
{
    /// <summary>Of the hull.</summary>
    [Value(grows = true)] public float hpPercent = 50;

    /// <summary>Seconds until it can do so again.</summary>
    [Value] public int cd = 60;

    private int _suffered;
    private float _wait;

    public override void OnNew() => attackByEffect = true;
    public override void OnInit(object? initData) => (_suffered, _wait) = (0, 0);

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        // Counted before the wait is checked, so losses during the wait add up too, and the first
        // hit after it may raise the shield at once.
        _suffered += realDamageModify;
        if (_wait > 0 || _suffered < (int)(hpPercent / 100 * unitOn.hp))
            return;
        // Any surplus is dropped: at a threshold of 500, a count of 700 leaves nothing over.
        _suffered = 0;
        _wait = cd;
        unitOn.shield.Live()?.Open();
    }

    public override void OnUpdate() => _wait = Math.Max(0, _wait - GameTime.deltaTime);
}

/// <summary>Repairs the hull bit by bit, twice as fast when nobody has hit it for a while.</summary>
public class BuffPvHPAutoRecover : Buff
{
    private const float CalmSeconds = 5;

    [Value(grows = true)] public float recoverPercentPerSecond = 0.5f;

    private MedicInfo _heal = new(null);
    private int _amount;
    private float _timer, _lastHit;

    public override void OnNew() => attackByEffect = true;

    public override void OnInit(object? initData)
    {
        duration = 0;
        _timer = 0;
        // So far back that a ship not yet hit counts as calm from the start.
        _lastHit = float.MinValue;
        // The fraction is cut off: 0.5 percent of 10100 gives 50, and of 150 gives 0, with which
        // OnUpdate never heals.
        _amount = (int)(recoverPercentPerSecond * unitOn.hpRecover * 0.01f);
        _heal = new MedicInfo(srcSkill) { medicType = MedicType.DPC, extraMedic = false, dsc = 1, medicDistance = 1, unitMedic = _amount };
        _heal.FinishLoad();
        srcSkill?.medicInfo = _heal;
    }

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        _lastHit = GameTime.time;

    public override void OnUpdate()
    {
        if (unitOn.curHp >= unitOn.hp)
        {
            // Held at a full second while the hull is whole, so the first heal after new damage
            // does not come at once.
            _timer = 1;
            return;
        }
        _timer -= GameTime.deltaTime;
        if (_timer > 0 || _amount < 1)
            return;
        // Added, not set, so that time overshot counts: -0.02 becomes 0.98, and the heals keep to
        // one a second on average.
        _timer += 1;
        _heal.unitMedic = _lastHit + CalmSeconds < GameTime.time ? 2 * _amount : _amount;
        _heal.MedicOn(unitOn, unitOn.position, unitOn);
    }
}
