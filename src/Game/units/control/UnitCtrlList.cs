using System.Xml;

/// <summary>All controllers of a unit as one. The first one answers for its motion.</summary>
public class UnitCtrlList : UnitMainCtrl
{
    public UnitMainCtrl? mainCtrl;
    public List<UnitMainCtrl> all = [];

    private readonly List<string> _names = [];

    public override bool inMoving => mainCtrl?.inMoving ?? false;
    public override bool isBlocked => mainCtrl?.isBlocked ?? false;
    public override Vector3 velocity => mainCtrl?.velocity ?? default;
    public override float speed => mainCtrl?.speed ?? 0;
    public override bool inTeleport => mainCtrl?.inTeleport ?? false;
    public override bool inWeaponFire => mainCtrl?.inWeaponFire ?? false;
    public override bool enableWreckageState => all.Exists(static c => c.enableWreckageState);
    public override bool keepWreckageToBattleObject => all.Exists(static c => c.keepWreckageToBattleObject);
    public string debugMsg => string.Concat(all.Zip(_names, (c, name) => $"{name}: {c.GetDebugMsg()}\n"));

    public void Create(string[] clazz, Unit unit)
    {
        foreach (var name in clazz)
        {
            _names.Add(name);
            all.Add(UnitCtrlFactory.Create(name, unit));
        }

        mainCtrl = all.FirstOrDefault();
    }

    // Seconds: the longest of all answers, and each controller is told.
    public override float OnAppear(string playKeys) => Longest(playKeys, static (c, keys) => c.OnAppear(keys));
    public override float OnLeave(string playKeys, bool isDie) => Longest((playKeys, isDie), static (c, how) => c.OnLeave(how.playKeys, how.isDie));
    public override float OnWreckage() => Longest(0, static (c, _) => c.OnWreckage());

    public override object? Invoke(string method, object? data = null) => mainCtrl?.Invoke(method, data);

    public override void OnNew(XmlElement engineInfoNode)
    {
        foreach (var ctrl in all)
            ctrl.OnNew(engineInfoNode);
    }

    public override void OnInit()
    {
        foreach (var ctrl in all)
            ctrl.OnInit();
    }

    public override void OnFree()
    {
        foreach (var ctrl in all)
            ctrl.OnFree();
    }

    public override void OnDelete()
    {
        foreach (var ctrl in all)
            ctrl.OnDelete();
    }

    public override void OnValid()
    {
        foreach (var ctrl in all)
            ctrl.OnValid();
    }

    public override void OnForbidMove()
    {
        foreach (var ctrl in all)
            ctrl.OnForbidMove();
    }

    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        foreach (var ctrl in all)
            ctrl.Command(cmd, p1, p2, p3);
    }

    public override void EffectAction(string actionName, float time, string param, object? data)
    {
        foreach (var ctrl in all)
            ctrl.EffectAction(actionName, time, param, data);
    }

    public override void EffectActionStop(string actionName)
    {
        foreach (var ctrl in all)
            ctrl.EffectActionStop(actionName);
    }

    public override void Teleport(Vector3 position, float faceAngle, float time)
    {
        foreach (var ctrl in all)
            ctrl.Teleport(position, faceAngle, time);
    }

    public override void OnResetPosition(Vector3 position, float faceAngle)
    {
        foreach (var ctrl in all)
            ctrl.OnResetPosition(position, faceAngle);
    }

    public override void OnUpdate()
    {
        foreach (var ctrl in all)
            ctrl.OnUpdate();
    }

    public override void OnFixedUpdate()
    {
        foreach (var ctrl in all)
            ctrl.OnFixedUpdate();
    }

    public override void StartWeaponFire(Weapon weapon, BulletTarget target, float fireFreezeTime, bool rotateFollowTarget)
    {
        foreach (var ctrl in all)
            ctrl.StartWeaponFire(weapon, target, fireFreezeTime, rotateFollowTarget);
    }

    public override void EndWeaponFire()
    {
        foreach (var ctrl in all)
            ctrl.EndWeaponFire();
    }

    public void OnTakeDamageEffect(in Hit hit, int realDamage)
    {
        foreach (var ctrl in all)
            ctrl.OnTakeDamageEffect(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, hit.damage, hit.source, realDamage);
    }

    public void OnTakeMedicEffect(in Heal heal, int realMedicHp)
    {
        foreach (var ctrl in all)
            ctrl.OnTakeMedicEffect(heal.caster, heal.from, heal.info, heal.isCrit, heal.amount, heal.source, realMedicHp);
    }

    public void OnShieldTakeDamageEffect(in Hit hit, int realDamage)
    {
        foreach (var ctrl in all)
            ctrl.OnShieldTakeDamageEffect(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, hit.damage, hit.source, realDamage);
    }

    public void OnShieldTakeMedicEffect(in Heal heal, int realMedicHp)
    {
        foreach (var ctrl in all)
            ctrl.OnShieldTakeMedicEffect(heal.caster, heal.from, heal.info, heal.isCrit, heal.amount, heal.source, realMedicHp);
    }

    public override void Call(string method, object? data = null)
    {
        foreach (var ctrl in all)
            ctrl.Call(method, data);
    }

    private float Longest<T>(T how, Func<UnitMainCtrl, T, float> tell)
    {
        var longest = 0f;
        foreach (var ctrl in all)
            longest = Math.Max(longest, tell(ctrl, how));
        return longest;
    }
}
