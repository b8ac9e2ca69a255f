// The ring fills, swells and rings. The star is there from the beginning; nothing can be touched until it is seen.
public partial class MessageBoxPartStarUp
{
    private void StarUp()
    {
        var request = record.DTRL_StarUp(_costs);
        if (request is null or { isError: true })
        {
            ShowNext();
            return;
        }

        FullScreenBlockController.instance.Live()?.inputBlock.Show();
        SetForging(true);
        part.SetStar(record.star);
        if (part.unit != null)
            part.unit.Recalc();
        else
            part.RecalcSinglePartForShow();

        At(0.07f, () => ZTAudioPlayer.PlayOneShot(ZTAudio.StarUp));
        Tween.Fade(imageCreateIcon, 1, 0.25f).From(0.2f).For(this).Unscaled();
        Tween.Fill(imageCreateProgess, 1, 0.5f).From(0).For(this).Unscaled().Then(() =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIDriverInstall);
            Swell(imageCreateProgess, 1.2f);
            Swell(imageCreateIcon, 1.1f);
        });
        At(0.75f, () =>
        {
            SetForging(false);
            FullScreenBlockController.instance.Live()?.inputBlock.Hide();
            _onStarUp?.Invoke();
            ShowNext();
        });
    }

    private void At(float seconds, Action call) => Tween.After(seconds, call).For(this).Unscaled();

    private void Swell(Image image, float size) => Tween.Scale(image.transform, size, 0.0625f).For(this).Unscaled()
        .Then(() => Tween.Scale(image.transform, 1, 0.0625f).For(this).Unscaled());

    private void SetForging(bool isForging)
    {
        buttonCancel.isActive = buttonStarUp.sceneObject.isActive = !isForging;
        foreach (var sparks in (ReadOnlySpan<ParticleSystem?>)[particleGather, particleGold])
            if (sparks != null)
            {
                if (isForging)
                    sparks.Play();
                else
                    sparks.Stop();
            }
    }
}
