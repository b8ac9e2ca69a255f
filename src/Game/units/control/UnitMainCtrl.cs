using System.Xml;

/// <summary>Moves a unit or shows what happens to it. A unit has several; the first one answers for its motion.</summary>
[ScriptFamily("UnitCtrlLua", last = nameof(OnDelete))]
public class UnitMainCtrl(Unit? unit = null)
{
    protected readonly Unit unit = unit!;

    public virtual bool inMoving => false;
    public virtual bool isBlocked => false;
    public virtual Vector3 velocity => default;
    public virtual float speed => 0;
    public virtual bool inTeleport => false;
    [ScriptHook(name = "InWeaponFire")] public virtual bool inWeaponFire => false;

    /// <summary>The dead unit stays as a wreck for a while.</summary>
    public virtual bool enableWreckageState => false;

    /// <summary>The wreck stays for the rest of the battle.</summary>
    public virtual bool keepWreckageToBattleObject => false;

    public virtual void OnNew(XmlElement engineInfoNode) { }

    /// <summary>At each life. Whatever the last life left behind ends here: frozen bodies, half a mass, firing poses.</summary>
    public virtual void OnInit() { }

    public virtual void OnFree() { }
    public virtual void OnDelete() { }

    /// <summary>Seconds until the unit has gone. The longest answer of all controllers counts.</summary>
    public virtual float OnLeave(string playKeys, bool isDie) => 0;

    [ScriptHook(otherwise = 0f)] public virtual float OnAppear(string playKeys) => 1;
    public virtual float OnWreckage() => 0;
    public virtual void OnValid() { }
    public virtual void OnForbidMove() { }
    public virtual void Command(int cmd, Vector3 p1, Vector3 p2, object? p3) { }
    public virtual void EffectAction(string actionName, float time, string param, object? data) { }
    public virtual void EffectActionStop(string actionName) { }
    public virtual void Teleport(Vector3 position, float faceAngle, float time) { }
    public virtual void OnResetPosition(Vector3 position, float faceAngle) { }
    public virtual void OnUpdate() { }
    public virtual void OnFixedUpdate() { }
    public virtual void StartWeaponFire(Weapon weapon, BulletTarget target, float fireFreezeTime, bool rotateFollowTarget) { }
    public virtual void EndWeaponFire() { }

    // Only to show something: the number is already settled.
    public virtual void OnTakeDamageEffect(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage) { }
    public virtual void OnTakeMedicEffect(Unit? caster, Vector3 medicFromPos,
        MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) { }
    public virtual void OnShieldTakeDamageEffect(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage) { }
    public virtual void OnShieldTakeMedicEffect(Unit? caster, Vector3 medicFromPos,
        MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) { }

    public virtual void Call(string method, object? data = null) { }
    public virtual object? Invoke(string method, object? data = null) => null;
    public virtual string GetDebugMsg() => "";
}
