/// <summary>The missile of annihilation: its skill holds it back, turning slowly, until all of them are let go at once.</summary>
public class BulletMissileAOEFlameHuiMieFeiDan(Bullet bullet) : BulletMissileAOEFlame(bullet)
{
    private const float SlowSpeed = 7.5f, SlowRotateSpeed = 215;

    private bool _ready;
    private float _slowRotateSpeed;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _ready = false;
        // Drawn anew at each launch, from 215 to 322.5 degrees a second, so missiles held together
        // do not turn alike.
        _slowRotateSpeed = SlowRotateSpeed * VaelRandom.Range(1, 1.5f);
    }

    public override void OnValid()
    {
        base.OnValid();
        // After the base call, because MissileCtrl.OnValid starts the tail, and a flame tail
        // starts by thrusting.
        bullet.flameCtrl?.Shutdown(FlameCtrl.MAIN);
        Later(0.5f, () => bullet.flameCtrl?.Idle(FlameCtrl.MAIN));
    }

    public override void Call(string method, object? data = null)
    {
        if (method != "OnStartCast" || destroyed)
            return;
        bullet.flameCtrl?.Thrust(FlameCtrl.MAIN);
        Later(0.25f, () => _ready = true);
    }

    protected override void Fly(float deltaTime)
    {
        if (target.alive)
            TurnToTarget((_ready ? ownRotateSpeed : _slowRotateSpeed) * deltaTime);
        // Waiting costs range too: two seconds at 7.5 take 15 off leftDistance, and Move calls
        // Arrive once that falls below zero.
        Move(_ready ? speed : SlowSpeed, deltaTime);
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        base.OnLUTUpdate(lutDeltaTime, time);
        // Searches no farther than the range it has left; one that has ended and only fades looks
        // for nothing.
        if (!destroyed && !target.alive)
            target.SetUnit(UnitManager.SearchNearestUnit(position, BattlePlayerId.Opposite(playerId), leftDistance, UnitType.LvLarge));
    }

    /// <summary>Unless it has become another missile by then.</summary>
    private void Later(float delay, Action action)
    {
        // Read now, not in the callback: bullets are reused, and only the number from the time of
        // asking tells this flight from a later one.
        var launch = bullet.launch;
        BattleTimer.DelayCall(delay, () =>
        {
            if (bullet != null && bullet.valid && bullet.launch == launch)
                action();
        });
    }
}
