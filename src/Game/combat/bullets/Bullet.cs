/// <summary>One shot in flight: a bullet or a missile. Pooled, so keep it only together with its launch number.</summary>
[UpdateOrder(BattleOrder.Shot)]
public class Bullet : EngineComponent
{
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

    /// <summary>Another number at each launch. A delayed call that finds a new one is too late.</summary>
    public int launch { get; private set; }

    public int sceneCounter { get; set; }
    public bool isFree { get; private set; }
    public bool valid => !isFree;
    public IBulletCtrl bulletCtrl { get; private set; } = null!;
    public float speed => bulletCtrl.Speed;
    public Vector3 velocity => bulletCtrl.Velocity;

    public void New(Model model, InfoBullet infoBullet) { }
    public void Init(Vector3 p, Vector3 dir, int playerId, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target) { }
    public void Free() { }

    /// <summary>A missile dodges, or is gone.</summary>
    public void TakeDamage(Unit? attacker, TargetPick targetPick, Vector3 attackFromPos, AttackInfo info) { }

    // For its controller alone.
    public void CtrlPosition(Vector3 p) { }
    public float CtrlUp(Vector3 up) => 0;
    public Vector3 CtrlRotateZ(float z) => default;

    public void Call(string method, object? data = null) { }
    public object? Invoke(string method, object? data = null) => null;
    public object? GetBulletCtrlObj(ref bool isLua) => null;
}
