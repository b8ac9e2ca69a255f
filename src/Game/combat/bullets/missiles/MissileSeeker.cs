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

    protected virtual float firstSearch => 0.5f;

    public override void OnValid()
    {
        base.OnValid();
        _seeker.Begin(firstSearch);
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

/// <summary>With smoke. It sees far, from the first moment on.</summary>
public class BulletMissileAOEPSAuto : BulletMissileAOEAuto
{
    public BulletMissileAOEPSAuto(Bullet bullet) : base(bullet) => detectDistance = 50;

    protected override float firstSearch => 0;
}
