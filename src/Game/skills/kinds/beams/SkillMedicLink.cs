/// <summary>A green beam that repairs another ship, once a second.</summary>
public abstract class SkillMedicLink : Skill
{
    [IsPlayed] protected const string Action = "MFHpRecover";

    [Value, RefersTo(typeof(InfoBullet))] public string bullet = "MendLink";

    // For the whole cast.
    [Value(grows = true)] public float hpRecoverFinal;
    [Value(grows = true)] public int hpAddExtra;

    protected Unit? target { get; private set; }
    protected bool isLinked { get; private set; }

    private VirtualBullet? _beam;
    private Transform _muzzle = null!;
    private GivenBuff _sign;

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        _muzzle = new SceneObject("BasicMedicLinkPoint", unit.transform).transform;
        _muzzle.localPosition = default;
        _muzzle.localAngle = 0;
        _beam = BulletManager.CreateVirtualBullet(bullet, 1, unit, _muzzle);
    }

    public override void OnInit()
    {
        medicInfo = SkillMedicInfoLoader.CreateRepair(this, hpRecoverFinal + hpAddExtra);
        _beam.Live()?.Init();
    }

    public override void OnDelete()
    {
        _beam.Live()?.Free();
        _muzzle.Live()?.sceneObject.Destroy();
    }

    protected void Link(Unit? other)
    {
        if (other == null || !other.isAlive)
            return;
        target = other;
        isLinked = true;
        Point(other);
        other.EffectAction(Action);
        _sign = new GivenBuff(Buff.CreateAndAdd2(other, this, nameof(BuffForShow), name, BuffGetMode.Special, StateGetLeftTime()));
    }

    protected void Unlink()
    {
        _beam.Live()?.bulletCtrl.EndMedic();
        _sign.TakeBack();
        if (target != null)
            target.EffectActionStop(Action);
        target = null;
        isLinked = false;
    }

    protected void Point(Unit other)
    {
        var way = other.position - unit.position;
        _muzzle.angle = VaelDir2D.DirToAngle(way);
        _muzzle.position = unit.position + new Vector3(_muzzle.up * (unit.boundRadius2 * 0.8f), 0);

        // Now, or again: it goes out while its ship lies dead, and the ship may rise.
        if (_beam.Live() is { bulletCtrl.inDoing: false } beam)
            beam.bulletCtrl.Medic(other, medicInfo!);
    }
}

/// <summary>One ship, however far it flies meanwhile.</summary>
public class SkillBasicMedicLink : SkillMedicLink
{
    public override void OnStartCast() => Link(curTargetFinder?.GetUnit());

    public override bool OnCasting()
    {
        if (target == null || !target.isAlive)
            return false;
        Point(target);
        return true;
    }

    public override void OnEndCast() => Unlink();
}

/// <summary>The ship itself and the most hurt friend nearby; another one when that is lost.</summary>
public class SkillDualMedicLink : SkillMedicLink
{
    private const float SearchPause = 0.5f;

    private GivenBuff _ownSign;
    private SecondBeat _beat;
    private float _toSearch;

    public override void OnStartCast()
    {
        _toSearch = 0;
        _beat = new SecondBeat(duration);
        Link(curTargetFinder?.GetUnit());
        _ownSign = new GivenBuff(Buff.CreateAndAdd2(unit, this, nameof(BuffForShow), name, BuffGetMode.Special, duration));
        unit.EffectAction(Action);
    }

    public override bool OnCasting()
    {
        if (_beat.Next(GameTime.deltaTime))
            medicInfo!.MedicOn(unit, unit.position, unit);

        if (!isLinked)
        {
            _toSearch -= GameTime.deltaTime;
            if (_toSearch <= 0)
                Link(SkillTargetSelfAndOurLowestHpRecover.FindTarget(unit, castDistance));
        }
        else if (target == null || !target.isAlive || IsTooFar(target))
        {
            Unlink();
            _toSearch = SearchPause;
        }
        else
            Point(target);
        return true;
    }

    public override void OnEndCast()
    {
        Unlink();
        _ownSign.TakeBack();
        unit.EffectActionStop(Action);
    }

    private bool IsTooFar(Unit friend)
    {
        var reach = castDistance + friend.boundRadius2 + unit.boundRadius2;
        return VaelDir2D.DistanceSqr(friend.position.Flat(), unit.position.Flat()) > reach * reach;
    }
}
