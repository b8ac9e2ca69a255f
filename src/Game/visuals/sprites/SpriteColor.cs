/// <summary>A picture in the colour of its side. Those that derive from it also blink, pulse or flash.</summary>
public class SpriteColor : EngineComponent, ISetColor
{
    public bool useFactionColor = true;

    /// <summary>0 for the colour itself, 1 for white.</summary>
    public float whiteLerpWhenUseFactionColor;

    private protected SpriteRenderer _renderer = null!;
    private protected Color _color;

    /// <summary>Whether it is shown, or on its way to be.</summary>
    public bool inPlay { get; private protected set; }

    private protected float alpha
    {
        get => _renderer.color.a;
        set => _renderer.color = _color.WithAlpha(value);
    }

    public override void Awake()
    {
        _renderer = sceneObject.Need<SpriteRenderer>();
        _color = _renderer.color;
    }

    public virtual void SetColor(Color color)
    {
        if (useFactionColor)
            _renderer.color = _color = color.Over(_renderer.color, whiteLerpWhenUseFactionColor);
    }

    public virtual void Hide() => _renderer.enabled = false;
    public virtual void Show() => _renderer.enabled = true;
    public virtual void Reset() { }

    /// <summary>Fades from what is seen now. Whatever else was fading ends.</summary>
    private protected ValueTween Fade(float to, float seconds)
    {
        Tween.Stop(this);
        return Tween.Change(this, nameof(alpha), () => alpha, a => alpha = a, to, seconds).For(_renderer);
    }
}
