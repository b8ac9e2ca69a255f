/// <summary>The camera of a battle. Explosions shake it around its place.</summary>
[UpdateOrder(BattleOrder.Camera + 1)]
public partial class BattleCamera : Manager<BattleCamera>
{
    public enum CameraShakeTarget
    {
        Position,
        Rotation,
    }

    /// <summary>How a shake swells and fades: the number says at which hundredth of its time it is strongest.</summary>
    public enum CameraShakeAmplitudeCurve
    {
        Constant,
        FadeInOut25,
        FadeInOut50,
        FadeInOut75,
    }

    private readonly List<ShakeInfo> _shakes = [];
    private Vector3 _initPosition, _speed;
    private float _turnSpeed;

    /// <summary>Seconds in which the camera follows a shake.</summary>
    public float smoothDampTime = 0.025f;

    /// <summary>What shows the battle.</summary>
    public static Camera? cameraInstance
    {
        get => field.Live() ?? instance.Live()?.GetBelow<Camera>();
        set;
    }

    public bool isShaking => _shakes.Count > 0;

    /// <param name="frequency">Swings in a second, about.</param>
    public static void Shake(float duration, float frequency, float amplitude, CameraShakeTarget target, CameraShakeAmplitudeCurve amplitudeOverLifetimeCurve)
    {
        if (instance != null)
            instance.Add(amplitude, frequency, duration, target, amplitudeOverLifetimeCurve);
    }

    public void AddShake(float amplitude = 0.5f, float frequency = 20, float duration = 1) =>
        Add(amplitude, frequency, duration, CameraShakeTarget.Position, CameraShakeAmplitudeCurve.FadeInOut25);

    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, CameraShakeAmplitudeCurve amplitudeOverLifetimeCurve) =>
        Add(new ShakeInfo(amplitude, frequency, duration, target, amplitudeOverLifetimeCurve));

    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, AnimationCurve amplitudeOverLifetimeCurve) =>
        Add(new ShakeInfo(amplitude, frequency, duration, target, amplitudeOverLifetimeCurve));

    /// <summary>Back to the middle, where a shake may have left it.</summary>
    public void InitPosition() => transform.localPosition = new Vector3(0, 0, transform.localPosition.Z);

    /// <summary>Only the middle is a place of rest.</summary>
    public void InitPosition(Vector3 p) { }

    public override void Awake()
    {
        base.Awake();
        _initPosition = transform.localPosition;
    }

    public override void LateUpdate()
    {
        if (_shakes.Count == 0)
            return;
        var (place, turn) = (Vector3.Zero, 0f);
        foreach (var shake in _shakes)
        {
            var way = shake.Next(GameTime.deltaTime);
            if (shake.target == CameraShakeTarget.Position)
                place += way;
            else
                turn += way.Z;
        }

        _shakes.RemoveAll(s => !s.IsAlive());
        transform.localPosition = EngineMath.SmoothDamp(transform.localPosition, _initPosition + place, ref _speed, smoothDampTime, GameTime.deltaTime);
        transform.localAngle = EngineMath.SmoothDampAngle(transform.localAngle, turn, ref _turnSpeed, smoothDampTime, GameTime.deltaTime);
    }

    private void Add(ShakeInfo shake)
    {
        if (shake.IsAlive())
            _shakes.Add(shake);
    }

    /// <summary>One shake on its way through a field of noise. It can be begun again.</summary>
    public class ShakeInfo
    {
        private readonly AnimationCurve _curve;
        private float _amplitude, _frequency, _duration, _timeRemaining, _path;

        public ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, CameraShakeAmplitudeCurve curve)
            : this(amplitude, frequency, duration, target, CurveOf(curve)) { }

        public ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, AnimationCurve curve)
        {
            ArgumentNullException.ThrowIfNull(curve);
            _curve = curve;
            Init(amplitude, frequency, duration, target);
        }

        public CameraShakeTarget target { get; private set; }

        public bool IsAlive() => _timeRemaining > 0;

        public void Init(float amplitude, float frequency, float duration, CameraShakeTarget target)
        {
            // The camera would never come back from a place that is no number.
            if (!float.IsFinite(amplitude) || !float.IsFinite(frequency) || !float.IsFinite(duration))
                throw new ArgumentException($"The camera cannot shake by {amplitude}, {frequency} times a second, for {duration} seconds.");
            _amplitude = amplitude;
            _frequency = frequency;
            _duration = duration;
            this.target = target;
            Init();
        }

        public void Init()
        {
            _timeRemaining = _duration;
            ApplyRandomSeed();
        }

        /// <summary>Another way through the noise.</summary>
        public void ApplyRandomSeed() => _path = ViewRandom.Range(-32f, 32f);

        internal Vector3 Next(float seconds)
        {
            var strength = _curve.Evaluate(1 - _timeRemaining / _duration) * _amplitude;
            var way = new Vector3(Swing(0), Swing(20), Swing(40)) * strength;
            _path += seconds * _frequency;
            _timeRemaining -= seconds;
            return way;
        }

        private float Swing(float row) => Noise.Perlin(_path, _path + row) - 0.5f;

        private static AnimationCurve CurveOf(CameraShakeAmplitudeCurve curve) => curve switch
        {
            CameraShakeAmplitudeCurve.Constant => new(new AnimationCurve.Key(0, 1)),
            CameraShakeAmplitudeCurve.FadeInOut25 => Peak(0.25f),
            CameraShakeAmplitudeCurve.FadeInOut50 => Peak(0.5f),
            CameraShakeAmplitudeCurve.FadeInOut75 => Peak(0.75f),
            _ => throw new ArgumentException("Unknown enum."),
        };

        private static AnimationCurve Peak(float at) => new(new(0, 0), new(at, 1), new(1, 0));
    }
}
