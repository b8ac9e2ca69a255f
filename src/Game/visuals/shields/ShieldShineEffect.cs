/// <summary>One side of a shield lights up where it was hit.</summary>
public class ShieldShineEffect : ShieldMesh
{
    private const float Seconds = 0.8f;

    public float playLeftTime { get; private set; }

    public bool inPlay => playLeftTime > 0;

    public override void Awake()
    {
        base.Awake();
        _renderer.order = -1;
        _renderer.enabled = false;
    }

    /// <param name="angle">Heading of the hit, seen from the middle of the ship.</param>
    public void Play(float angle)
    {
        playLeftTime = Seconds;
        transform.angle = angle;
        _renderer.enabled = true;
    }

    public override void Update()
    {
        if (GameTime.pause)
            return;
        if (!inPlay)
        {
            _renderer.enabled = false;
            return;
        }

        Paint(alphaScale * playLeftTime / Seconds);
        playLeftTime -= GameTime.deltaTime;
    }
}
