using System.Diagnostics.CodeAnalysis;

/// <summary>Many small drawings that fly and fade: smoke, sparks, flames, debris. Systems on child objects play along.</summary>
public sealed partial class ParticleSystem : Renderer
{
    private readonly List<ParticleSystem> _family = [];

    /// <summary>What each particle looks like.</summary>
    public Sprite? sprite;

    /// <summary>Seconds for which it emits, and again from the start when it loops.</summary>
    public float duration = 5;

    public bool loops = true;
    public float startDelay;

    /// <summary>Begins by itself whenever its object becomes active.</summary>
    public bool playsWhenActive = true;

    public float simulationSpeed = 1;

    /// <summary>Goes on while the game stands still; for the interface.</summary>
    public bool isUnscaled;

    /// <summary>Particles stay behind when the object moves on. Otherwise they move with it.</summary>
    public bool isWorld;

    public int mostParticles = 1000;

    /// <summary>New particles in a second.</summary>
    public float rate = 10;

    /// <summary>Many at once, at times within the duration: "0 30; 0.5 10..20".</summary>
    public ParticleBursts bursts = new();

    public ParticleShape shape;

    /// <summary>Radius of the disc or circle; half the width of the line.</summary>
    public float radius = 10;

    public Vector2 boxSize = new(20, 20);

    /// <summary>How far directions differ from the object's up direction, in degrees to each side.</summary>
    public float spread = 180;

    /// <summary>Seconds.</summary>
    public ParticleValue startLife = 1;

    public ParticleValue startSpeed = 50;

    /// <summary>1 = as large as drawn.</summary>
    public ParticleValue startSize = 1;

    /// <summary>Heading in degrees.</summary>
    public ParticleValue startAngle = 0;

    /// <summary>Degrees in a second.</summary>
    public ParticleValue spin = 0;

    public ParticleColor startColor = Color.white;

    /// <summary>Units a second in each second; in the world's directions.</summary>
    public Vector2 pull;

    /// <summary>The size over a particle's life, 0 to 1, times its size at the start.</summary>
    public AnimationCurve? sizeOverLife;

    /// <summary>The colour over a particle's life, times its colour at the start.</summary>
    public Gradient? colorOverLife;

    /// <summary>The speed over a particle's life, times its speed at the start.</summary>
    public AnimationCurve? speedOverLife;

    /// <summary>The upper end of the drawing points where the particle flies.</summary>
    public bool facesWay;

    /// <summary>Longer by this share for each unit of speed; for sparks.</summary>
    public float stretch;

    public bool isLight;

    /// <summary>Whether new particles still come.</summary>
    public bool isEmitting { get; private set; }

    public bool isPlaying => isEmitting || _count > 0;

    /// <summary>The number of particles alive.</summary>
    public int particleCount => _count;

    /// <summary>Starts to emit, or goes on; a run that had ended begins anew.</summary>
    public void Play(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
        {
            if (system.isEmitting)
                continue;
            system.isEmitting = true;
            system._time = -system.startDelay;
            system._owed = 0;
            system._lastPlace = system.transform.localToWorld;
        }
    }

    /// <summary>No new particles; those alive finish their life unless they are cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        foreach (var system in Family(withChildren))
            system.isEmitting = false;
        if (clear)
            Clear(withChildren);
    }

    /// <summary>Removes all particles; emitting goes on, from where the object is now.</summary>
    public void Clear(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
        {
            system._count = 0;
            system._lastPlace = system.transform.localToWorld;
        }
    }

    /// <summary>Whether there are particles, or more will come.</summary>
    public bool IsAlive(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
            if (system.isPlaying)
                return true;
        return false;
    }

    /// <summary>So many at once, whether it plays or not.</summary>
    public void EmitNow(int count) => Emit(count, isBurst: true);

    /// <summary>Lets time pass at once, so that a cloud is there from the first frame on.</summary>
    public void Simulate(float seconds)
    {
        for (seconds = Math.Min(seconds, LongestLeap); seconds > 0; seconds -= 0.05f)
            Advance(Math.Min(seconds, 0.05f));
    }

    public override void OnEnable()
    {
        base.OnEnable();
        if (playsWhenActive)
            Play(withChildren: false);
    }

    public override void OnDisable()
    {
        base.OnDisable();
        isEmitting = false;
        _count = 0;
    }

    public override void Update()
    {
        if (isPlaying)
            Advance((isUnscaled ? EngineTime.unscaledDeltaTime : EngineTime.deltaTime) * simulationSpeed);
    }

    /// <summary>This system, and those on the objects below it if wanted.</summary>
    private List<ParticleSystem> Family(bool withChildren)
    {
        _family.Clear();
        if (withChildren)
            sceneObject.GetAllBelow(_family, inactive: false);
        if (_family.Count == 0)
            _family.Add(this);
        return _family;
    }
}

/// <summary>Moments at which many particles come at once.</summary>
public sealed class ParticleBursts(params (float time, ParticleValue count)[] list) : IParsable<ParticleBursts>
{
    // An array, because walking through anything less plain would leave garbage in each frame.
    internal readonly (float time, ParticleValue count)[] list = list;

    public static ParticleBursts Parse(string text, IFormatProvider? format) =>
        TryParse(text, format, out var made) ? made : throw new FormatException($"\"{text}\" is no list of bursts.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, [MaybeNullWhen(false)] out ParticleBursts made)
    {
        var list = new List<(float, ParticleValue)>();
        made = null;
        foreach (var part in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (part.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var time, var count]
                || TextForm.ReadFloats(time, 1, 1) is not [var at] || !ParticleValue.TryParse(count, format, out var number))
                return false;
            list.Add((at, number));
        }

        made = new ParticleBursts([.. list]);
        return true;
    }

    public override string ToString() => string.Join("; ", list.Select(b => FormattableString.Invariant($"{b.time} {b.count}")));
}
