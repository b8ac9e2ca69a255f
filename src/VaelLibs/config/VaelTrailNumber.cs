/// <summary>A shown number with a trail behind it: the lost part of a bar lingers before it shrinks.</summary>
public class VaelTrailNumber
{
    /// <summary>
    /// Seconds the number must rest at its target before the trail starts to move.
    /// </summary>
    private const float trailWaitingValueStayDuration = 0.1f;
    /// <summary>
    /// Seconds after which the trail moves anyway, so that a stream of changes cannot hold it up
    /// for ever.
    /// </summary>
    private const float trailWaitingTimeoutDuration = 0.5f;
    private const float Same = 0.000001f;

    private float _value;
    private float _curValue;
    private float _speed;
    private float _maxTime;
    /// <summary>
    /// The speed in use, worked out anew by each Set; _speed stays the lower bound.
    /// </summary>
    private float _jumpSpeed;

    private float _trail;
    private float _trailSpeed;
    private float _trailMaxTime;
    private float _trailJumpSpeed;
    private float _trailWaitingValueStayTimer = trailWaitingValueStayDuration;
    private float _trailWaitingTimeoutTimer = trailWaitingTimeoutDuration;

    public VaelTrailNumber(float value, float speed, float maxTime, float trailSpeed, float trailMaxTime) =>
        Init(value, speed, maxTime, trailSpeed, trailMaxTime);

    public void Init(float value, float speed, float maxTime, float trailSpeed, float trailMaxTime)
    {
        Init(value);
        _speed = _jumpSpeed = speed;
        _maxTime = maxTime;
        _trailSpeed = _trailJumpSpeed = trailSpeed;
        _trailMaxTime = trailMaxTime;
    }

    /// <summary>
    /// Puts all three numbers in one place, so nothing is left to glide. Speeds and timers are not
    /// touched.
    /// </summary>
    public void Init(float value) => _value = _curValue = _trail = value;

    public void Set(float newValue)
    {
        // Must come before the speeds, because SpeedFor measures the distance to _value.
        _value = newValue;
        _jumpSpeed = SpeedFor(_curValue, _speed, _maxTime);
        _trailJumpSpeed = SpeedFor(_trail, _trailSpeed, _trailMaxTime);
    }

    public float Value() => _curValue;
    public float Trail() => _trail;
    public float Real() => _value;

    public void Update(float deltaTime)
    {
        // The number moves first, since both timers and the trail go by its new place.
        _curValue = EngineMath.MoveTowards(_curValue, _value, _jumpSpeed * deltaTime);

        // Any movement starts this wait afresh; the other one starts afresh only when the trail
        // has caught up.
        _trailWaitingValueStayTimer = Math.Abs(_curValue - _value) < Same ? _trailWaitingValueStayTimer - deltaTime : trailWaitingValueStayDuration;
        _trailWaitingTimeoutTimer = Math.Abs(_curValue - _trail) < Same ? trailWaitingTimeoutDuration : _trailWaitingTimeoutTimer - deltaTime;

        if (_trailWaitingValueStayTimer <= 0 || _trailWaitingTimeoutTimer <= 0)
            _trail = EngineMath.MoveTowards(_trail, _curValue, _trailJumpSpeed * deltaTime);
    }

    /// <summary>
    /// From 100 to 40 with speed 20 and a time of 2, 60 / 2 = 30 wins and the way takes 2 seconds;
    /// a jump of 10 keeps 20 and takes half a second. ShortestTime keeps a time of 0 from dividing
    /// by zero.
    /// </summary>
    private float SpeedFor(float from, float speed, float maxTime) =>
        Math.Max(speed, Math.Abs(from - _value) / Math.Max(maxTime, VaelGradientNumber.ShortestTime));
}
