/// <summary>A weapon that follows the nearest foe and fires at it, by what its kind says.</summary>
public sealed class ShowGun : EngineComponent
{
    /// <summary>
    /// Speed 0 marks a beam, which stays on the gun instead of flying. Pause is the seconds between
    /// salvos; damage counts per hit, and for a beam per bite in Burn.
    /// </summary>
    private static readonly Dictionary<string, (string shot, float speed, float pause, int salvo, float damage, string sound)> _kinds = new()
    {
        ["TwinCannon"] = ("Bullet/Shell", 62, 1.6f, 2, 210, "Cannon"),
        ["Needler"] = ("Bullet/Needle", 85, 0.9f, 4, 35, "Needler"),
        ["RailGun"] = ("Bullet/Slug", 170, 3.2f, 1, 520, "RailGun"),
        ["MissileRack"] = ("Bullet/Missile", 30, 5, 4, 230, "MissileLaunch"),
        ["Flak"] = ("Bullet/Shell", 70, 0.7f, 2, 40, "Flak"),
        ["TorpedoTube"] = ("Bullet/Torpedo", 20, 7, 2, 900, "TorpedoLaunch"),
        ["ArcCoil"] = ("Bullet/Lightning", 0, 1.7f, 1, 60, "ArcCoil"),
        ["BeamLance"] = ("Bullet/Beam", 0, 3.5f, 1, 45, "BeamStart"),
    };

    private (string shot, float speed, float pause, int salvo, float damage, string sound) _kind;
    private ShowShip _owner = null!;
    private ShowShip? _target;
    private Color _color;
    private List<Transform> _muzzles = [];
    private readonly Dictionary<Transform, Effect> _flashes = [];
    private float _pause;
    /// <summary>
    /// Shots still to come in this salvo, and shots fired so far, which choose the muzzle.
    /// </summary>
    private int _left, _shots;
    private F3DBeamPlayer? _beam;
    /// <summary>
    /// Shared with the beam: Play receives this object, and Burn keeps it up to date.
    /// </summary>
    private readonly TargetPick _pick = new();
    private float _burn;

    /// <summary>
    /// The kind must be in the table, or this throws. The gun starts disabled and does nothing
    /// until it is enabled from elsewhere.
    /// </summary>
    public static void Add(Model weapon, ShowShip owner, Color color, string kind)
    {
        var gun = weapon.sceneObject.Add<ShowGun>();
        (gun._owner, gun._color, gun._kind, gun._muzzles) = (owner, color, _kinds[kind], weapon.FindPoints("FirePoint"));
        (gun._pause, gun.enabled) = (EngineRandom.Range(0.3f, 2.5f), false);
    }

    /// <summary>
    /// Stops the beam along with the gun, which no longer aims it.
    /// </summary>
    public override void OnDisable() => _beam.Live()?.Stop();

    public override void Update()
    {
        if (_target == null || !_target.isAlive)
            _target = BattleShow.Foe(_owner);
        if (_target == null)
        {
            _beam.Live()?.Stop();
            return;
        }

        var way = (_target.transform.position - transform.position).Flat();
        // Goes part of the way each frame, a twelfth at 60 frames a second, so the turn is quick
        // at first and then eases. The cap at 1 prevents overshooting in a long frame.
        transform.up = Vector2.Lerp(transform.up, way.Direction(), Math.Min(1, EngineTime.deltaTime * 5)).Direction();
        // Comes before the pause is checked, because a beam goes on burning while the gun waits.
        if (_kind.speed == 0)
            Burn();
        _pause -= EngineTime.deltaTime;
        if (_pause > 0)
            return;

        if (_left == 0)
            _left = _kind.salvo;
        Fire();
        // A Needler fires four shots 0.12 seconds apart, then waits 0.72 to 1.17 seconds.
        _pause = --_left > 0 ? 0.12f : _kind.pause * EngineRandom.Range(0.8f, 1.3f);
        // Chosen anew only between salvos, so that a salvo stays on one foe unless that one dies.
        if (_left == 0)
            _target = BattleShow.Foe(_owner);
    }

    private void Fire()
    {
        // Takes the muzzles in turn: with two of them 0, 1, 0, 1. The weapon needs at least one.
        var muzzle = _muzzles[_shots++ % _muzzles.Count];
        ZTAudioPlayer.PlayBattle(_kind.sound);
        if (_kind.speed == 0)
        {
            // Made at the first shot and then reused; each time it is hung on the muzzle whose
            // turn it is.
            _beam ??= Shot(muzzle).Get<F3DBeamPlayer>()!;
            _beam.transform.SetParent(muzzle);
            (_beam.transform.localPosition, _beam.transform.localAngle) = (Vector3.Zero, 0);
            _beam.Play(_pick, oneShot: true, 90);
            return;
        }

        // One flash per muzzle, created when first needed and replayed later. Beams have returned
        // before this.
        if (!_flashes.TryGetValue(muzzle, out var flash))
            _flashes[muzzle] = flash = EffectManager.CreateAttachEffect("Fire", _kind.damage < 100 ? "Small" : "Default", Get<Model>()!, muzzle)!;
        flash.Play();
        ShowShot.Fly(Shot(muzzle), _owner, _target!, _kind.speed, _kind.damage);
    }

    /// <summary>A beam holds on to its target, and eats into it.</summary>
    private void Burn()
    {
        if (_beam == null || !_beam.inDoing)
            return;
        _pick.From(_target!.unit, transform.position.Flat());
        // Set after From, so that the point from AimAt is the one that counts.
        _pick.point = _target.AimAt(transform.position.Flat());
        // Points straight at the hit point, over the eased turn made in Update, so that the beam
        // doesn't trail behind.
        transform.up = _pick.point - transform.position.Flat();
        _burn += EngineTime.deltaTime;
        // Damage falls in bites at least 0.12 seconds apart, independent of the frame rate: a
        // BeamLance with 45 does at most 375 a second.
        if (_burn < 0.12f)
            return;
        _burn = 0;
        _target.TakeHit(_pick.point, _kind.damage, _beam.Get<Model>()!);
    }

    /// <summary>
    /// Starts at the muzzle but takes the gun's angle, which is the one that is aimed.
    /// </summary>
    private Model Shot(Transform muzzle)
    {
        var shot = Model.CreateModel(_kind.shot, _owner.model.faction, _owner.model.style, _color, 0, 0, 0, null)!;
        (shot.transform.position, shot.transform.angle) = (muzzle.position, transform.angle);
        return shot;
    }
}

/// <summary>A shot on its way. Missiles turn after their target.</summary>
public sealed class ShowShot : EngineComponent
{
    private ShowShip _owner = null!, _target = null!;
    private Model _model = null!;
    private FlameCtrl? _flames;
    private float _speed, _damage, _age;

    /// <summary>
    /// A model with a flame becomes a guided missile; without one _flames stays null, and Update
    /// lets the shot fly straight.
    /// </summary>
    public static void Fly(Model model, ShowShip owner, ShowShip target, float speed, float damage)
    {
        var shot = model.sceneObject.Add<ShowShot>();
        (shot._model, shot._owner, shot._target, shot._speed, shot._damage) = (model, owner, target, speed, damage);
        if (!FlameCtrl.HasFlameChild(model.transform))
            return;
        // Scatters the start by up to 50 degrees, so that a salvo fans out before it closes in.
        model.transform.angle += EngineRandom.Range(-50f, 50);
        shot._flames = new FlameCtrl();
        shot._flames.AddEffect(model.transform, model);
        shot._flames.Thrust(FlameCtrl.MAIN);
    }

    public override void Update()
    {
        _age += EngineTime.deltaTime;
        // When its target dies, a missile keeps its last course.
        if (_flames is not null && _target.isAlive)
        {
            var wanted = Transform.HeadingOf((_target.transform.position - transform.position).Flat());
            // The turning rate grows with age, from 60 degrees a second at launch to 180 after two
            // seconds, so missiles don't circle their target for long.
            transform.angle = EngineMath.MoveTowardsAngle(transform.angle, wanted, EngineTime.deltaTime * (60 + _age * 60));
        }

        var from = transform.position.Flat();
        var to = from + transform.up * _speed * EngineTime.deltaTime;
        transform.position = to.WithDepth(0);
        // Any foe in the way is hit, not just the target; ships of the owner's faction are passed
        // through. The return lets one shot hit only one ship.
        foreach (var ship in BattleShow.ships)
            if (ship.isAlive && ship.model.faction != _owner.model.faction && ship.IsHit(to))
            {
                ship.TakeHit(to, _damage, _model);
                sceneObject.Destroy();
                return;
            }

        // Ends shots that met nothing; a shell with speed 62 has then flown about 310.
        if (_age > 5)
            sceneObject.Destroy();
    }
}
