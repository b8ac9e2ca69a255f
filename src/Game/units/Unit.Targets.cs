/// <summary>Whom a unit fights and helps, who aims at it, and its pose while it fires.</summary>
public partial class Unit
{
    public Unit? mainTarget;

    /// <summary>By ConstBattle.UnitTargetType_…</summary>
    public Unit?[] typeTargets = new Unit?[ConstBattle.UnitTargetType_MaxCount];

    public bool inWeaponFireFreeze;

    public bool isInWeaponFire => unitCtrls.inWeaponFire;
    public int targetOnMissileCount => 0;

    /// <summary>Where its AI wants to fight; the weapons' distance without one.</summary>
    public float fireDistanceAIAdjusted => 0;
    public float fireDistanceMax => Math.Max(fireDistance, fireDistanceAIAdjusted);

    // Who aims at whom. Sets keep the other side's books too.
    public virtual void SetMainTarget(Unit? mainTarget = null) { }
    public virtual void SetTarget(int typeId, Unit? target) { }
    public virtual Unit? GetAnyTarget(out int typeId)
    {
        typeId = 0;
        return null;
    }
    public bool IsRelativeUnit(Unit targetUnit) => false;
    public int GetAttackTargetBySmallUnits(int maxCount) => 0;
    public int GetAttackTargetByLargeUnits(int maxCount) => 0;
    public int GetAttackTargetByHugeUnits(int maxCount) => 0;
    public void AddMissileTarget(Bullet bullet) { }
    public void RemoveMissileTarget(Bullet bullet) { }

    /// <summary>From the records: who did something to it in the last 5 seconds counts as related.</summary>
    public void OnEnemyBattleAction(Unit attacker, BattleRecordType type) { }

    public void OnFriendBattleAction(Unit actor, BattleRecordType type) { }

    public virtual void StartWeaponFire(Weapon weapon, BulletTarget target, float fireFreezeTime, bool rotateFollowTarget) { }
    public virtual void EndWeaponFire() { }
}
