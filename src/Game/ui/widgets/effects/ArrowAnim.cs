/// <summary>A row of arrows that light up one after the other, then fade together while the first one leads the next round.</summary>
public class ArrowAnim : EngineComponent
{
    private float _time;
    private bool _isLaterRound;

    /// <summary>In the order in which they light up.</summary>
    public Image[] imageArrows;

    /// <summary>Seconds for all of them.</summary>
    public float loopDuration = 1;

    /// <summary>Goes on while the game stands still.</summary>
    public bool isTimeIgnore;

    public override void Awake() => Show();

    public override void Update()
    {
        _time += isTimeIgnore ? EngineTime.unscaledDeltaTime : GameTime.deltaTime;
        if (_time > loopDuration)
        {
            _time = 0;
            _isLaterRound = true;
        }

        Show();
    }

    private void Show()
    {
        // Counted in arrows: the first one lights up from 0 to 1.
        var at = _time / loopDuration * imageArrows.Length;
        for (var i = 0; i < imageArrows.Length; i++)
        {
            var left = !_isLaterRound ? 0 : i == 0 ? 1 : 1 - at;
            imageArrows[i].color = Color.white.WithAlpha(Math.Clamp(Math.Max(at - i, left), 0, 1));
        }
    }
}
