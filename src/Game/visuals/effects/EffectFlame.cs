/// <summary>The flame of an engine. It lives as long as its ship, so that stopping it only shuts it down.</summary>
public abstract class EffectFlame : Effect
{
    public virtual void Thrust() { }
    public virtual void Sprint() { }
    public virtual void Shutdown() { }
    public virtual void Idle() { }
    public virtual bool IsShutdownComplete() => false;

    public override void Stop() => Shutdown();
}

/// <summary>A flame of particles, with a plume of its own for each pace.</summary>
public class EffectPSFlame : EffectFlame
{
    public ParticleSystem? psThrust;
    public ParticleSystem? psSprint;
    public ParticleSystem? psIdle;

    /// <summary>Logs each change.</summary>
    public bool debug;

    private enum State { Shutdown, Idle, Thrust, Sprint }

    private List<ISetColor> _setColors = [];
    private State _state;

    public override void Awake()
    {
        base.Awake();
        _setColors = GetAllBelow<ISetColor>(inactive: true);
    }

    // The light of engines belongs to the style of a ship, not to its side.
    public override void Init(Color color, Model? model)
    {
        var light = model == null ? Color.clear : model.GetStyleColor("flameColor", Color.clear);
        if (light.a > 0)
            _setColors.ForEach(p => p.SetColor(light));
    }

    public override void Idle() => Change(State.Idle);
    public override void Thrust() => Change(State.Thrust);
    public override void Sprint() => Change(State.Sprint);
    public override void Shutdown() => Change(State.Shutdown);

    public override bool IsShutdownComplete() =>
        psIdle.Live()?.IsAlive() != true && psThrust.Live()?.IsAlive() != true && psSprint.Live()?.IsAlive() != true;

    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        Clear();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    private void Change(State state)
    {
        if (_state == state)
            return;
        _state = state;
        if (debug)
            EngineLog.Error($"{name}: {state}");
        Burn(psIdle, state == State.Idle);
        Burn(psThrust, state == State.Thrust);
        Burn(psSprint, state == State.Sprint);
    }

    private void Clear()
    {
        _state = State.Shutdown;
        foreach (var plume in new[] { psIdle, psThrust, psSprint })
            plume.Live()?.Stop(clear: true);
    }

    private static void Burn(ParticleSystem? plume, bool on)
    {
        if (on)
            plume.Live()?.Play();
        else
            plume.Live()?.Stop();
    }
}
