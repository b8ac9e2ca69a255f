/// <summary>Moves an object and those below it by a plan of states. Code plays states by name, or sets flags and triggers.</summary>
[UpdateOrder(-10)]
public sealed class Animator : EngineComponent
{
    public AnimationPlan? plan;

    /// <summary>Goes on while the game stands still; for the interface.</summary>
    public bool isUnscaled;

    public float speed = 1;

    private readonly HashSet<string> _flags = [], _triggers = [];
    private readonly Dictionary<string, float> _numbers = [];
    private readonly List<AnimatedObject> _moving = [];
    private float _time, _length;

    /// <summary>The state in which it is; null before its first frame.</summary>
    public AnimationState? state { get; private set; }

    /// <summary>Begins a state now. False when there is none of this name.</summary>
    public bool Play(string name)
    {
        if (FindState(name) is not { } found)
            return false;
        Enter(found);
        return true;
    }

    public void SetFlag(string flag, bool on)
    {
        if (on)
            _flags.Add(flag);
        else
            _flags.Remove(flag);
    }

    public void SetNumber(string name, float value) => _numbers[name] = value;

    public float GetNumber(string name) => _numbers.GetValueOrDefault(name);

    /// <summary>Counts until something reacts to it.</summary>
    public void SetTrigger(string trigger) => _triggers.Add(trigger);

    /// <summary>An object that comes back from a pool begins anew.</summary>
    public override void OnEnable()
    {
        if (plan.Live() is { } known)
            Enter(known.states[0]);
    }

    public override void LateUpdate()
    {
        if (plan == null)
            return;
        if (state is null)
            Enter(plan.states[0]);
        foreach (var change in plan.switches)
            if (IsDue(change, state!))
            {
                Play(change.to);
                break;
            }

        var pace = speed * (state!.speed == "" ? 1 : GetNumber(state.speed));
        _time += (isUnscaled ? EngineTime.unscaledDeltaTime : EngineTime.deltaTime) * pace;
        if (_time >= _length && state.next != "" && FindState(state.next) is { } next)
        {
            var over = _time - _length;
            Apply(_length);
            Enter(next);
            _time = over;
        }

        Apply(_time);
    }

    private AnimationState? FindState(string name)
    {
        foreach (var known in plan.Live()?.states ?? [])
            if (known.name == name)
                return known;
        return null;
    }

    private bool IsDue(AnimationSwitch change, AnimationState now)
    {
        if (change.from != "" && change.from != now.name)
            return false;
        if (change.trigger != "")
            return _triggers.Remove(change.trigger);

        // A flag stays as it is, and must not begin the same state again and again.
        return change.to != now.name
            && (change.flag != "" || change.noFlag != "")
            && (change.flag == "" || _flags.Contains(change.flag))
            && (change.noFlag == "" || !_flags.Contains(change.noFlag));
    }

    private void Enter(AnimationState next)
    {
        state = next;
        _time = 0;
        _length = next.duration;
        _moving.Clear();
        foreach (var track in next.tracks)
            if ((track.path == "." ? transform : transform.Find(track.path)) is { } target)
                _moving.Add(new AnimatedObject(track, target));
            else
                EngineLog.Error($"{this} cannot move \"{track.path}\" in the state {next.name}: there is no such object.", this);
        Apply(0);
    }

    private void Apply(float time)
    {
        var now = _length <= 0 ? 0 : state!.loops ? time % _length : Math.Min(time, _length);
        var share = state!.blend > 0 ? Math.Min(1, time / state.blend) : 1;
        foreach (var moving in _moving)
            moving.Set(now, _length > 0 ? now / _length : 1, share);
    }
}

/// <summary>An object with its track, and how it was when the state began.</summary>
internal sealed class AnimatedObject
{
    private readonly AnimationTrack _track;
    private readonly Transform _target;
    private readonly IColored? _seen;
    private readonly CanvasGroup? _group;
    private readonly Vector3 _place, _scale;
    private readonly float _angle;
    private readonly Color _color;

    public AnimatedObject(AnimationTrack track, Transform target)
    {
        _track = track;
        _target = target;
        _place = target.localPosition;
        _scale = target.localScale;
        _angle = target.localAngle;
        _group = target.Get<CanvasGroup>();
        _seen = target.Get<IColored>();
        _color = _group is { } group ? new Color(1, 1, 1, group.alpha) : _seen?.color ?? Color.white;
    }

    /// <param name="time">Seconds since the state began.</param>
    /// <param name="part">How much of the state has passed, from 0 to 1.</param>
    /// <param name="share">How far everything has glided into the state.</param>
    public void Set(float time, float part, float share)
    {
        if (_target.isGone)
            return;
        float Value(AnimationCurve? curve, float before) => curve is null ? before : before + (curve.Evaluate(time) - before) * share;

        if (_track.x is not null || _track.y is not null)
            _target.localPosition = new Vector3(Value(_track.x, _place.X), Value(_track.y, _place.Y), _target.localPosition.Z);
        if (_track.angle is { } angle)
        {
            // The short way round.
            var turn = (angle.Evaluate(time) - _angle) % 360;
            turn += turn > 180 ? -360 : turn < -180 ? 360 : 0;
            _target.localAngle = share < 1 ? _angle + turn * share : angle.Evaluate(time);
        }

        if (_track.scale is { } scale)
            _target.localScale = new Vector3(Value(scale, _scale.X), Value(scale, _scale.Y), _scale.Z);

        if (_track.color is { } color)
            SetColor(Color.Lerp(_color, color.Evaluate(part), share));
        else if (_track.alpha is not null)
            SetColor(_color with { a = Value(_track.alpha, _color.a) });

        if (_track.frames is { Length: > 0 } frames)
            Show(frames[Math.Min(frames.Length - 1, (int)(part * frames.Length))]);
    }

    private void SetColor(Color color)
    {
        if (_group != null)
            _group.alpha = color.a;
        else if (_seen is not null)
            _seen.color = color;
    }

    private void Show(Sprite frame)
    {
        if (_seen is SpriteRenderer sprite)
            sprite.sprite = frame;
        else if (_seen is Image image)
            image.sprite = frame;
    }
}
