/// <summary>Sets off the same explosion again and again.</summary>
public sealed class Explosions : EngineComponent
{
    public float pause = 1.6f;

    private float _left;

    /// <summary>
    /// The delay shifts the first blast, so that several explosions don't go off together; 0 fires
    /// in the first Update.
    /// </summary>
    public static void Add(float x, float y, float size, float delay = 0)
    {
        var made = Templates.Get("Effect/Explosion")!.Copy();
        made.transform.position = BattleShow.At(x, y);
        made.transform.localScale = new Vector3(size, size, 1);
        made.Add<Explosions>()._left = delay;
    }

    public override void Update()
    {
        _left -= EngineTime.deltaTime;
        if (_left > 0)
            return;
        // Adding keeps the overshoot: at -0.01 the next wait is 1.59, and the rhythm doesn't
        // drift.
        _left += pause;
        // The loop already reaches the systems below, so each is started alone and not again
        // through its parent.
        foreach (var system in GetAllBelow<ParticleSystem>())
            system.Play(withChildren: false);
    }
}
