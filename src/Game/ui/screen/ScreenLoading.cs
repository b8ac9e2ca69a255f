/// <summary>The way back to the start of the game, from wherever it is. Scenes that hold this cover the change with a short loading screen.</summary>
public class ScreenLoading : EngineComponent
{
    private const string StartScene = "ZTFirstLoading";

    public static ScreenLoading? instance;

    public Image imageProgressBar;
    public Text textProgress;
    public Image imageBG;

    /// <summary>Slides up to its place.</summary>
    public SceneObject panelLoading;

    private float _panelHeight;

    /// <param name="async">Behind the loading screen, if there is one.</param>
    public static void GotoFirstLoading(bool async = true)
    {
        ZTFirstLoadingUIPanel.Close();
        VaelLuaClient.instance.Live()?.Tell("Battle.Abandon");
        if (!async || instance == null)
        {
            Scenes.Load(StartScene);
            return;
        }

        instance.sceneObject.isActive = true;
        instance.Show();

        // The old scene must be covered before it goes.
        Tween.After(0.2f, () => Scenes.Load(StartScene)).Unscaled();
    }

    public override void Awake()
    {
        instance = this;
        _panelHeight = panelLoading.rect!.anchoredPosition.Y;
        sceneObject.isActive = false;
    }

    public void Show()
    {
        ShowProgress(0);
        Tween.SlideY(panelLoading.rect!, _panelHeight, 0.1f).From(0).Unscaled();
        Tween.Fade(imageBG, 1, 0.15f).From(0).Delay(0.05f).Unscaled();
        Tween.Value(0, 1, 0.2f, ShowProgress).Delay(0.1f).Unscaled().For(this);
    }

    private void ShowProgress(float share)
    {
        imageProgressBar.fillAmount = share;
        textProgress.text = $"{share * 100:f0}%";
    }
}
