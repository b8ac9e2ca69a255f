public enum LoopMode
{
    Restart,
    ThereAndBack,
    /// <summary>Each turn goes on from where the last one ended.</summary>
    GoOn,
}

/// <summary>A number, vector or colour on its way from one value to another.</summary>
public sealed class ValueTween : Tween
{
    private static readonly Dictionary<(object, string), ValueTween> _changing = [];

    private readonly Func<Vector4>? _get;
    private readonly Action<Vector4> _set;
    private readonly string? _property;
    private Vector4 _from, _to;
    private bool _hasStart, _isRelative;
    private Ease _ease = global::Ease.OutQuad;
    private LoopMode _mode;

    static ValueTween() => GameLoop.onReset += _changing.Clear;

    /// <param name="property">Names what changes on the target: only one tween at a time does.</param>
    internal ValueTween(object? target, string? property, Func<Vector4>? get, Action<Vector4> set, Vector4 to, float seconds)
    {
        this.target = target;
        _property = property;
        _get = get;
        _set = set;
        _to = to;
        length = Math.Max(0, seconds);
    }

    /// <summary>Begins at this value, which is set at once, instead of the present one.</summary>
    public ValueTween From(float value) => From(new Vector4(value));

    /// <inheritdoc cref="From(float)"/>
    public ValueTween From(Vector2 value) => From(new Vector4(value, 0, 0));

    /// <inheritdoc cref="From(float)"/>
    public ValueTween From(Vector3 value) => From(new Vector4(value, 0));

    /// <inheritdoc cref="From(float)"/>
    public ValueTween From(Color value) => From(new Vector4(value.r, value.g, value.b, value.a));

    public ValueTween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>The end is told as a distance from the start.</summary>
    public ValueTween Relative()
    {
        _isRelative = true;
        return this;
    }

    public ValueTween Loop(LoopMode mode, int turns = Endless)
    {
        _mode = mode;
        this.turns = turns;
        return this;
    }

    internal ValueTween From(Vector4 value)
    {
        _from = value;
        _hasStart = true;
        _set(value);
        return this;
    }

    private protected override void Begin()
    {
        if (!_hasStart && _get is not null)
            _from = _get();
        _hasStart = true;
        if (_isRelative)
            _to += _from;
        _isRelative = false;
    }

    private protected override void Show(int turn, double at)
    {
        var share = length > 0 ? (float)(at / length) : 1;
        if (_mode == LoopMode.ThereAndBack && turn % 2 == 1)
            share = 1 - share;
        var way = _ease.At(share) + (_mode == LoopMode.GoOn ? turn : 0);
        _set(way == 1 ? _to : _from + (_to - _from) * way);
    }

    private protected override void ToStart()
    {
        base.ToStart();
        if (_hasStart && target is not EngineObject { isGone: true })
            _set(_from);
    }

    private protected override void Claim()
    {
        if (target is null || _property is null)
            return;
        if (_changing.TryGetValue((target, _property), out var other) && other != this)
            other.Stop();
        _changing[(target, _property)] = this;
    }

    private protected override void Release()
    {
        if (target is not null && _property is not null && _changing.TryGetValue((target, _property), out var present) && present == this)
            _changing.Remove((target, _property));
    }
}
