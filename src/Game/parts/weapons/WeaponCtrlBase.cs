/// <summary>What all built-in weapons share: muzzles, cooldown, the target, and the tick of 0.05 seconds.</summary>
public abstract class WeaponCtrlBase : WeaponCtrl
{
    protected enum FireState
    {
        Cooldown,
        Doing,
        Ready,
    }

    private const string FirePoint = "FirePoint";

    protected readonly Weapon weapon;

    /// <summary>What it aims at. Its sight chooses.</summary>
    public readonly BulletTarget target = new();

    /// <summary>What the burst that runs was aimed at.</summary>
    protected readonly BulletTarget curAttackTarget = new();

    protected readonly WeaponSight sight;
    protected readonly List<Transform> firePoints = [];
    protected FireState fireState;
    protected float fireCDTimer, fireDurationTimer;

    /// <summary>One for each muzzle, once <see cref="CreateFireGuidingEffects"/> was called; null where the shot has none.</summary>
    protected List<Effect?> fireGuidingEffects = [];

    private readonly List<float> _bulletScales = [];
    private List<Effect?> _flashes = [];
    private float _nextLook;

    /// <summary>How long the cooldown that runs is to be, with all buffs that have shortened it.</summary>
    private float _wholeCooldown;

    protected WeaponCtrlBase(Weapon weapon)
    {
        this.weapon = weapon;
        sight = NewSight();
    }

    protected Unit unit => weapon.unit!;

    protected abstract WeaponSight NewSight();

    public override void OnNew(System.Xml.XmlElement infoNode)
    {
        base.OnNew(infoNode);
        var own = weapon.transform;
        var scale = weapon.bulletApplyModelScale ? weapon.model!.refScale : 0;
        for (var i = 0; i < own.childCount; i++)
        {
            var child = own.Child(i);
            if (child.sceneObject.tag != FirePoint && !child.sceneObject.name.StartsWith(FirePoint, StringComparison.Ordinal))
                continue;
            firePoints.Add(child);
            _bulletScales.Add(scale * child.localScale.X);
        }

        _flashes = CreateEffects("Fire", weapon.fireEffect);
        sight.Begin();
    }

    public override void OnInit()
    {
        fireCDTimer = 0;
        fireDurationTimer = 0;
        fireState = FireState.Ready;
        _nextLook = 0;
        curAttackTarget.SetNone();
        sight.Forget();
    }

    public override void OnFree() => (fireCDTimer, fireDurationTimer) = (0, 0);
    public override void OnValid() => sight.OnValid();
    public override void SetMainTarget(Unit? mainTarget) => sight.SetMainTarget(mainTarget);
    public override void SetMainTarget2(BulletTarget mainTarget) => sight.SetMainTarget(mainTarget);
    public override void SetTarget(int type, Unit? target) => sight.SetTarget(type, target);

    public override void OnUpdate()
    {
        if (unit.isForbidWeapon)
            return;
        OnTimeUpdate(GameTime.deltaTime, GameTime.time);
        if (_nextLook <= 0)
        {
            sight.Look();
            _nextLook += GameTime.LogicUnitTime;
        }
        _nextLook -= GameTime.deltaTime;
    }

    /// <summary>Buffs changed. What shortens the cooldown that runs does so once, however often it is told.</summary>
    /// <param name="resetCD">The shorter cooldown begins anew, unless less is left of the longer one.</param>
    public override void RefreshCooldown(bool resetCD)
    {
        var gain = _wholeCooldown - weapon.cooldownBuffed;
        if (fireCDTimer <= 0 || gain <= 0)
            return;
        fireCDTimer = resetCD ? Math.Min(fireCDTimer, weapon.cooldownBuffed) : Math.Max(0, fireCDTimer - gain);
        _wholeCooldown = weapon.cooldownBuffed;
    }

    /// <param name="late">Seconds that the shot came later than it could: they count for the next one.</param>
    protected void StartCooldown(float late = 0)
    {
        _wholeCooldown = weapon.cooldownBuffed;
        fireCDTimer = _wholeCooldown - late;
    }

    protected abstract void OnTimeUpdate(float deltaTime, float time);

    /// <summary>For weapons that show for a moment where they are about to fire.</summary>
    protected virtual void CreateFireGuidingEffects()
    {
        if (fireGuidingEffects.Count > 0)
            return;
        fireGuidingEffects = CreateEffects("FireGuiding", weapon.fireGuidingEffect);
        foreach (var effect in fireGuidingEffects)
            if (effect != null)
                effect.SetDuration(effect.effectPlayDurationTime, weapon.fireGuidingTime);
    }

    /// <param name="range">Degrees by which it may look past the place.</param>
    public virtual bool IsRoateToward(Transform t, Vector3 dstPos, float range) => VaelDir2D.CalAngle(dstPos - t.position, t.angle) < range;

    protected float GetBulletScale(int muzzle) => _bulletScales.ElementAtOrDefault(muzzle);

    protected void Flash(int muzzle) => _flashes.ElementAtOrDefault(muzzle).Live()?.Play();

    private List<Effect?> CreateEffects(string type, string name) =>
        [.. firePoints.Select(muzzle => name == "" ? null : EffectManager.CreateAttachEffect(type, name, weapon.model!, muzzle))];

    protected List<VirtualBullet> MakeBeams() =>
        [.. firePoints.Select((muzzle, i) => BulletManager.CreateVirtualBullet(weapon.bulletType, GetBulletScale(i), unit, muzzle))
            .Where(beam => beam != null).Select(beam => beam!)];
}
