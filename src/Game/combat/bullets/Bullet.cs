/// <summary>One shot in flight: a bullet or a missile. Pooled, so keep it only together with its launch number.</summary>
/// <remarks>It knows where it is, whose it is and what it does to a target; its controller flies it.</remarks>
[UpdateOrder(BattleOrder.Shot)]
public class Bullet : EngineComponent
{
    // The muzzle: the shot begins a little ahead of it, as if it had been under way for so many seconds.
    private const float FlownAtLaunch = 0.015f;

    public Vector3 position;
    public float rotateZ;
    public Vector3 up;
    public Model model;

    /// <summary>Missiles can be aimed at and shot down.</summary>
    public bool isMissile;

    /// <summary>How often it was chosen as a target.</summary>
    public int aimCount;

    public int playerId, faction;

    /// <summary>None for blasts.</summary>
    public Unit? fromUnit;

    /// <summary>The weapon's own, not a copy.</summary>
    public AttackInfo attackInfo;

    public TargetPick targetPick = new();
    public BulletTarget target = new();
    public string style = "";
    public FlameCtrl? flameCtrl;

    private Unit? _warned;

    /// <summary>Another number at each launch. A delayed call that finds a new one is too late.</summary>
    public int launch { get; private set; }

    public InfoBullet? info { get; private set; }
    public int sceneCounter { get; set; }
    public bool isFree { get; private set; }
    public bool valid => !isFree;
    public IBulletCtrl bulletCtrl { get; private set; } = null!;
    public float speed => bulletCtrl.Speed;
    public Vector3 velocity => bulletCtrl.Velocity;

    internal BulletPoolKey poolKey;
    internal LinkedListNode<Bullet> missileNode => field ??= new(this);

    private BulletCtrl ctrl => (BulletCtrl)bulletCtrl;

    public void New(Model model, InfoBullet infoBullet)
    {
        this.model = model;
        info = infoBullet;
        faction = model.faction;
        style = model.style;
        isMissile = infoBullet.shot.isMissile;
        if (isMissile && FlameCtrl.HasFlameChild(model.transform))
        {
            flameCtrl = new FlameCtrl();
            flameCtrl.AddEffect(model.transform, model);
        }
        bulletCtrl = BulletCtrlFactory.Create(infoBullet.infoController.name, this);
        ctrl.OnNew(model, infoBullet);
    }

    public void Init(Vector3 p, Vector3 dir, int playerId, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        launch++;
        isFree = false;
        aimCount = 0;
        this.playerId = playerId;
        this.fromUnit = fromUnit;
        this.attackInfo = attackInfo;
        ctrl.OnInit(p + dir * (speed * FlownAtLaunch), dir, fromUnit, attackInfo, target);
        position = transform.position;
        up = new Vector3(transform.up, 0);
        rotateZ = transform.angle;
        if (isMissile)
            sceneObject.layer = LayerManager.GetLayer(playerId).flyerLayer;
        model.Init();
        ctrl.OnValid();
    }

    public void Free()
    {
        if (isFree)
            return;
        isFree = true;
        ctrl.OnFree();
        model.Free(false);
        BulletManager._Free(this);
    }

    public override void Update()
    {
        if (isFree || GameTime.pause)
            return;
        try
        {
            ctrl.OnUpdate();
        }
        catch
        {
            // Where a buff of its target fails, say, it would strike and fail again in each frame.
            Free();
            throw;
        }
    }

    /// <summary>A controller written in Lua and its shot hold each other, and neither kind of memory sees that the other is garbage.</summary>
    public override void OnDestroy() => (bulletCtrl as IScripted)?.ReleaseLua();

    /// <summary>A missile dodges, or is gone.</summary>
    public void TakeDamage(Unit? attacker, TargetPick targetPick, Vector3 attackFromPos, AttackInfo info)
    {
        if (!isMissile || isFree || info.IsIgnore(UnitType.Flyer))
            return;
        var hit = new Hit(attacker, targetPick, attackFromPos, info, info.damageSource);
        if (AttackCalc.MissileDodgeTest(this, info, targetPick))
        {
            ctrl.OnMissileDodge();
            BattleRecordDispatcher.Missile(BattleRecordType.MissileDodge, this, hit);
            return;
        }
        ctrl.OnMissileDie();
        BattleRecordDispatcher.Missile(BattleRecordType.MissileDie, this, hit);
        Free();
    }

    // For its controller alone.
    public void CtrlPosition(Vector3 p) => transform.position = position = p with { Z = 0 };

    public float CtrlUp(Vector3 up)
    {
        this.up = up;
        transform.up = up.Flat();
        return rotateZ = transform.angle;
    }

    public Vector3 CtrlRotateZ(float z)
    {
        transform.angle = z;
        rotateZ = transform.angle;
        return up = new Vector3(transform.up, 0);
    }

    public void Call(string method, object? data = null) => ctrl.Call(method, data);
    public object? Invoke(string method, object? data = null) => ctrl.Invoke(method, data);

    public object? GetBulletCtrlObj(ref bool isLua)
    {
        isLua = bulletCtrl is BulletCtrlLuaBridge;
        return bulletCtrl is BulletCtrlLuaBridge bridge ? bridge.lua : bulletCtrl;
    }

    /// <summary>Large ships know which missiles fly at them.</summary>
    internal void WarnTarget()
    {
        var unit = target.isTargetUnit ? target.unit : null;
        if (unit == _warned)
            return;
        WarnNobody();
        if (unit == null || !unit.isAlive)
            return;
        _warned = unit;
        unit.AddMissileTarget(this);
    }

    internal void WarnNobody()
    {
        if (_warned != null && _warned.isAlive)
            _warned.RemoveMissileTarget(this);
        _warned = null;
    }
}
