/// <summary>A lamp that pulses for as long as it is shown.</summary>
public class SpriteLoop : SpriteColor
{
    public float startAlpha;
    public float endAlpha;

    /// <summary>Seconds from one end to the other.</summary>
    public float duration;

    public override void OnEnable() => Show();

    public override void Show()
    {
        inPlay = true;
        _renderer.enabled = true;
        Fade(endAlpha, duration).From(startAlpha).Loop(LoopMode.ThereAndBack);
    }

    public override void Hide()
    {
        OnDisable();
        _renderer.enabled = false;
    }

    public override void OnDisable()
    {
        inPlay = false;
        Tween.Stop(this);
    }
}
