/// <summary>Fires shells that are only seen, while it deals the damage itself.</summary>
public class VirtualBulletFakeLuancher(VirtualBullet bullet) : VirtualBulletHeld(bullet)
{
    [Value, RefersTo(typeof(InfoBullet))] public string fakeBullet = "";
    [Value] public float fakeFireCooldown = 0.1f;

    protected string fireEffectName { get; private set; } = "";

    /// <summary>Of the shells: whatever they meet stays whole.</summary>
    private readonly AttackInfo _harmless = new(null) { ignoreUnitType = UnitType.All };

    private readonly BulletTarget _target = new();
    private AttackInfo _info = null!;
    private Effect? _fireEffect;
    private string _fireAudio = "";
    private bool _isOn;
    private float _toFire;

    protected override bool isShown => _isOn;
    public override float growUpTime => dscDelay;
    public override float growDownTime => dscDelay;

    public override void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        base.OnNew(model, infoBullet, unit);
        if (fakeBullet != "" && InfoBullet.Get(fakeBullet) is { } shell)
        {
            fireEffectName = shell.shot.fireEffect;
            _fireAudio = shell.shot.fireAudio;
        }

        OnNewFakeEffect();
    }

    public override void OnInit()
    {
        base.OnInit();
        _target.SetNone();
        _isOn = false;
        _toFire = 0;
    }

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        if (_isOn)
            return false;
        _target.CopyFrom(target);
        _info = info;
        _harmless.aoeRadius = info.aoeRadius;
        _isOn = true;
        _toFire = 0;
        targetPick.From(_target, position.Flat());
        Begin();
        return true;
    }

    public override void EndAttack()
    {
        _isOn = false;
        _target.SetNone();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (_isOn && (_toFire -= deltaTime) <= 0)
        {
            _toFire += fakeFireCooldown;
            if (_target.vaild)
                FakeBulletFireImp();
        }
        base.OnTimeUpdate(deltaTime, time);
    }

    protected override void Strike() => _info.AttackOn(targetPick, position, unit);

    protected virtual void OnNewFakeEffect() => _fireEffect = MuzzleFlash(transform);

    protected Effect? MuzzleFlash(Transform muzzle) => fireEffectName == "" ? null : EffectManager.CreateAttachEffect("Fire", fireEffectName, model, muzzle);

    protected virtual Vector3 aim => up;

    protected virtual void FakeBulletFireImp() => Fire(_fireEffect, position, aim);

    protected void Fire(Effect? flash, Vector3 from, Vector3 direction)
    {
        flash.Live()?.Play();
        if (_fireAudio != "")
            ZTAudioPlayer.PlayBattle(_fireAudio);
        BulletManager.CreateBullet(fakeBullet, direction, from, unit, _harmless, _target);
    }
}

/// <summary>A little spread.</summary>
public class VirtualBulletFakeLuancherMachineGun(VirtualBullet bullet) : VirtualBulletFakeLuancher(bullet)
{
    private const float Spread = 1.5f;

    protected override Vector3 aim => new(up.Flat().Turned(VaelRandom.Range(-Spread, Spread)), 0);
}

/// <summary>From several muzzles in turn: the places named "FakePoint" beside it.</summary>
public class VirtualBulletFakeLuancherMulitPoint(VirtualBullet bullet) : VirtualBulletFakeLuancher(bullet)
{
    private readonly List<(Transform muzzle, Effect? flash)> _muzzles = [];
    private int _next;

    protected override void OnNewFakeEffect()
    {
        for (var i = 0; transform.parent is { } mount && i < mount.childCount; i++)
            if (mount.Child(i) is var muzzle && muzzle.sceneObject.name == "FakePoint")
                _muzzles.Add((muzzle, MuzzleFlash(muzzle)));
        if (_muzzles.Count == 0)
            _muzzles.Add((transform, MuzzleFlash(transform)));
    }

    protected override void FakeBulletFireImp()
    {
        _next = (_next + 1) % _muzzles.Count;
        var (muzzle, flash) = _muzzles[_next];
        Fire(flash, muzzle.position, up);
    }
}
