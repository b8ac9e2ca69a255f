/// <summary>A lamp that fades in and out.</summary>
public class SpriteOnOff : SpriteColor
{
    public float offAlpha;
    public float onAlpha;
    public float onDuration;
    public float offDuration = 0.2f;

    public override void Awake()
    {
        base.Awake();
        Dark();
    }

    public override void Show()
    {
        if (inPlay)
            return;
        inPlay = true;
        _renderer.enabled = true;
        Fade(onAlpha, onDuration);
    }

    public override void Hide()
    {
        if (!inPlay)
            return;
        inPlay = false;
        Fade(offAlpha, offDuration).Then(() => _renderer.enabled = false);
    }

    public override void OnDisable() => Hide();

    private protected void Dark() => (alpha, _renderer.enabled) = (0, false);
}

/// <summary>A lamp that fades in, pulses, and fades out when it is told to.</summary>
public class SpriteOnOffLoop : SpriteOnOff
{
    /// <summary>It pulses between this and <see cref="SpriteOnOff.onAlpha"/>.</summary>
    public float loopAlphaMax;

    /// <summary>Seconds from one end to the other.</summary>
    public float loopDuration;

    public override void OnEnable() => Dark();

    public override void Show()
    {
        if (inPlay)
            return;
        inPlay = true;
        _renderer.enabled = true;
        Fade(onAlpha, onDuration).Then(() => Fade(loopAlphaMax, loopDuration).From(onAlpha).Loop(LoopMode.ThereAndBack));
    }

    public override void Reset()
    {
        Tween.Stop(this);
        inPlay = false;
        _renderer.enabled = false;
    }

    public override void OnDisable()
    {
        Tween.Stop(this);
        Dark();
    }
}
