/// <summary>What a missile draws behind itself. It is over before the missile goes back to the spare ones.</summary>
public abstract class MissileTail
{
    public abstract void Start();
    public abstract void Stop();
    public abstract bool isGone { get; }

    /// <summary>Whatever its model has; none for a plain one.</summary>
    public static MissileTail? Of(Bullet bullet) =>
        bullet.flameCtrl is { } flames ? new Flames(flames)
        : bullet.model.GetBelow<ParticleSystem>(inactive: true) is { } particles ? new Particles(particles)
        : null;

    /// <summary>Engine flames.</summary>
    public sealed class Flames(FlameCtrl flames) : MissileTail
    {
        public override bool isGone => flames.IsShutdownComplete(FlameCtrl.MAIN);
        public override void Start() => flames.Thrust(FlameCtrl.MAIN);
        public override void Stop() => flames.Shutdown(FlameCtrl.MAIN);
    }

    /// <summary>Smoke or sparks. Those that fly already live on.</summary>
    public sealed class Particles(ParticleSystem particles) : MissileTail
    {
        public override bool isGone => !particles.IsAlive();
        public override void Stop() => particles.Stop();

        public override void Start()
        {
            particles.Clear();
            particles.Play();
        }
    }
}
