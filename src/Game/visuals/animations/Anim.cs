public enum TransparentRamp
{
    None,
    BecomeOpaque,
    BecomeTransparent,
    BecomeTransparentHalf,
}

/// <summary>Pictures shown one after the other, over and over with pauses if wanted. Its owner lets it go on once a frame.</summary>
public abstract class FrameAnimation
{
    /// <summary>In place of a count, for one that goes on until it is stopped.</summary>
    private const int ManyLoops = 99;

    private const float ShortestTime = 0.001f;

    private Sprite[] _sprites = [];
    private TransparentRamp _ramp;
    private float _duration, _interval, _timer;
    private int _loops;
    private bool _showsLast, _isEndless;

    public bool isPlay { get; private set; }

    private protected abstract float deltaTime { get; }

    public void Init(Sprite[] s, float duration, TransparentRamp transparentRamp)
    {
        _sprites = s;
        _duration = duration;
        _ramp = transparentRamp;
        _isEndless = true;
    }

    public void SetDuration(float duration) => _duration = duration;

    /// <param name="loopTimes">Less than 1: until it is stopped.</param>
    /// <param name="showLast">The last picture stays at the end.</param>
    /// <param name="loopInterval">Seconds in which nothing is shown between two turns.</param>
    public void Play(int loopTimes, bool showLast, float loopInterval)
    {
        if (isPlay)
            return;
        isPlay = _duration > ShortestTime;
        _loops = !isPlay ? 0 : loopTimes < 1 ? ManyLoops : loopTimes;
        _showsLast = showLast;
        _interval = loopInterval;
        _isEndless = loopTimes < 1;
        _timer = 0;
    }

    public void Stop()
    {
        if (!isPlay)
            return;
        isPlay = false;
        _loops = 0;
        if (!_showsLast)
            Show(null);
    }

    private protected abstract void Show(Sprite? sprite);
    private protected abstract void SetAlpha(float alpha);

    private protected void GoOn()
    {
        if (_duration <= 0 || _loops == 0)
            return;
        _timer += deltaTime;
        if (_timer > _duration)
        {
            EndLoop();
            return;
        }

        if (_timer <= 0)
        {
            Show(null);
            return;
        }

        var share = _timer / _duration;
        if (_ramp != TransparentRamp.None)
            SetAlpha(_ramp switch
            {
                TransparentRamp.BecomeOpaque => share,
                TransparentRamp.BecomeTransparent => 1 - share,
                _ => 1 - share / 2,
            });
        if (_sprites.Length > 0)
            Show(_sprites[Math.Min((int)(share * _sprites.Length), _sprites.Length - 1)]);
    }

    private void EndLoop()
    {
        if (_isEndless)
            _loops = ManyLoops;
        else if (--_loops == 0)
        {
            isPlay = false;
            _timer = 0;
            if (!_showsLast)
                Show(null);
            return;
        }

        _timer -= _duration + (_interval > ShortestTime ? _interval : 0);
    }
}

/// <summary>A frame animation on a picture in the world; it keeps game time.</summary>
public sealed class Anim : FrameAnimation
{
    private SpriteRenderer? _renderer;

    private protected override float deltaTime => GameTime.deltaTime;

    public void OnUpdate(SpriteRenderer renderer)
    {
        _renderer = renderer;
        GoOn();
    }

    private protected override void Show(Sprite? sprite)
    {
        if (_renderer != null)
            _renderer.sprite = sprite;
    }

    private protected override void SetAlpha(float alpha) => _renderer!.color = _renderer.color.WithAlpha(alpha);
}

/// <summary>A frame animation in the interface.</summary>
/// <param name="unscaleTime">On real time, also while the game stands still.</param>
public sealed class AnimImage(bool unscaleTime = false) : FrameAnimation
{
    private Image? _image;

    // After a long frame, or back from the background, it goes on where it was.
    private protected override float deltaTime =>
        !unscaleTime ? GameTime.deltaTime : EngineTime.unscaledDeltaTime < 0.5f ? EngineTime.unscaledDeltaTime : 0;

    public void OnUpdate(Image image)
    {
        _image = image;
        GoOn();
    }

    private protected override void Show(Sprite? sprite)
    {
        if (_image != null)
            _image.sprite = sprite;
    }

    private protected override void SetAlpha(float alpha) => _image!.color = _image.color.WithAlpha(alpha);
}
