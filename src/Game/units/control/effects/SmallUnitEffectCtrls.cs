/// <summary>How middle ships come and go.</summary>
public class MiddleUnitEffectCtrl(Unit unit) : UnitEffectCtrlBase(unit)
{
    private const float LeaveTime = 0.25f;

    public override float OnAppear(string playKeys) => Appear(null);

    public override float OnLeave(string playKeys, bool isDie)
    {
        if (!isDie)
            return GoAway(otherwise: LeaveTime);
        model.UseEffect(Explosion);
        return LeaveTime;
    }

    /// <summary>It is awake before it is quite there.</summary>
    protected float Appear(Action? onExec)
    {
        var time = Come(onExec);
        Later(time * 0.6f, () => Wake());
        return time * 0.5f;
    }
}

/// <summary>Fighters come flying, and burn before they burst.</summary>
public class SmallUnitEffectCtrl(Unit unit) : MiddleUnitEffectCtrl(unit)
{
    private const float BurnTime = 0.75f;

    [IsPlayed] private const string Burning = "Burn";

    public override float OnAppear(string playKeys) => Appear(() =>
    {
        jets.EnableEffect(true);
        jets.Thrust(FlameCtrl.MAIN);
        model.EnableEffect(true);
    });

    public override float OnLeave(string playKeys, bool isDie)
    {
        if (!isDie)
            return base.OnLeave(playKeys, false);
        model.UseEffect(Burning);
        return BurnTime;
    }

    public override void OnFree()
    {
        if (unit.isDie)
            model.UseEffect(Explosion);
    }
}

/// <summary>How mines and rocks come, wear their wounds and burst. Their wrecks are gone at once.</summary>
public class MineUnitEffectCtrl(Unit unit) : UnitEffectCtrlBase(unit)
{
    private const float BurstTime = 0.25f;

    private readonly UnitHullDamageCtrl _hullDamage = new(unit);

    public override bool enableWreckageState => true;

    public override void OnValid() => _hullDamage.OnValid();
    public override void OnUpdate() => _hullDamage.OnUpdate();
    public override void OnFree() => _hullDamage.OnFree();

    public override float OnAppear(string playKeys) => ComeWithoutJets();

    public override float OnLeave(string playKeys, bool isDie)
    {
        if (!isDie)
        {
            var time = GoAway(otherwise: AtOnce);
            _hullDamage.OnGoAway();
            return time;
        }

        var burst = model.UseEffect(Explosion);
        if (!_hullDamage.OnDie(BurstTime))
            return AtOnce;
        model.EnableChildModel(false, false);
        model.EnableEffect(false);
        return burst == null ? AtOnce : BurstTime;
    }
}
