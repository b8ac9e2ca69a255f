/// <summary>A part is worked on: sparks gather, the ring fills, swells and rings. Nothing can be touched until it is seen.</summary>
public static class PartForging
{
    /// <param name="page">Where it is seen: without it nothing goes on.</param>
    public static void Play(EngineComponent page, Image ring, Image icon, ParticleSystem gather, ParticleSystem burst, Action onDone)
    {
        FullScreenBlockController.instance.Live()?.inputBlock.Show();
        gather.Play();
        At(0.07f, () => ZTAudioPlayer.PlayOneShot(ZTAudio.StarUp));
        Tween.Fade(icon, 1, 0.25f).From(0.2f).For(page).Unscaled();
        Tween.Fill(ring, 1, 0.5f).From(0).For(page).Unscaled().Then(() =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIDriverInstall);
            burst.Play();
            Swell(ring, 1.2f);
            Swell(icon, 1.1f);
        });
        At(0.75f, () =>
        {
            FullScreenBlockController.instance.Live()?.inputBlock.Hide();
            onDone();
        });

        void At(float seconds, Action call) => Tween.After(seconds, call).For(page).Unscaled();

        void Swell(Image image, float size) => Tween.Scale(image.transform, size, 0.0625f).For(page).Unscaled()
            .Then(() => Tween.Scale(image.transform, 1, 0.0625f).For(page).Unscaled());
    }
}
