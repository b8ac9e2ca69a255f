/// <summary>A blast: it stands where it was made, strikes everything around it once, and ends with its effect.</summary>
public class BulletAOE(Bullet bullet) : BulletCtrlBase(bullet)
{
    [IsPlayed] private const string Blast = "Attack";

    private const float TAKE_ATTACK_DELAY = 0.15f;
    private const float LifeWithoutEffect = 0.25f;

    /// <summary>A larger blast looks no larger.</summary>
    [Value] public float maxRenderSize = 10;

    /// <summary>Kept for the tables. The effect itself shakes the camera.</summary>
    [Value] public bool shake;

    private bool _attacked;

    protected virtual int Mask => LayerManager.GetOppMask(playerId, UnitType.All);
    protected virtual float EffectSize => Math.Min(attackInfo.aoeRadius, maxRenderSize);

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _attacked = false;
        pickMask = Mask;
    }

    public override void OnValid()
    {
        var (life, strike) = (LifeWithoutEffect, TAKE_ATTACK_DELAY);
        if (model.PlayEffect(Blast).Live() is { } effect)
        {
            if (EffectSize > 0)
                effect.transform.localScale = new Vector3(EffectSize);
            life = effect.effectPlayDurationTime;
            strike = effect.effectPlayDurationTime * 0.1f;
        }
        BattleTimer.DelayCall(this, strike, static blast => blast.Strike());
        BattleTimer.DelayCall(this, life, static blast => blast.Free());
    }

    public override void OnFree() => BattleTimer.RemoveTimer(this);

    private void Strike()
    {
        if (_attacked)
            return;
        _attacked = true;
        TargetPickMany.QuickPickCircleAndAttack(position, attackInfo.aoeRadius, pickMask, attackInfo, fromUnit);
    }
}

/// <summary>Knows neither friend nor foe.</summary>
public class BulletAOENuclear(Bullet bullet) : BulletAOE(bullet)
{
    protected override int Mask => LayerManager.ALL_UNIT_ALL_LAYER_MASH;
    protected override float EffectSize => 0;
}

/// <summary>Its skill sets it there and lets it go off later.</summary>
public class BulletAOENuclearHeld(Bullet bullet) : BulletAOENuclear(bullet)
{
    public override void OnValid() { }

    public override void Call(string method, object? data = null)
    {
        if (method == "OnStartCast")
            base.OnValid();
    }
}
