/// <summary>
/// Held on something until it is ended: the first effect comes after a short delay, the next ones at a steady pace, also while it
/// fades and for that delay longer.
/// </summary>
public abstract class VirtualBulletHeld(VirtualBullet bullet) : VirtualBulletCtrlBase(bullet)
{
    [Value] public float dscDelay = AttackInfo.DSC_DELAY;

    protected readonly TargetPick targetPick = new();
    private float _toStrike, _linger;

    public override bool inDoing => isShown || _linger > 0;

    /// <summary>It plays, or fades out.</summary>
    protected abstract bool isShown { get; }

    protected virtual float pace => AttackInfo.DSC;

    public override void OnInit() => (_toStrike, _linger) = (0, 0);

    protected void Begin() => (_toStrike, _linger) = (dscDelay, dscDelay);

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        // Nobody steers the beams of a dead ship, and one that will rise never tells its skills that it fell. Those of a shot fly on.
        if (unit.isInvalid && transform.IsWithin(unit.transform))
        {
            EndAttack();
            EndMedic();
            _linger = 0;
            return;
        }

        if (!isShown)
        {
            if (_linger <= 0)
                return;
            _linger = Math.Max(0, _linger - deltaTime);
        }
        Follow();
        _toStrike -= deltaTime;
        if (_toStrike > 0)
            return;
        _toStrike += pace;
        Strike();
    }

    /// <summary>Each frame, because both ends move.</summary>
    protected virtual void Follow() { }

    protected abstract void Strike();
}

/// <summary>One that is seen as a beam.</summary>
public abstract class VirtualBulletHeldBeam(VirtualBullet bullet) : VirtualBulletHeld(bullet)
{
    protected F3DBeamPlayer player { get; private set; } = null!;

    protected override bool isShown => player.inDoing;
    public override float growUpTime => player.GrowUpTime;
    public override float growDownTime => Math.Max(player.GrowDownTime, dscDelay);

    public override void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        base.OnNew(model, infoBullet, unit);
        player = PlayerOf(infoBullet);
    }
}

/// <summary>A beam that burns as long as its weapon holds it on a unit.</summary>
public class VirtualBulletF3DBeamDPC(VirtualBullet bullet) : VirtualBulletHeldBeam(bullet)
{
    private AttackInfo _info = null!;
    private BulletTarget _target = null!;

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        if (!target.isTargetUnit || !Reaches(target))
            return false;
        _target = target;
        _info = info;
        if (!Pick(targetPick, target, info.shieldIgnore))
            return false;
        Begin();
        player.Play(targetPick, oneShot: false, distance);
        return true;
    }

    public override void EndAttack() => player.Stop();

    protected override void Follow() => Pick(targetPick, _target, _info.shieldIgnore);

    protected override void Strike() => _info.AttackOn(targetPick, position, unit);
}

/// <summary>Heals as long as it is held.</summary>
public class VirtualBulletF3DMedicLink(VirtualBullet bullet) : VirtualBulletHeldBeam(bullet)
{
    private MedicInfo _info = null!;
    private Unit? _target;

    protected override float pace => _info.dsc;

    public override bool Medic(Unit target, MedicInfo info)
    {
        if (target == null)
            return false;
        _target = target;
        _info = info;
        Follow();
        Begin();
        player.Play(targetPick, oneShot: false, distance);
        return true;
    }

    /// <summary>What fades heals no more, or the ship would get a second for nothing.</summary>
    public override void EndMedic()
    {
        player.Stop();
        _target = null;
    }

    private float depth => unit.boundRadius2 * 0.15f;

    protected override void Follow()
    {
        if (_target == null)
            return;
        if (!targetPick.PickAppointed(_target, position, up, distance, ignoreShield: true))
            targetPick.From(_target, position.Flat());
        targetPick.OffsetOnDir(up.Flat(), depth);
    }

    protected override void Strike()
    {
        if (_target != null)
            _info.MedicOn(_target, position, unit, true);
    }
}
