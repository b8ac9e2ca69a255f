/// <summary>Shows an object while it plays.</summary>
public class EffectObjectShowPlay : EffectColored
{
    /// <summary>That of the effect itself, unless it is given.</summary>
    public SceneObject? target;

    /// <summary>Hides it again after its duration.</summary>
    public bool oneTime;

    /// <summary>
    /// Seconds until the object hides by itself; at 0 or below no countdown runs and Update leaves
    /// at once.
    /// </summary>
    private float _timer;

    public override void Awake()
    {
        base.Awake();
        if (target == null)
            target = sceneObject;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _timer = 0;
        // Hidden until Play. Awake must have run first, since it fills target when none is given.
        target!.isActive = false;
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        target!.isActive = true;
        if (oneTime)
            _timer = GetPlayDuration();
    }

    public override void Stop()
    {
        base.Stop();
        target!.isActive = false;
    }

    public override void Update()
    {
        if (_timer <= 0)
            return;
        _timer -= GameTime.deltaTime;
        if (_timer <= 0)
            Stop();
    }

    /// <summary>
    /// A required duration above 0 wins over the effect's own: with 2 required and 5 of its own,
    /// the result is 2.
    /// </summary>
    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
