public enum TweenedValue
{
    /// <summary>Of a group, or of what is seen on the object.</summary>
    Alpha,
    Scale,
    Angle,
    X,
    Y,
}

/// <summary>Lets its object pulse, turn, sway or glow for as long as it is active, as a template says.</summary>
public sealed class TweenAnimation : EngineComponent
{
    public TweenedValue what;
    public float from;
    public float to = 1;
    public float seconds = 1;
    public float delay;
    public Ease ease = Ease.InOutSine;
    public LoopMode mode = LoopMode.ThereAndBack;

    /// <summary>How often; -1 without end.</summary>
    public int turns = Tween.Endless;

    /// <summary>Goes on while the game stands still, as everything of the interface does anyway.</summary>
    public bool isUnscaled;

    private Tween? _tween;

    public void Pause()
    {
        if (_tween is not null)
            _tween.isPaused = true;
    }

    public void Restart()
    {
        OnDisable();
        OnEnable();
    }

    public override void OnEnable()
    {
        var tween = Begin()?.From(from).Ease(ease).Loop(mode, turns).Delay(delay);
        _tween = isUnscaled || rect is not null ? tween?.Unscaled() : tween;
    }

    public override void OnDisable()
    {
        _tween?.Stop();
        _tween = null;
    }

    private ValueTween? Begin() => what switch
    {
        TweenedValue.Scale => Tween.Scale(transform, to, seconds),
        TweenedValue.Angle => Tween.Turn(transform, to, seconds),
        TweenedValue.X => Tween.MoveLocalX(transform, to, seconds),
        TweenedValue.Y => Tween.MoveLocalY(transform, to, seconds),
        _ when Get<CanvasGroup>() is { } group => Tween.Fade(group, to, seconds),
        _ when Get<IColored>() is { } seen => Tween.Fade(seen, to, seconds),
        _ => null,
    };
}
