/// <summary>What lies behind the screens of the start: it makes room for each of the three kinds of them.</summary>
public class ZTFirstLoadingBackgroundController : EngineComponent
{
    public SceneObject? goStage1;
    public SceneObject? goStage2;
    public SceneObject? goStage3;

    /// <summary>Music of its own.</summary>
    public AudioSource? audioSource;

    public int bgStage { get; private set; } = 1;

    public void MC_Stage1() => Show(1);
    public void MC_Stage2() => Show(2);
    public void MC_Stage3() => Show(3);

    public void MC_OptionLoaded()
    {
        VaelLog.Info("ZTFirstLoadingBackgroundController.MC_OptionLoaded");
        if (audioSource != null)
            audioSource.mute = !SystemOptionHelper.musicEnable;
    }

    private void Show(int stage)
    {
        VaelLog.Info($"ZTFirstLoadingBackgroundController.MC_Stage{stage}");
        bgStage = stage;
        foreach (var (i, shown) in new[] { goStage1, goStage2, goStage3 }.Index())
            if (shown != null)
                shown.isActive = i + 1 == stage;
    }
}
