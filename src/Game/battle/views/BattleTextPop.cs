/// <summary>A number or a word beside a ship. It drifts off, beats when the hit was critical, and shrinks away.</summary>
public class BattleTextPop : EngineComponent
{
    private const float Speed = 30, SpeedCrit = 60, MoveTime = 0.2f, MoveTimeCrit = 0.1f;
    private const float FadeTime = 0.9f, ShowTime = 1, ExtraTimeCrit = 0.25f, ExtraTimeLong = 1;
    private const float BeatTime = 0.6f, HalfBeat = 0.15f, BeatSize = 0.35f;

    private static readonly float[] _randomFactorList = [1, 1.2f, 0.8f, 1.4f, 0.6f, 1.6f];

    private TextRenderer _text = null!;
    private Vector2 _drift;
    private bool _crit;
    private float _timer, _scale, _moveTime, _fadeTime, _showTime;

    public bool isBold { get; internal set; }
    public bool shown { get; private set; }

    /// <summary>Another number at each showing, for whoever wants to change what it says.</summary>
    public int use { get; private set; }

    /// <summary>Where it began.</summary>
    internal Vector2 place { get; private set; }

    /// <summary>Where a number comes to rest.</summary>
    internal Vector2 rest => place + _drift * _moveTime;

    /// <summary>Of a word, which is to be read; 0 for numbers.</summary>
    internal float width { get; set; }

    internal Vector2 numberSize => new Vector2(_text.width, _text.size) * _scale;

    public override void Awake()
    {
        _text = Get<TextRenderer>()!;
        _text.sortingLayer = Const.SortingLayerId_UIInGame;
    }

    /// <param name="turn">The pops of one ship fly differently far, in turn.</param>
    /// <param name="spread">How far aside it may fly; 0 keeps it in its place.</param>
    public void Show(Vector2 place, string text, Color color, float scale, bool crit, bool longTime, int turn, float spread)
    {
        shown = true;
        _crit = crit;
        _timer = 0;
        use++;
        width = 0;
        MoveTo(place);
        _text.color = color;
        _text.text = text;
        _scale = scale;
        Resize(1);

        // Near the upper edge they fall instead of leaving the picture.
        var camera = BattleCamera.cameraInstance.Live() ?? Camera.main;
        var isHigh = camera != null && camera.WorldToViewport(transform.position).Y > 0.9f;
        _drift = spread == 0 ? Vector2.Zero : new Vector2(ViewRandom.Range(-spread, spread), isHigh ? -1 : 1) * (crit ? SpeedCrit : Speed);
        _moveTime = (crit ? MoveTimeCrit : MoveTime) * _randomFactorList[turn % _randomFactorList.Length];
        var extra = (crit ? ExtraTimeCrit : 0) + (longTime ? ExtraTimeLong : 0);
        _fadeTime = FadeTime + extra;
        _showTime = ShowTime + extra;
    }

    public void Change(string text) => _text.text = text;

    /// <summary>Begins elsewhere, and comes to rest elsewhere.</summary>
    internal void MoveTo(Vector2 place)
    {
        this.place = place;
        transform.position = place.WithDepth(0);
    }

    /// <summary>The room that a text takes when it is shown.</summary>
    internal float WidthOf(string text, float scale)
    {
        _text.text = text;
        return _text.width * scale;
    }

    public override void Update()
    {
        if (GameTime.pause)
            return;
        _timer += GameTime.deltaTime;
        if (_timer > _showTime)
        {
            Free();
            return;
        }

        // The picture moves on below the words.
        if (width > 0)
            transform.position = BattleTextPopManager.KeptInSight(place, width).WithDepth(0);
        else if (_timer < _moveTime)
            transform.position += (_drift * GameTime.deltaTime).WithDepth(0);
        if (_timer > _fadeTime)
            Resize((_showTime - _timer) / (_showTime - _fadeTime));
        else if (_crit && _timer > _moveTime)
            Resize(_timer > _moveTime + BeatTime ? 1 : 1 + EngineMath.PingPong(_timer - _moveTime, HalfBeat) / HalfBeat * BeatSize);
    }

    public void Free()
    {
        if (!shown)
            return;
        shown = false;
        sceneObject.isActive = false;
        BattleTextPopManager.Free(this);
    }

    private void Resize(float share) => transform.localScale = new Vector3(_scale * share, _scale * share, 1);
}
