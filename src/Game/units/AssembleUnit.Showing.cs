/// <summary>How a ship unfolds before the player's eyes.</summary>
public abstract partial class AssembleUnit
{
    [IsPlayed] private const string Unfold = "ZhanKai";

    /// <param name="showZhanKaiAnim">It unfolds, after so many seconds.</param>
    public void UnitHideFlag_Show(bool showZhanKaiAnim, float zhanKaiAnimDelay)
    {
        if (!BeginToShow())
            return;
        SetLayer(0);
        model!.EnableEffect(true);
        if (!showZhanKaiAnim)
        {
            Unfolded();
            model.UseAnim("Idle");
            return;
        }

        model.ResetAllEffect(false, "StateZhanKaiClose");
        model.UseEffect(Unfold, EffectUnfold.Folded);
        GlobalTimer.RemoveTimer(this);
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay, static u =>
        {
            u.model.Live()?.StopAllEffect(false);
            u.model.Live()?.UseEffect(Unfold, EffectUnfold.Folded);
        });
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 0.3f, static u =>
        {
            u.model.Live()?.UseEffect(Unfold);
            u.model.Live()?.UseAnim(Unfold);
            ZTAudioPlayer.PlayOneShot(ZTAudio.UnitZhanKai1);
        });
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 1.05f, static _ => ZTAudioPlayer.PlayOneShot(ZTAudio.UnitZhanKai2));
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 2.3f, static u => u.Unfolded());
    }

    public void UnitHideFlag_Hide()
    {
        if (!BeginToHide())
            return;
        GlobalTimer.RemoveTimer(this);
        model.Live()?.effectPlays.GetValueOrDefault(Unfold).Live()?.Stop();
        SetLayer(LayerManager.HiddenLayer);
        ShowLights(false);
        model.Live()?.UseAnim("Idle");
    }

    /// <summary>Lets somebody look at the ship as it will be, while it may still unfold.</summary>
    public void ShowUnfolded(Action look)
    {
        if (model.Live()?.effectPlays.GetValueOrDefault(Unfold).Live() is EffectUnfold unfolding)
            unfolding.WithGunsOut(look);
        else
            look();
    }

    private void Unfolded()
    {
        model.Live()?.ResetAllEffect(false, "StateZhanKaiOpen");
        flameCtrl.EnableEffect(true);
        flameCtrl.Idle(FlameCtrl.MAIN);
    }

    private void SetLayer(int layer)
    {
        foreach (var part in allParts)
            if (part.partType is PartType.MainFrame or PartType.Weapon)
                SetLayer(part.sceneObject, layer);
    }
}
