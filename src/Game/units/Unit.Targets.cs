/// <summary>Whom a unit fights and helps, and who is after it.</summary>
public partial class Unit
{
    private const float RelationCheckCycle = 3, RelationTime = 5;

    public Unit? mainTarget;

    /// <summary>By ConstBattle.UnitTargetType_…: the first one is attacked, the others are helped.</summary>
    public Unit?[] typeTargets = new Unit?[ConstBattle.UnitTargetType_MaxCount];

    private readonly HashSet<Unit> _attackers = [], _helpers = [];
    private readonly HashSet<Bullet> _missiles = [];

    /// <summary>Who did something to it, and until when that counts.</summary>
    private readonly Dictionary<Unit, float> _enemies = [], _friends = [];

    private float _relationTimer;

    public int targetOnMissileCount => _missiles.Count;

    /// <summary>Where its AI wants to fight; the weapons' distance without one.</summary>
    public float fireDistanceAIAdjusted => aiLogic.Live()?.unitAI is { } ai ? ai.fireDistance : fireDistance;
    public float fireDistanceMax => Math.Max(fireDistance, fireDistanceAIAdjusted);

    /// <summary>Large ships keep an eye on who comes for them, so those who do enter themselves with their target.</summary>
    public virtual void SetMainTarget(Unit? mainTarget = null)
    {
        if (isLvLarge)
            Exchange(ref this.mainTarget, mainTarget, static u => u._attackers);
        else
            this.mainTarget = mainTarget;
    }

    public virtual void SetTarget(int typeId, Unit? target)
    {
        if (typeId == 0)
            Exchange(ref typeTargets[0], target, static u => u._attackers);
        else if (typeId > 0 && typeId < typeTargets.Length)
            Exchange(ref typeTargets[typeId], target, static u => u._helpers);
    }

    public virtual Unit? GetAnyTarget(out int typeId)
    {
        typeId = Array.FindIndex(typeTargets, IsAlive);
        return typeId < 0 ? null : typeTargets[typeId];
    }

    public bool IsRelativeUnit(Unit targetUnit) =>
        mainTarget == targetUnit || Array.IndexOf(typeTargets, targetUnit) >= 0 || _enemies.ContainsKey(targetUnit)
        || _friends.ContainsKey(targetUnit) || _attackers.Contains(targetUnit) || _helpers.Contains(targetUnit);

    public int GetAttackTargetBySmallUnits(int maxCount) => CountAttackers(UnitType.LvSmall, maxCount);
    public int GetAttackTargetByLargeUnits(int maxCount) => CountAttackers(UnitType.LvLarge, maxCount);
    public int GetAttackTargetByHugeUnits(int maxCount) => CountAttackers(UnitType.Huge | UnitType.Building, maxCount);

    public void AddMissileTarget(Bullet bullet)
    {
        if (isLvLarge)
            _missiles.Add(bullet);
    }

    public void RemoveMissileTarget(Bullet bullet) => _missiles.Remove(bullet);

    /// <summary>From the records: who did something to it in the last 5 seconds counts as related.</summary>
    public void OnEnemyBattleAction(Unit attacker) => Note(_enemies, attacker);

    public void OnFriendBattleAction(Unit actor) => Note(_friends, actor);

    private void Note(Dictionary<Unit, float> relations, Unit other)
    {
        if (isLvLarge)
            relations[other] = GameTime.time + RelationTime;
    }

    private void Exchange(ref Unit? place, Unit? target, Func<Unit, HashSet<Unit>> bookOf)
    {
        if (place == target)
            return;
        if (IsAlive(place))
            bookOf(place).Remove(this);
        place = target;
        if (IsAlive(target))
            bookOf(target).Add(this);
    }

    private int CountAttackers(UnitType type, int maxCount)
    {
        var count = 0;
        foreach (var attacker in _attackers)
            if (count < maxCount && attacker != null && attacker.IsTypeUnit(type))
                count++;
        return count;
    }

    /// <summary>Now and then, so that nobody has to sign off.</summary>
    private void CheckRelations(float seconds)
    {
        _relationTimer -= seconds;
        if (_relationTimer > 0)
            return;
        _relationTimer = RelationCheckCycle;
        foreach (var relations in (ReadOnlySpan<Dictionary<Unit, float>>)[_enemies, _friends])
            foreach (var (other, until) in relations)
                if (until < GameTime.time)
                    relations.Remove(other);
        foreach (var attacker in _attackers)
            if (attacker == null || attacker.mainTarget != this && attacker.typeTargets[0] != this)
                _attackers.Remove(attacker!);
        foreach (var helper in _helpers)
            if (helper == null || Array.IndexOf(helper.typeTargets, this, 1) < 0)
                _helpers.Remove(helper!);
    }

    private void ForgetOthers()
    {
        _damagedBy.Clear();
        _healedBy.Clear();
        _missiles.Clear();
        _enemies.Clear();
        _friends.Clear();
        _attackers.Clear();
        _helpers.Clear();
    }
}
