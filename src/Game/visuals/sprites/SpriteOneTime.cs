/// <summary>A picture that flashes up once each time it is shown.</summary>
public class SpriteOneTime : SpriteColor
{
    public float offAlpha;
    public float onAlpha;
    public float onDuration;
    public float stayDuration;
    public float offDuration = 0.1f;

    private Sequence? _flash;

    public override void Awake()
    {
        base.Awake();
        alpha = offAlpha;
        _renderer.enabled = false;
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        _color = _renderer.color;
    }

    public override void Show()
    {
        if (inPlay)
            return;
        inPlay = true;
        _renderer.enabled = true;
        if (_flash is null)
            _flash = Begin();
        else
            _flash.Restart();
    }

    public override void Hide()
    {
        _flash?.Rewind();
        End();
    }

    public override void OnDisable() => Hide();

    private protected virtual Sequence Begin() => new Sequence().For(this)
        .Add(Tween.Value(offAlpha, onAlpha, onDuration, a => alpha = a))
        .Wait(stayDuration)
        .Add(Tween.Value(onAlpha, offAlpha, offDuration, a => alpha = a))
        .Call(End);

    private protected void End() => (inPlay, _renderer.enabled) = (false, false);
}
