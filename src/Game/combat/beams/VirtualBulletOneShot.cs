/// <summary>One flash that strikes in the middle of its time.</summary>
public abstract class VirtualBulletOneShot(VirtualBullet bullet) : VirtualBulletCtrlBase(bullet)
{
    protected F3DBeamPlayer player { get; private set; } = null!;
    protected AttackInfo info { get; private set; } = null!;
    protected BulletTarget target { get; private set; } = null!;

    public override bool inDoing => player.inDoing;
    public override float oneShotTime => player.OneShotTime;
    public override float growUpTime => player.GrowUpTime;
    public override float playTime => player.PlayDuration;
    public override float growDownTime => player.GrowDownTime;

    public override void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        base.OnNew(model, infoBullet, unit);
        player = PlayerOf(infoBullet);
    }

    /// <summary>A beam that is put away no longer strikes.</summary>
    public override void OnFree() => BattleTimer.RemoveTimer(this);

    public override void OnDelete() => BattleTimer.RemoveTimer(this);

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        this.target = target;
        this.info = info;
        return true;
    }

    protected void StrikeLater() => BattleTimer.DelayCall(this, player.OneShotTime / 2, static beam => beam.Strike());

    protected abstract void Strike();
}

/// <summary>At one target.</summary>
public class VirtualBulletF3DBeam(VirtualBullet bullet) : VirtualBulletOneShot(bullet)
{
    [Value, RefersTo(typeof(DefineEffectStyle), group = "Hit")] public string hitEffect = "";

    private readonly TargetPick _targetPick = new();

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        if (!Reaches(target))
            return false;
        base.Attack(target, info);
        if (!Pick(_targetPick, target, info.shieldIgnore))
            return false;
        player.Play(_targetPick, oneShot: true, distance);
        if (_targetPick.pickedAndValid)
            StrikeLater();
        if (hitEffect != "")
            EffectManager.CreateHitEffect(_targetPick.isOnShield, hitEffect, model, new Vector3(_targetPick.point, 0), _targetPick.transformPicked);
        return true;
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (inDoing && target.vaild)
            Pick(_targetPick, target, info.shieldIgnore);
    }

    protected override void Strike() => info.AttackOn(_targetPick, position, unit);
}

/// <summary>Goes through everything in its way. A shield stands in for its own ship alone.</summary>
public class VirtualBulletF3DBeamRayPierce(VirtualBullet bullet) : VirtualBulletOneShot(bullet)
{
    /// <summary>Half of its width.</summary>
    [Value] public float size;

    public override bool Attack(BulletTarget target, AttackInfo info)
    {
        base.Attack(target, info);
        player.Play(null, oneShot: true, distance);
        StrikeLater();
        return true;
    }

    protected override void Strike() =>
        TargetPickMany.PickRayAndAttack(position, size, up, distance, LayerManager.GetOppMask(unit.playerId, UnitType.LvSmall | UnitType.LvLarge), info, unit);
}
