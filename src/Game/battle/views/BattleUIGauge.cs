/// <summary>One bar of a ship: what is left, and pale behind it what was just lost. Strong while something happens to it.</summary>
public class BattleUIGauge : EngineComponent
{
    /// <summary>How much of its picture a full bar shows.</summary>
    internal const float SlideLength = 0.2f;

    /// <summary>Whoever has a single point left is seen to have something.</summary>
    private const float Least = 0.04f;

    private const float HideAlpha = 0.75f, ShowTime = 2, FadeTime = 0.2f;
    private const float DelayTime = 1;

    /// <summary>How fast the pale part shrinks, also while hits keep coming: else it would be taken for what is left.</summary>
    private const float CatchUp = 3;

    private const float BeatSize = 0.22f;

    public Image now, late;

    /// <summary>The sign beside it has its colour.</summary>
    public Image sign;

    private CanvasGroup _group = null!;
    private Tween? _fade;
    private int _last;
    private float _hitTimer, _delayTimer;
    private bool _calls;

    public Color color
    {
        set => now.color = sign.color = value;
    }

    public override void Awake() => _group = sceneObject.Need<CanvasGroup>();

    /// <summary>Fills up from nothing.</summary>
    public void Begin(int points, int full)
    {
        _last = points;
        now.fillAmount = late.fillAmount = Share(points, full);
        _group.alpha = 0;
        _hitTimer = DelayTime;
        _delayTimer = 0;
        FadeTo(1, 0.5f);
    }

    public void Show(int points, int full)
    {
        now.fillAmount = Share(points, full);
        if (points != _last)
            OnChange(points);
        _delayTimer -= GameTime.deltaTime;
        if (_delayTimer <= 0)
            late.fillAmount -= (late.fillAmount - now.fillAmount) * Math.Min(1, CatchUp * GameTime.deltaTime);
        if (_hitTimer > 0 && (_hitTimer -= GameTime.deltaTime) <= 0 && !_calls)
            FadeTo(HideAlpha, FadeTime);
    }

    /// <summary>A bar that calls for help never rests, and beats.</summary>
    public void Call(bool yes)
    {
        var size = yes ? 1 + BattleUIHpBar.beat * BeatSize : 1;
        if (yes || _calls)
            transform.localScale = new Vector3(size, size, 1);
        if (yes == _calls)
            return;
        _calls = yes;
        FadeTo(yes || _hitTimer > 0 ? 1 : HideAlpha, FadeTime);
    }

    public override void OnDestroy() => _fade?.Stop();

    private static float Share(int points, int full) => points < 1 ? 0 : Math.Max(Least, (float)points / full) * SlideLength;

    private void OnChange(int points)
    {
        // Only the first hit after a rest is shown for a moment.
        if (_hitTimer <= 0)
            _delayTimer = DelayTime;
        late.fillAmount = Math.Max(now.fillAmount, late.fillAmount);
        _last = points;
        _hitTimer = points == 0 ? 0 : ShowTime;
        FadeTo(points == 0 ? 0 : 1, FadeTime);
    }

    private void FadeTo(float alpha, float seconds)
    {
        _fade?.Stop();
        _fade = Tween.Fade(_group, alpha, seconds).Ease(Ease.OutQuad);
    }
}
