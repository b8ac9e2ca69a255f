/// <summary>How towers come, burn and burst.</summary>
public class TowerUnitEffectCtrl(Unit unit) : LargeUnitEffectCtrl(unit)
{
    public override bool enableWreckageState => false;
    public override float OnWreckage() => hullDamage.OnWreckage(WreckSeconds);
}

/// <summary>Great towers leave a wreck. They sleep in the ground, and rise out of it.</summary>
public class RiseHugeTowerUnitEffectCtrl(Unit unit) : TowerUnitEffectCtrl(unit)
{
    private const float RiseTime = 1, Depth = 0.5f;

    /// <summary>What lies in the ground, and the layers that are its own.</summary>
    private readonly List<(SpriteRenderer part, int layer)> _sunk = [];

    private Vector3 _size;

    public override bool enableWreckageState => true;

    public override float OnAppear(string playKeys)
    {
        if (playKeys == "" || playKeys.Contains(Coming) || !playKeys.Contains("Rise"))
            return base.OnAppear(playKeys);

        Sink();
        Rise();
        return RiseTime;
    }

    public override void EffectAction(string actionName, float time, string param, object? data)
    {
        base.EffectAction(actionName, time, param, data);
        if (actionName == Asleep)
            Sink();
    }

    public override void EffectActionStop(string actionName)
    {
        base.EffectActionStop(actionName);
        if (actionName == Asleep)
            Rise();
    }

    public override void OnFree()
    {
        base.OnFree();
        Stand();
    }

    private void Sink()
    {
        if (_sunk.Count > 0)
            return;
        var ground = unit.unitContainer == null ? Const.SortingLayerId_BackgroundBase : unit.unitContainer.model.sortingLayerID;
        foreach (var part in model.GetModelSpriteRenderer())
        {
            _sunk.Add((part, part.sortingLayer));
            part.sortingLayer = ground;
        }

        _size = unit.transform.localScale;
        Show(Depth);
    }

    private void Rise()
    {
        model.EnableEffect(false);
        Tween.Value(Depth, 1, RiseTime, Show).For(unit).Then(() =>
        {
            Stand();
            Wake(withJets: false);
        });
    }

    private void Stand()
    {
        if (_sunk.Count == 0)
            return;
        Show(1);
        foreach (var (part, layer) in _sunk)
        {
            part.sortingLayer = layer;
            PictureLook.Of(part).TakeOff(this);
        }

        _sunk.Clear();
    }

    private void Show(float share)
    {
        unit.transform.localScale = new Vector3(_size.X * share, _size.Y * share, _size.Z);
        foreach (var (part, _) in _sunk)
            PictureLook.Of(part).Wear(this, Cover.Appearing, null, opacity: share);
    }
}

/// <summary>A fortress stays on the field for good, dead or alive.</summary>
public class FortressSuperUnitEffectCtrl(Unit unit) : LargeUnitEffectCtrl(unit)
{
    private const float ExplodeTime = 3;

    public override bool keepWreckageToBattleObject => true;

    public override float OnAppear(string playKeys) => ComeWithoutJets();

    public override float OnLeave(string playKeys, bool isDie)
    {
        if (!isDie)
            return GoAway(otherwise: ExplodeTime);
        model.EnableEffect(false, false);
        model.StopAllEffect(false);
        model.UseEffect(Explosion);
        CloseShield();
        hullDamage.OnDie(2, stays: true);
        return ExplodeTime;
    }

    public override float OnWreckage()
    {
        hullDamage.KeepWreck();
        return WreckSeconds;
    }
}
