/// <summary>Mines spin, some of them drift, and ships that press against them shove them aside.</summary>
public class MineUnitMainCtrl(Unit unit) : TransformUnitMainCtrl(unit)
{
    private const float DriftChance = 0.3f, HitSpin = 5;

    /// <summary>Light enough for ships that get caught between some of them.</summary>
    private const float Weight = 2, Drag = 2;

    /// <summary>
    /// Last command received, whatever it was. Drifting goes on only while this is Stop, so OnInit
    /// starts with it.
    /// </summary>
    private int _cmd;
    private float _spin;
    private Vector3 _drift;

    public override void OnInit()
    {
        base.OnInit();
        var body = unit.sceneObject.Need<Body2D>();
        body.mass = Weight;
        body.drag = Drag;
        body.velocity = default;
        _cmd = UnitCtrlCmd.Stop;
        // 15 to 45 degrees a second, to either side with equal chance.
        _spin = VaelRandom.Range(15f, 45) * (VaelRandom.Value() < 0.5f ? 1 : -1);
        // About three mines in ten drift, down the field, at a random part of their moveSpeed. For
        // the others the zero vector makes the drift step in OnUpdate change nothing.
        _drift = VaelRandom.Value() < DriftChance ? -Vector3.UnitY * VaelRandom.Value() * unit.moveSpeed : default;
    }

    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (!unit.isAlive)
            return;
        _cmd = cmd;
        if (cmd == UnitCtrlCmd.MoveTo)
            MoveToDestInAnyDir(p1, GameTime.deltaTime);
    }

    public override void OnUpdate()
    {
        if (!unit.isAlive)
            return;
        // Spinning goes on under each command, unlike the drift below.
        unit.MoveCtrlRotateZ(unit.rotateZ + _spin * GameTime.deltaTime);
        if (_cmd == UnitCtrlCmd.Stop)
            unit.MoveCtrlPosition(unit.position + _drift * (unit.speedShare * GameTime.deltaTime));
    }

    /// <summary>
    /// Hits add up and may slow the spin or turn it round: from 15, three hits of -5 each bring it
    /// to 0.
    /// </summary>
    public override void OnTakeDamageEffect(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage) =>
        _spin += VaelRandom.Range(-HitSpin, HitSpin);
}
