/// <summary>A lamp of a model: it fades in, breathes, and fades out.</summary>
public class EffectFixLight : EffectFix
{
    private const float LoopAlpha = 0.6f;
    private const float OffSeconds = 0.3f;

    /// <summary>Shines only when it is played with keys that contain this.</summary>
    public string showKey = "";

    public bool useSpriteAlphaAsAlphaFactor;

    /// <summary>Its brightness when it is fully on.</summary>
    public float alphaFactor = 1;

    private enum State { Dark, Starting, Stopping, Breathing }

    private SpriteRenderer _lamp = null!;
    private Color _color;
    private State _state;
    private float _timer, _from;

    private float level => _lamp.color.a / alphaFactor;

    public override void Awake()
    {
        base.Awake();
        _lamp = Get<SpriteRenderer>()!;
        _color = _lamp.color;
        if (useSpriteAlphaAsAlphaFactor)
            alphaFactor = _color.a;
        if (alphaFactor <= 0)
            alphaFactor = 1;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        Reset();
    }

    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        _state = State.Dark;
        _lamp.color = Color.white with { a = 0 };
        Play(playKeys);
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (!playKeys.Contains(showKey))
            Stop();
        else if (_state is State.Stopping or State.Dark)
            Begin(State.Starting);
    }

    public override void Stop()
    {
        if (_state is State.Stopping or State.Dark)
            return;
        base.Stop();
        Begin(State.Stopping);
    }

    public override void Update()
    {
        if (GameTime.pause || _state == State.Dark)
            return;
        _timer += GameTime.deltaTime;
        var (to, seconds) = _state == State.Starting ? (1f, 1 - _from) : (0f, _from * OffSeconds);
        if (_state == State.Breathing)
        {
            Show(1 + (LoopAlpha - 1) * EngineMath.PingPong(_timer, 1));
            return;
        }

        Show(seconds > 0 ? _from + (to - _from) * Math.Min(1, _timer / seconds) : to);
        if (_timer >= seconds)
        {
            _state = _state == State.Starting ? State.Breathing : State.Dark;
            _timer = 0;
        }
    }

    private void Begin(State state) => (_state, _timer, _from) = (state, 0, level);

    private void Show(float share) => _lamp.color = _color.WithAlpha(share * alphaFactor);
}
