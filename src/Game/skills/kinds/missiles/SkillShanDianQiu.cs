using System.Collections;

/// <summary>Waves of lightning balls. They hang around the ship for two seconds before they set off.</summary>
public class SkillShanDianQiu : Skill
{
    private const float HoldSeconds = 2;

    /// <summary>The fan of a wave, in degrees.</summary>
    [Value] public float fireRange = 90;

    [Value(grows = true)] public int wave = 1, attackCount = 1;

    /// <summary>Seconds between two waves.</summary>
    [Value(grows = true)] public float intervalTime = 5;

    [Value("buff")] public string buffName = "";
    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "";

    private readonly HeldMissiles _held = new();

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        attackCount = Math.Max(1, attackCount);
        LoadAttackInfo();
    }

    public override void OnStartPrepare()
    {
        if (bullet != "")
            ZTAudioPlayer.PlayBattle(InfoBullet.GetFireAudio(bullet));
        for (var i = 0; i < wave; i++)
            Battle.StartTask(Release(intervalTime * i, unit.life, brokenOff));
    }

    public override void OnStartCast() => Buff.CreateAndAdd(unit, this, buffName, buffName, BuffGetMode.Normal);

    public override void OnEndCast()
    {
        if (isInPreparing)
            _held.Drop();
    }

    private IEnumerator Release(float delay, int life, int cast)
    {
        if (delay > 0)
            yield return new WaitForSecondsGameTime(delay);
        for (var i = 0; i < attackCount; i++)
            if (Battle.isPlaying && unit != null && unit.isAlive && unit.life == life && brokenOff == cast)
            {
                var angle = attackCount == 1 ? 0 : fireRange / (attackCount - 1) * i - fireRange / 2;
                var way = new Vector3(VaelDir2D.AngleToDir(unit.rotateZ + angle), 0);
                var ball = BulletManager.CreateBullet(bullet, way, unit.transform.position + way * unit.shieldRadius, unit, attackInfo!);
                if (ball != null)
                    _held.Add(ball);
            }
        yield return new WaitForSecondsGameTime(HoldSeconds);
        _held.Release();
    }
}
