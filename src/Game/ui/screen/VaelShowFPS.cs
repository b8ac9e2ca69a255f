/// <summary>Shows how many pictures a second the game draws.</summary>
public class VaelShowFPS : EngineComponent
{
    private const float Period = 0.5f;

    public Text text;

    private int _frames, _perSecond;
    private double _next;

    public override void Start() => _next = EngineTime.realTime + Period;

    public override void Update()
    {
        _frames++;
        if (EngineTime.realTime > _next)
        {
            _perSecond = (int)(_frames / Period);
            _frames = 0;
            _next += Period;
        }

        text.text = $"FPS: {_perSecond}";
    }
}
