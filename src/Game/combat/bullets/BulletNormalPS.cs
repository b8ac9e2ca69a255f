/// <summary>A shell with a trail, which outlives it for a moment.</summary>
public class BulletNormalPS(Bullet bullet) : BulletNormal(bullet)
{
    private const float FadeTime = 0.2f;

    private MissileTail? _trail;
    private float _toFade;

    public override void OnNew(Model model, InfoBullet infoBullet)
    {
        base.OnNew(model, infoBullet);
        _trail = MissileTail.Of(bullet);
    }

    public override void OnValid()
    {
        model.EnableModelSub(true, includeMain: false);
        _trail?.Start();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (!destroyed)
            TimeUpdateImp(deltaTime, time);
        else if ((_toFade -= deltaTime) <= 0 || _trail?.isGone != false)
            Free();
    }

    protected override void SelfDestory(Vector3 position, Transform? follow)
    {
        if (destroyed)
            return;
        destroyed = true;
        _toFade = FadeTime;
        ShowHit(position, follow);
        model.EnableModelSub(false, includeMain: false);
        _trail?.Stop();
    }
}

/// <summary>Turns after its target.</summary>
public class BulletNormalPSTracking(Bullet bullet) : BulletNormalPS(bullet)
{
    /// <summary>Degrees a second.</summary>
    [Value] public float rotateSpeed;

    protected override void TimeUpdateImp(float deltaTime, float time)
    {
        if (target.alive)
            rotateZ = EngineMath.MoveTowardsAngle(rotateZ, VaelDir2D.DirToAngle(target.positionWithOffset - position), rotateSpeed * deltaTime);
        direction = up;
        base.TimeUpdateImp(deltaTime, time);
    }
}
