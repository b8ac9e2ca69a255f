/// <summary>The light behind a ship. It grows and shrinks slowly, each time to another size.</summary>
public class ZTUnitBGLight : EngineComponent
{
    private const float Speed = 0.1f, Near = 0.01f;

    /// <summary>It has begun, and goes on for ever.</summary>
    public bool begin { get; private set; }

    public float destScale { get; private set; }

    // Several lights must not breathe as one.
    public override void OnEnable() => Tween.After(ViewRandom.Range(0.2f, 2.2f), Begin).For(this);

    public override void OnDisable() => Tween.Stop(this);

    public override void Update()
    {
        if (!begin)
            return;
        var scale = transform.localScale.X;
        if (Math.Abs(destScale - scale) < Near)
            destScale = NextScale();
        scale = EngineMath.MoveTowards(scale, destScale, GameTime.deltaTime * Speed);
        transform.localScale = new Vector3(scale, scale, 1);
    }

    private static float NextScale() => ViewRandom.Range(0.7f, 1.3f);

    private void Begin()
    {
        begin = true;
        destScale = NextScale();
        if (Get<Animator>() is not { } animator)
            return;
        animator.SetFlag("Begin", true);
        animator.SetNumber("Speed", ViewRandom.Range(0.3f, 0.5f));
    }
}
