/// <summary>Carries smaller missiles and lets them go near its target. It does no harm itself.</summary>
public class BulletMissileNormalSplit(Bullet bullet) : BulletMissileNormal(bullet)
{
    [Value] public float initSpeed = 10, accelSpeed = 10;

    [Value, RefersTo(typeof(InfoBullet))] public string releaseBullet = "";
    [Value] public float releaseDistance;

    /// <summary>How many it carries.</summary>
    [Value] public int attackCount = 4;

    private float _curSpeed, _ownAccelSpeed;

    private bool isNear => VaelDir2D.DistanceLessThan(position.Flat(), target.position.Flat(), releaseDistance);

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _curSpeed = initSpeed;
        _ownAccelSpeed = accelSpeed * VaelRandom.Range(0.9f, 1.1f);
    }

    /// <summary>Near its target it lets go at once, also where that is right before the gun.</summary>
    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        if (!isNear)
            base.OnLUTUpdate(lutDeltaTime, time);
    }

    protected override void Fly(float deltaTime)
    {
        if (!target.alive || isNear)
        {
            Arrive();
            return;
        }
        Move(_curSpeed, deltaTime);
        _curSpeed = Math.Min(_curSpeed + _ownAccelSpeed * deltaTime, speed);
    }

    protected override void Arrive()
    {
        // One that was about to run into something keeps its load.
        if (!attacked)
            Release();
        SelfDestory(position, null);
    }

    /// <summary>In two fans, to the left and to the right.</summary>
    private void Release()
    {
        attacked = true;
        if (fromUnit == null || attackCount < 1)
            return;
        var ahead = target.alive ? (target.position - position).Flat().Direction() : up.Flat();
        var step = 2 * (60 / attackCount);
        for (var i = 0; i < attackCount; i++)
        {
            var onLeft = attackCount / 2;
            var angle = i < onLeft ? 60 + i * step : -60 - (i - onLeft) * step;
            BulletManager.CreateBullet(releaseBullet, new Vector3(ahead.Turned(angle), 0), position, fromUnit, attackInfo, target);
        }
    }
}
