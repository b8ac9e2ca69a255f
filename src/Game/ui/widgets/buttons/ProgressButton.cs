/// <summary>A button that shows how something goes on after it was pressed. Nothing else can be touched meanwhile.</summary>
public class ProgressButton : EngineComponent
{
    /// <summary>The bar is full at two thirds of the time: the last moments look as if they were already done.</summary>
    private const float End = 1.5f;

    /// <summary>Only seen while something goes on.</summary>
    public SceneObject goProgress;

    public Image progress;
    public Text title;

    /// <summary>The type of both words.</summary>
    public string labelType = "";

    public string orignLabelKey = "";
    public string progressLabelKey = "";

    public Color progressTextColor = Color.white;

    public override void Awake() => goProgress.isActive = false;

    public void Show(float time, Action? onComplete)
    {
        Switch(isBusy: true);
        Tween.Value(0, End, time, share => progress.fillAmount = share).Ease(Ease.Linear).Unscaled().For(this)
            .OnEnd(() => Switch(isBusy: false)).Then(() => onComplete?.Invoke());
    }

    private void Switch(bool isBusy)
    {
        if (FullScreenBlockController.instance != null)
        {
            if (isBusy)
                FullScreenBlockController.instance.inputBlock.Show();
            else
                FullScreenBlockController.instance.inputBlock.Hide();
        }

        // The dialog may be closed by now; the block must go all the same.
        if (isGone)
            return;
        Get<Button>()!.interactable = !isBusy;
        goProgress.isActive = isBusy;
        title.text = VaelLocalization.GetUI(labelType, isBusy ? progressLabelKey : orignLabelKey);
    }
}
