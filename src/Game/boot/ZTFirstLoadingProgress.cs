using static ZTFirstLoadingState;

/// <summary>Shows the player how far the start has come, or what went wrong.</summary>
public class ZTFirstLoadingProgress : EngineComponent
{
    public Image imageProgressBarL;

    /// <summary>For a bar that grows to both sides.</summary>
    public Image? imageProgressBarR;

    public SceneObject goProgressBar;
    public Text textState;

    public override void Update()
    {
        float? shown = state switch
        {
            State_OK => 1,
            State_BasicInit or State_URUpdate or State_UserLogin when progress >= 0 => progress,
            _ => null,
        };
        imageProgressBarL.fillAmount = shown ?? 0;
        if (imageProgressBarR != null)
            imageProgressBarR.fillAmount = shown ?? 0;
        goProgressBar.isActive = shown is not null;
        // A failure has its own window.
        textState.text = isGameStartError ? "" : shown is { } share ? $"{stateDesc}{share * 100:f0}%" : stateDesc;
    }
}
