using System.Runtime.InteropServices;

/// <summary>
/// Decides where a ship goes, from what the behaviours on this object want. What the ship is drawn to is fresh in every
/// physics step; what lies in the way is weighed ten times a second, and the detour that it costs is eased in.
/// It runs before the ships, which move by what it decides.
/// </summary>
[UpdateOrder(-80)]
public class SteeringContext : EngineComponent
{
    private const int StepsBetweenDecisions = 5;
    private const float FastestCraft = 50;

    /// <summary>A drifting ship sets off for a real reason only, and then goes on until little of it is left.</summary>
    private const float StartStrength = 0.15f, StopStrength = 0.05f;

    /// <summary>Decisions for which a ship lets others pass, and for which it then goes on all the same: no jam lasts.</summary>
    private const int Patience = 600, Push = 100;

    private static int _turn;

    private readonly SteeringDecision _decision = new();
    private readonly float[] _decidedValues = new float[1];
    private List<SteeringBehaviour>? _behaviours;
    private SteeringFilter? _filter;
    private int _wait, _waits;
    private Vector2 _place, _velocity;
    private Vector2 _heading;
    private float _turnRate;
    private Vector2 _direction;
    private float _detour;
    private float _wantedDetour;

    static SteeringContext() => GameLoop.onReset += Restart;

    /// <summary>The ship that is steered; the parent object unless somebody says otherwise.</summary>
    public SceneObject? self;

    /// <summary>Where to go, with length 1. There is always one: at rest it is the last one, at first the heading.</summary>
    public Vector3 decidedDirection => (_direction == Vector2.Zero ? Self().transform.up : _direction).WithDepth(0);

    /// <summary>The first one says how much the ship wants to move, 0 to 1; at rest with nothing near it is 0.</summary>
    public IReadOnlyList<float> decidedValues => _decidedValues;

    /// <summary>From now on ships take their turns as if there had been none before. Those of an old battle must be gone.</summary>
    public static void Restart() => _turn = 0;

    /// <summary>A ship that crosses its course goes first: it had better stop for a while.</summary>
    public bool mustWait { get; private set; }

    public override void OnEnable()
    {
        _wait = _turn++ % StepsBetweenDecisions;
        Forget();
    }

    /// <summary>For a ship from the pool, once it is in its place: the way there was neither a flight nor a turn.</summary>
    public void Forget()
    {
        _place = Self().transform.position.Flat();
        _heading = Self().transform.up;
        _velocity = Vector2.Zero;
        _direction = Vector2.Zero;
        _turnRate = 40;
        _detour = 0;
        _wantedDetour = 0;
        _decidedValues[0] = 0;
        mustWait = false;
        _waits = 0;
    }

    public override void FixedUpdate()
    {
        _behaviours ??= GetAll<SteeringBehaviour>();
        _filter ??= sceneObject.Need<SteeringFilter>();
        var pilot = Look();
        if (--_wait < 0)
        {
            _wait = StepsBetweenDecisions - 1;
            Decide(pilot);
        }

        var wish = Wish(pilot) + _decision.pull;
        var strength = Math.Min(wish.Length(), 1);
        _decidedValues[0] = strength > (_decidedValues[0] > 0 ? StopStrength : StartStrength) ? strength : 0;
        _detour += (_wantedDetour - _detour) * 0.1f;
        if (strength > 0.01f)
            _direction = wish.Direction().Turned(_detour);
    }

    /// <summary>Something changed that should not wait for the next turn.</summary>
    internal void DecideSoon() => _wait = 0;

    private void Decide(in Pilot pilot)
    {
        var follow = Active<FollowBehaviour>();
        _decision.Begin(pilot, follow?.target, follow is null ? float.MaxValue : (follow.goal - pilot.place).Length());
        foreach (var behaviour in _behaviours!)
            if (behaviour is SteeringRadiusBehaviour { isActiveAndEnabled: true } radius)
                Mind(radius, pilot);

        var wish = (Wish(pilot) + _decision.pull).Direction();
        var steadiness = 0.6f + (Active<StabiliseBehaviour>() is { } stabilise ? stabilise.weight * 0.4f : 0);
        mustWait = wish != Vector2.Zero && _decision.MustWait(wish) && ++_waits % (Patience + Push) < Patience;
        if (Self().Get<SteeringMark>() is { } mark)
            mark.isWaiting = mustWait;
        _wantedDetour = wish == Vector2.Zero ? 0 : _decision.Detour(wish, _wantedDetour, steadiness);
    }

    private void Mind(SteeringRadiusBehaviour behaviour, in Pilot pilot)
    {
        foreach (var environment in behaviour.environments)
            if (_filter!.Look(environment) is { } percepts)
                foreach (ref readonly var percept in CollectionsMarshal.AsSpan(percepts))
                    if (!ReferenceEquals(percept.thing, pilot.self) && pilot.GapTo(percept) < behaviour.outerRadius)
                        behaviour.Mind(percept, pilot, _decision);
    }

    private Vector2 Wish(in Pilot pilot)
    {
        var wish = Vector2.Zero;
        foreach (var behaviour in _behaviours!)
            if (behaviour.isActiveAndEnabled)
                wish += behaviour.Pull(pilot) * behaviour.weight;
        return wish;
    }

    private T? Active<T>() where T : SteeringBehaviour
    {
        foreach (var behaviour in _behaviours!)
            if (behaviour is T { isActiveAndEnabled: true } found)
                return found;
        return null;
    }

    private SceneObject Self() => self.Live() ?? transform.parent.Live()?.sceneObject ?? sceneObject;

    private Pilot Look()
    {
        var ship = Percept.Of(Self());
        // Small craft have no body that knows their speed: it shows in how they move. A leap is no speed.
        var speed = (ship.place - _place) / EngineTime.fixedDeltaTime;
        _place = ship.place;
        if (speed.LengthSquared() < FastestCraft * FastestCraft)
            _velocity += (speed - _velocity) * 0.2f;
        var velocity = ship.velocity == Vector2.Zero ? _velocity : ship.velocity;

        // How nimble the ship is shows in its fastest turns.
        var heading = ship.thing.transform.up;
        var turn = heading.AngleTo(_heading) / EngineTime.fixedDeltaTime;
        _heading = heading;
        _turnRate = Math.Clamp(Math.Max(_turnRate * 0.999f, turn), 6, 180);
        return new Pilot(ship.thing, ship.place, velocity, heading, ship.radius, _turnRate);
    }
}
