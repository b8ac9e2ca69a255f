/// <summary>How towers come, burn and burst.</summary>
public class TowerUnitEffectCtrl(Unit unit) : LargeUnitEffectCtrl(unit)
{
    public override bool enableWreckageState => false;
    public override float OnWreckage() => hullDamage.OnWreckage(WreckSeconds);
}

/// <summary>Great towers leave a wreck, and can rise out of the ground.</summary>
public class RiseHugeTowerUnitEffectCtrl(Unit unit) : TowerUnitEffectCtrl(unit)
{
    private const float RiseTime = 1, Depth = 0.5f;

    public override bool enableWreckageState => true;

    public override float OnAppear(string playKeys)
    {
        if (playKeys == "" || playKeys.Contains(Coming) || !playKeys.Contains("Rise"))
            return base.OnAppear(playKeys);

        var parts = model.GetModelSpriteRenderer();
        var layers = parts.ConvertAll(p => p.sortingLayer);
        var size = unit.transform.localScale;
        var ground = unit.unitContainer == null ? Const.SortingLayerId_BackgroundBase : unit.unitContainer.model.sortingLayerID;
        parts.ForEach(p => p.sortingLayer = ground);
        model.EnableEffect(false);
        Show(Depth);
        Tween.Value(Depth, 1, RiseTime, Show).For(unit).Then(() =>
        {
            Show(1);
            for (var i = 0; i < parts.Count; i++)
            {
                parts[i].sortingLayer = layers[i];
                PictureLook.Of(parts[i]).TakeOff(this);
            }

            Wake(withJets: false);
        });
        return RiseTime;

        void Show(float share)
        {
            unit.transform.localScale = new Vector3(size.X * share, size.Y * share, size.Z);
            parts.ForEach(p => PictureLook.Of(p).Wear(this, Cover.Appearing, null, opacity: share));
        }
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
