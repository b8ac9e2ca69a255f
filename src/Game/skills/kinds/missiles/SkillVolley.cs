using System.Collections;

/// <summary>Fires missiles from a fan of points around the ship, all at one target.</summary>
public abstract class SkillVolley : Skill
{
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "Missile";

    /// <summary>The fan, in degrees.</summary>
    [Value] public float fireRange = 120;

    /// <summary>All fly the way that the ship looks, wherever they leave it.</summary>
    [Value] public bool fireDirForward = true;

    /// <summary>Degrees between two missiles of one point; neighbouring points spread like mirror images.</summary>
    [Value] public float attackAngleDelta;

    [Value] public int firePointCount = 1;

    /// <summary>Seconds from the first missile to the last.</summary>
    [Value] public float shootDuration = 1;

    [Value(grows = true)] public int attackCount = 10;

    /// <summary>Of the radius of a hull: the ten places reach from its edge almost halfway to its middle.</summary>
    private const float DepthStep = 0.05f;

    protected readonly BulletTarget bulletTarget = new();

    private string _fireAudio = "";

    /// <summary>What each point fires. What is left over stays at home.</summary>
    protected int countOfPoint => attackCount / firePointCount;

    /// <summary>Away from the stern.</summary>
    protected virtual bool isBackwards => true;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        attackCount = Math.Max(1, attackCount);
        firePointCount = Math.Max(1, firePointCount);
        _fireAudio = InfoBullet.GetFireAudio(bullet);
        LoadAttackInfo();
    }

    /// <summary>One point after the other, evenly.</summary>
    protected void FireInTurns()
    {
        var step = attackCount > 1 ? shootDuration / (attackCount - 1) : shootDuration;
        for (var i = 0; i < attackCount; i++)
            Launch(i % firePointCount, i / firePointCount, countOfPoint / 2, step * i);
    }

    /// <summary>All points side by side.</summary>
    /// <param name="center">Which missile of a point flies straight.</param>
    /// <param name="delayOf">Of the so-manieth missile of a point.</param>
    protected void FireSideBySide(int center, Func<int, float> delayOf)
    {
        for (var point = 0; point < firePointCount; point++)
            for (var i = 0; i < countOfPoint; i++)
                Launch(point, i, center, delayOf(i));
    }

    protected virtual bool MayLaunch() => Battle.isPlaying && unit.isAlive;

    protected virtual AttackInfo InfoOf(AttackInfo buffed) => buffed;

    protected virtual void OnLaunched(Bullet missile) { }

    private void Launch(int point, int number, int center, float delay)
    {
        var way = unit.up.Flat() * (isBackwards ? -1 : 1);
        if (firePointCount > 1)
            way = way.Turned(fireRange / (firePointCount - 1) * point - fireRange / 2);
        if (attackAngleDelta > 0)
            way = way.Turned(attackAngleDelta * (number - center) * (point % 2 == 0 ? 1 : -1));
        Battle.StartTask(Launching(delay, new Vector3(way, 0), unit.life, brokenOff));
    }

    private IEnumerator Launching(float delay, Vector3 way, int life, int cast)
    {
        if (delay > 0)
            yield return new WaitForSecondsGameTime(delay);
        if (unit == null || unit.isFree || unit.life != life || brokenOff != cast || !MayLaunch())
            yield break;
        if (_fireAudio != "")
            ZTAudioPlayer.PlayBattle(_fireAudio);
        // Each strikes another place of a large hull.
        if (bulletTarget.unit is var target && target != null && target.isLvLarge)
            bulletTarget.AimRangeHitDirOffset(TargetHelper.GetRandomNumber(target) * DepthStep);
        var muzzle = unit.transform.position + way * unit.boundRadius;
        var missile = BulletManager.CreateBullet(bullet, fireDirForward ? unit.up : way, muzzle, unit, InfoOf(attackInfo!), bulletTarget);
        if (missile != null)
            OnLaunched(missile);
    }
}
