/// <summary>Finds a new large target for a missile whose own is gone, twice a second.</summary>
public sealed class MissileSeeker(BulletTarget target)
{
    private const float Pause = 0.5f;
    private float _toSearch;

    public void Begin(float delay) => _toSearch = delay;

    public void Look(float passed, Vector3 position, int playerId, float distance)
    {
        if (target.alive || (_toSearch -= passed) > 0)
            return;
        _toSearch += Pause;
        if (UnitManager.SearchNearestUnit(position, BattlePlayerId.Opposite(playerId), distance, UnitType.LvLarge) is var found && found != null)
            target.SetUnit(found);
    }
}

/// <summary>Looks for a target of its own.</summary>
public class BulletMissileAOEAuto(Bullet bullet) : BulletMissileAOE(bullet)
{
    [Value] public float detectDistance = 10;

    private readonly MissileSeeker _seeker = new(bullet.target);

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _seeker.Begin(delay: 0.5f);
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        _seeker.Look(lutDeltaTime, position, playerId, detectDistance);
        base.OnLUTUpdate(lutDeltaTime, time);
    }

    protected override void Fly(float deltaTime)
    {
        if (target.alive)
            TurnToTarget(ownRotateSpeed * deltaTime);
        base.Fly(deltaTime);
    }
}

/// <summary>Looks for a target of its own, from the first moment on.</summary>
public class BulletMissileAOEPSAuto(Bullet bullet) : BulletMissileAOEPS(bullet)
{
    [Value] public float detectDistance = 50;

    private readonly MissileSeeker _seeker = new(bullet.target);

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _seeker.Begin(delay: 0);
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        _seeker.Look(lutDeltaTime, position, playerId, detectDistance);
        base.OnLUTUpdate(lutDeltaTime, time);
    }

    protected override void Fly(float deltaTime)
    {
        if (target.alive)
            TurnToTarget(ownRotateSpeed * deltaTime);
        base.Fly(deltaTime);
    }
}
