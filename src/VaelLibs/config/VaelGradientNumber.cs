/// <summary>A shown number that glides to its target; a large jump takes no longer than a set time.</summary>
public class VaelGradientNumber
{
    private const float Arrived = 0.0001f;

    /// <summary>In place of no time at all: an endless speed would stand still as NaN while the clock does.</summary>
    internal const float ShortestTime = 1e-6f;

    private float _value;
    private float _curValue;
    private float _speed;
    private float _maxTime;

    // Above 0 while a large jump is on its way.
    private float _timeModeSpeed;

    public VaelGradientNumber(float value, float speed, float maxChangeTime) => Init(value, speed, maxChangeTime);

    public void Init(float value, float speed, float maxChangeTime)
    {
        Init(value);
        _speed = speed;
        _maxTime = maxChangeTime;
        _timeModeSpeed = 0;
    }

    public void Init(float value) => _value = _curValue = value;

    /// <summary>A negative speed keeps the present one.</summary>
    public void Set(float newValue, float speed = -1)
    {
        if (speed >= 0)
            _speed = speed;
        _value = newValue;

        var jump = Math.Abs(_curValue - newValue);
        if (_timeModeSpeed > 0 || _speed * _maxTime < jump)
            _timeModeSpeed = Math.Max(_timeModeSpeed, jump / Math.Max(_maxTime, ShortestTime));
    }

    /// <summary>The number to show.</summary>
    public float Get() => _curValue;

    public float GetReal() => _value;

    public void Update(float deltaTime)
    {
        _curValue = EngineMath.MoveTowards(_curValue, _value, (_timeModeSpeed > 0 ? _timeModeSpeed : _speed) * deltaTime);
        if (Math.Abs(_curValue - _value) < Arrived)
            _timeModeSpeed = 0;
    }
}
