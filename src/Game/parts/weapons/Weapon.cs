/// <summary>A weapon of a unit: its numbers, ready for use. Its controller aims and fires.</summary>
[UpdateOrder(BattleOrder.Weapon)]
public class Weapon : PartImp, IDamageSource
{
    // Written when the unit is recalculated.
    public int attackCount;
    public float cooldown, minCooldown, duration;

    /// <summary>Written by buffs.</summary>
    public float cooldownBuffReduce;

    public WeaponInfo weaponInfo { get; private set; } = new();
    public WeaponCtrl? weaponCtrl { get; private set; }
    public Part? part { get; private set; }
    public Model? model { get; private set; }

    /// <summary>None for a weapon that is only shown.</summary>
    public Unit? unit { get; private set; }

    /// <summary>Without buffs: what percentages of buffs count from.</summary>
    public AttackInfo attackInfoOrgin { get; private set; } = null!;

    /// <summary>What every shot of this weapon carries. One object for all of them: new buffs change shots that already fly.</summary>
    public AttackInfo attackInfoBuffed { get; private set; } = null!;

    public AttackInfo attackInfo => attackInfoBuffed;
    public float cooldownBuffed => Math.Max(minCooldown, cooldown - cooldownBuffReduce);
    public bool isMine => weaponInfo.damageType == DamageType.Mine;

    public string bulletType => weaponInfo.bulletType;
    public float fireDistance => weaponInfo.fireDistance.From(ConstBattle.WeaponStandardFireDistance);
    public float rotateSpeed => weaponInfo.rotateSpeed;
    public float fireFreezeTime => weaponInfo.fireFreezeTime;
    public string fireEffect => weaponInfo.fireEffect;
    public string fireAudio => weaponInfo.fireAudio;
    public string fireGuidingEffect => weaponInfo.fireGuidingEffect;
    public string fireGuidingAudio => weaponInfo.fireGuidingAudio;
    public float fireGuidingTime => weaponInfo.fireGuidingTime;
    public float bulletSpeed => weaponInfo.bulletSpeed;
    public float bulletDistance => weaponInfo.bulletDistance;
    public float bulletRotateSpeed => weaponInfo.bulletRotateSpeed;
    public bool bulletApplyModelScale => weaponInfo.bulletApplyModelScale;
    public float fireDiffDelay { get; set; }
    public int dps => weaponInfo.dps;
    public int dph => weaponInfo.dph;
    public AttackMode attackMode => weaponInfo.attackMode;
    public string category => "";

    /// <summary>From a simple ship, whose definition holds the weapon as well.</summary>
    public void NewSimpleUnit(string unitName) { }

    // Its unit passes its own life on.
    public void Init() { }
    public void Valid() { }
    public void Leave() { }
    public void Free() { }

    public void SetMainTarget(Unit? mainTarget) { }
    public void SetMainTarget2(BulletTarget mainTarget) { }
    public void SetTarget(int type, Unit? target) { }
    public void SetTarget2(Unit? target) { }
    public void RefreshCooldown(bool resetCD) { }

    /// <summary>Subscribed once to the buffs of its unit.</summary>
    public void OnBuffChange() { }

    public void Call(string method, object? data) { }
    public object? Invoke(string method, object? data) => null;
    public object? GetWeaponCtrlObj(ref bool isLua) => null;
}
