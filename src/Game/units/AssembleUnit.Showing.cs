/// <summary>Ships that wait in the lobby, unseen, until a screen shows them.</summary>
public abstract partial class AssembleUnit
{
    private const float GunTime = 0.6f, GunPause = 0.12f;

    private bool _isShown;

    private IEnumerable<Part> guns => allParts.Where(part => part.partType == PartType.Weapon);

    /// <param name="showZhanKaiAnim">It unfolds, after so many seconds.</param>
    public void UnitHideFlag_Show(bool showZhanKaiAnim, float zhanKaiAnimDelay)
    {
        if (unitHideFlag != UnitHideFlag.Hide || _isShown || model == null)
            return;
        _isShown = true;
        SetLayer(0);
        model.EnableEffect(true);
        if (!showZhanKaiAnim)
        {
            Unfolded();
            model.UseAnim("Idle");
            return;
        }

        model.ResetAllEffect(false, "StateZhanKaiClose");
        SpreadGuns(zhanKaiAnimDelay + 0.3f);
        GlobalTimer.RemoveTimer(this);
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay, static u => u.model.Live()?.StopAllEffect(false));
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 0.3f, static u =>
        {
            u.model.Live()?.UseAnim("ZhanKai");
            ZTAudioPlayer.PlayOneShot(ZTAudio.UnitZhanKai1);
        });
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 1.05f, static _ => ZTAudioPlayer.PlayOneShot(ZTAudio.UnitZhanKai2));
        GlobalTimer.DelayCall(this, zhanKaiAnimDelay + 2.3f, static u => u.Unfolded());
    }

    public void UnitHideFlag_Hide()
    {
        if (!UnitHideFlag_IsShown())
            return;
        _isShown = false;
        GlobalTimer.RemoveTimer(this);
        foreach (var gun in guns)
        {
            Tween.Stop(gun.transform);
            gun.transform.localScale = Vector3.One;
        }

        SetLayer(LayerManager.HiddenLayer);
        ShowLights(false);
        model.Live()?.UseAnim("Idle");
    }

    public bool UnitHideFlag_IsShown() => unitHideFlag == UnitHideFlag.Hide && _isShown;

    /// <summary>They come out of the hull one after another, from the bow to the stern.</summary>
    private void SpreadGuns(float delay)
    {
        foreach (var gun in guns.OrderByDescending(part => transform.ToLocal(part.transform.position).Y))
        {
            Tween.Scale(gun.transform, 1, GunTime).From(0).Ease(Ease.OutBack).Delay(delay);
            delay += GunPause;
        }
    }

    private void Unfolded()
    {
        model.Live()?.ResetAllEffect(false, "StateZhanKaiOpen");
        flameCtrl.EnableEffect(true);
        flameCtrl.Idle(FlameCtrl.MAIN);
    }

    private void ShowLights(bool yes)
    {
        model.Live()?.EnableEffect(yes);
        flameCtrl.EnableEffect(yes);
    }

    private void SetLayer(int layer)
    {
        foreach (var part in allParts)
            if (part.partType is PartType.MainFrame or PartType.Weapon)
            {
                part.sceneObject.layer = layer;
                for (var i = 0; i < part.transform.childCount; i++)
                    part.transform.Child(i).sceneObject.layer = layer;
            }
    }
}
