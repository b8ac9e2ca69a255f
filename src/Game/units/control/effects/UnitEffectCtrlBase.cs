/// <summary>What all controllers share that show how a unit comes and goes.</summary>
public abstract class UnitEffectCtrlBase(Unit unit) : UnitMainCtrl(unit)
{
    /// <summary>Seconds where there is nothing to see.</summary>
    protected const float AtOnce = 0.15f;

    [IsPlayed] protected const string Coming = "ModelAppear", Explosion = "Explode";

    /// <summary>An action that lasts until the ship wakes: no flames, dark windows.</summary>
    [IsPlayed] public const string Asleep = "Asleep";

    private readonly UnitEffectActions _actions = new(unit);
    private (string playKeys, bool withJets)? _morning;
    private bool _sleeps;

    protected Model model => unit.model!;
    protected FlameCtrl jets => unit.flameCtrl;

    public override void OnInit()
    {
        _actions.Reset();
        _sleeps = false;
        _morning = null;
    }

    public override void EffectAction(string actionName, float time, string param, object? data)
    {
        _actions.Play(actionName);
        _sleeps |= actionName == Asleep;
    }

    public override void EffectActionStop(string actionName)
    {
        _actions.Stop(actionName);
        if (actionName != Asleep)
            return;
        _sleeps = false;
        if (_morning is { } known)
            Wake(known.playKeys, known.withJets);
    }

    public override void OnTakeMedicEffect(Unit? caster, Vector3 medicFromPos,
        MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) => ShowHeal(info, realMedicHp);

    public override void OnShieldTakeMedicEffect(Unit? caster, Vector3 medicFromPos,
        MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) => ShowHeal(info, realMedicHp);

    private void ShowHeal(MedicInfo info, int healed)
    {
        if (healed > 0 && info.medicEffect != "")
            model.UseEffect(info.medicEffect);
    }

    /// <summary>Hides all but the hull while the unit appears. Returns the seconds that this takes; 0 without such an effect.</summary>
    protected float Come(Action? onExec = null)
    {
        model.EnableEffect(false);
        jets.EnableEffect(false);
        var coming = model.UseEffect(Coming, "", onExec);
        return coming == null ? 0 : coming.GetPlayDuration();
    }

    /// <summary>For what stays where it is: it appears, then wakes.</summary>
    protected float ComeWithoutJets()
    {
        var time = Come();
        Later(time, () => Wake(withJets: false));
        return time;
    }

    /// <summary>From now on its engines and lights are on, unless it was lost while it came.</summary>
    protected void Wake(string playKeys = "", bool withJets = true)
    {
        if (unit.isInvalid)
            return;
        _morning = _sleeps ? (playKeys, withJets) : null;
        if (_sleeps)
            return;
        if (withJets)
        {
            jets.EnableEffect(true);
            jets.Idle(FlameCtrl.MAIN);
        }

        model.EnableEffect(true);
        model.ResetAllEffect(false, playKeys);
    }

    /// <summary>Leaves without dying. Returns the seconds of its effect, or what is given.</summary>
    protected float GoAway(float otherwise)
    {
        model.StopAllEffect(true);
        jets.Shutdown(FlameCtrl.ALL);
        CloseShield();
        return Seconds(model.UseEffect(Coming, "Disappear"), otherwise);
    }

    /// <summary>A wreck would stop shots with it.</summary>
    protected void CloseShield()
    {
        if (unit.shield != null && unit.shield.IsWork())
            unit.shield.Deactive(false);
    }

    protected static float Seconds(Effect? effect, float otherwise) => effect == null ? otherwise : effect.GetPlayDuration();

    /// <summary>A ship in the lobby has no battle whose timers run.</summary>
    protected void Later(float seconds, Action call)
    {
        if (unit.isOutOfBattle)
            GlobalTimer.DelayCall(unit, seconds, u => Call(u, call));
        else
            BattleTimer.DelayCall(unit, seconds, u => Call(u, call));

        static void Call(Unit unit, Action call)
        {
            if (unit != null)
                call();
        }
    }
}
