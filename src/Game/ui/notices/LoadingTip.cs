/// <summary>Something worth knowing, for whoever waits longer than a moment. While the wait goes on, another follows.</summary>
public class LoadingTip : EngineComponent
{
    private const float Moment = 1, ReadingTime = 7, FadeTime = 0.4f;

    /// <summary>Goes on from wait to wait, so that nobody reads the same again and again.</summary>
    private static int _number = ViewRandom.Range(0, 100);

    public Text text;
    public CanvasGroup group;

    private float _left;

    public override void OnEnable()
    {
        Tween.Stop(group);
        group.alpha = 0;
        _left = Moment;
    }

    public override void Update()
    {
        _left -= EngineTime.unscaledDeltaTime;
        if (_left > 0)
            return;
        _left = ReadingTime;
        text.text = Next();
        group.alpha = 0;
        Tween.Fade(group, 1, FadeTime).Unscaled();
    }

    private static string Next()
    {
        var count = 0;
        while (VaelLocalization.GetNullIfNull(VaelLocalization.UI, "LoadingTip", $"Tip{count + 1}") != null)
            count++;
        if (count == 0)
            return "";
        _number = _number % count + 1;
        return VaelLocalization.GetUI("LoadingTip", $"Tip{_number}");
    }
}
