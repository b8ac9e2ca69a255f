using System.Collections;

/// <summary>Rays that go through everything ahead, from several places of the hull.</summary>
public class SkillRayPierceLauncher : Skill
{
    private static readonly BulletTarget _nobody = new();

    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "Lance";
    [Value(grows = true)] public int attackCount = 4;

    /// <summary>The fan in which the muzzles stand, in degrees. All fire straight ahead.</summary>
    [Value] public float firePointRange = 20;

    [Value] public int firePointCount = 1;

    /// <summary>"Sequence": one muzzle after the other; "Together": all at once. Nothing else fires.</summary>
    [Value] public string shootMode = "Sequence";

    /// <summary>Seconds between the end of a ray and the next one. Below 0 a sequence begins the next one before that; together they never do.</summary>
    [Value] public float shootInterval = 0.3f;

    private readonly List<(Transform muzzle, VirtualBullet? ray)> _muzzles = [];
    private string _fireAudio = "";
    private float _period;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        LoadAttackInfo();
        _fireAudio = InfoBullet.GetFireAudio(bullet);
        var pause = shootMode == "Together" ? Math.Max(0, shootInterval) : shootInterval;
        for (var i = 0; i < firePointCount; i++)
        {
            var way = Vector2.UnitY.Turned(firePointCount == 1 ? 0 : firePointRange / (firePointCount - 1) * i - firePointRange / 2);
            var muzzle = new SceneObject("SkillRayPierce_FirePoint", unit.transform).transform;
            muzzle.localPosition = new Vector3(way * (unit.boundRadius2 * 0.8f), 0);
            muzzle.localAngle = 0;
            var ray = BulletManager.CreateVirtualBullet(bullet, 1, unit, muzzle);
            _muzzles.Add((muzzle, ray));
            if (ray != null)
                _period = pause + ray.bulletCtrl.oneShotTime;
        }
    }

    public override void OnInit()
    {
        foreach (var (_, ray) in _muzzles)
            ray.Live()?.Init();
    }

    public override void OnStartCast()
    {
        if (_muzzles.Count == 0)
            return;
        var isTogether = shootMode == "Together";
        if (!isTogether && shootMode != "Sequence")
            return;
        var count = isTogether ? attackCount / _muzzles.Count * _muzzles.Count : attackCount;
        for (var i = 0; i < count; i++)
            Battle.StartTask(Fire(_muzzles[i % _muzzles.Count].ray, _period * (isTogether ? i / _muzzles.Count : i), unit.life));
    }

    public override void OnDelete()
    {
        foreach (var (muzzle, ray) in _muzzles)
        {
            ray.Live()?.Free();
            muzzle.Live()?.sceneObject.Destroy();
        }
        _muzzles.Clear();
    }

    private IEnumerator Fire(VirtualBullet? ray, float delay, int life)
    {
        if (delay > 0)
            yield return new WaitForSecondsGameTime(delay);
        if (ray == null || unit == null || unit.isFree || unit.life != life)
            yield break;
        // The cast itself is heard with the first one.
        if (delay > 0 && _fireAudio != "")
            ZTAudioPlayer.PlayBattle(_fireAudio);
        ray.bulletCtrl.Attack(_nobody, attackInfo!);
    }
}
