/// <summary>What a fast ship or a missile leaves behind.</summary>
public class EffectTrail : EffectColored
{
    /// <summary>Seconds: a trail ends behind a ship that stands still, too.</summary>
    private const float LongestTime = 10;

    /// <summary>That of its own object, unless it is given.</summary>
    public TrailRenderer? trailRenderer;

    /// <summary>Sparks or smoke along the trail.</summary>
    public ParticleSystem? ps;

    public bool useFactionColor;
    public float whiteLerpWhenUseFactionColor = 0.3f;

    /// <summary>Units, for those who tell it their speed.</summary>
    public float trailLength = 200;

    public override void Awake()
    {
        base.Awake();
        if (trailRenderer == null)
            trailRenderer = Get<TrailRenderer>();
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        if (useFactionColor)
        {
            trailRenderer!.startColor = color.Over(trailRenderer.startColor, whiteLerpWhenUseFactionColor);
            trailRenderer.endColor = color.Over(trailRenderer.endColor, whiteLerpWhenUseFactionColor);
        }

        Begin();
    }

    public override void Stop()
    {
        base.Stop();
        trailRenderer!.enabled = false;
        ps.Live()?.Stop();
    }

    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        Begin();
    }

    public override void PositionReset()
    {
        trailRenderer!.Clear();
        ps.Live()?.Clear();
    }

    // A trail is never told to be enabled.
    public override void OnEnable() { }

    public void MC_SetSpeed(float speed) => trailRenderer!.time = speed > 0 ? Math.Min(LongestTime, trailLength / speed) : LongestTime;

    private void Begin()
    {
        PositionReset();
        trailRenderer!.enabled = true;
        ps.Live()?.Play();
    }
}
