/// <summary>A light that swells and fades all the time, each at its own pace. It stands still while the game pauses.</summary>
public class SpriteLightShine : SpriteColor
{
    public float startAlpha = 0.75f;
    public float endAlpha = 0.25f;

    /// <summary>Seconds from one end to the other, give or take a fifth; 0 for a steady light.</summary>
    public float duration = 1;

    /// <summary>Two paces, quick and slow, for neighbours that are not to blink together.</summary>
    public bool durationDiff;

    /// <summary>Odd or even: which of the two.</summary>
    public int durationCounterAdd;

    private float _timeDiff;

    /// <summary>The colour that swells and fades.</summary>
    private protected virtual Color shownColor => _color;

    private protected virtual float shownDuration => duration;

    public override void Awake()
    {
        if (durationDiff)
        {
            var isSlow = (EngineTime.frame + durationCounterAdd) % 2 == 1;
            duration *= isSlow ? ViewRandom.Range(1, 1.2f) : ViewRandom.Range(0.3f, 0.5f);
        }
        else
        {
            duration *= ViewRandom.Range(0.8f, 1.2f);
            _timeDiff = ViewRandom.Range(0, duration);
        }

        base.Awake();
        BeSteady();
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        BeSteady();
    }

    public override void OnEnable() => Update();

    public override void Update()
    {
        if (GameTime.pause || duration <= 0)
            return;
        var share = EngineMath.PingPong(GameTime.time + _timeDiff, shownDuration) / shownDuration;
        _renderer.color = shownColor.WithAlpha(startAlpha + (endAlpha - startAlpha) * share);
    }

    private void BeSteady()
    {
        if (duration <= 0)
            alpha = startAlpha;
    }
}

/// <summary>The light of a drone, which shows by its pace and colour how busy it is.</summary>
public class SpriteDrone : SpriteLightShine
{
    public float slowFactor = 2;
    public float fastFactor = 0.5f;
    public Color colorFast;
    public Color colorSlow;

    private float _curDuration;
    private Color _curColor;

    private protected override Color shownColor => _curColor;
    private protected override float shownDuration => _curDuration;

    public override void Awake()
    {
        base.Awake();
        _curDuration = duration;
        _curColor = _color;
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        _curColor = colorSlow = colorFast = _color;
    }

    public void SetColorFast(Color color) => colorFast = color;
    public void SetColorSlow(Color color) => colorSlow = color;
    public void SetDurationFast() => (_curDuration, _curColor) = (duration * fastFactor, colorFast);
    public void SetDurationNormal() => (_curDuration, _curColor) = (duration, _color);
    public void SetDurationSlow() => (_curDuration, _curColor) = (duration * slowFactor, colorSlow);
}
