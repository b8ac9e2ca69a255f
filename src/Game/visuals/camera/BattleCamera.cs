/// <summary>The camera of a battle. Explosions shake it around its place.</summary>
[UpdateOrder(BattleOrder.Camera + 1)]
public partial class BattleCamera : Manager<BattleCamera>
{
    public enum CameraShakeTarget
    {
        Position,
        Rotation,
    }

    /// <summary>How a shake swells and fades: the number says at which share of its time it is strongest.</summary>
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

    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, CameraShakeAmplitudeCurve amplitudeOverLifetimeCurve)
    {
        var peak = (int)amplitudeOverLifetimeCurve * 0.25f;
        var curve = peak == 0 ? new AnimationCurve(new AnimationCurve.Key(0, 1)) : new AnimationCurve(new(0, 0), new(peak, 1), new(1, 0));
        Add(amplitude, frequency, duration, target, curve);
    }

    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, AnimationCurve amplitudeOverLifetimeCurve)
    {
        if (duration > 0)
            _shakes.Add(new ShakeInfo(amplitude, frequency, duration, target, amplitudeOverLifetimeCurve));
    }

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

    /// <summary>One shake on its way through a field of noise.</summary>
    public class ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, AnimationCurve curve)
    {
        private readonly float _path = ViewRandom.Range(-32f, 32f);
        private float _age;

        public readonly CameraShakeTarget target = target;

        public bool IsAlive() => _age < duration;

        internal Vector3 Next(float seconds)
        {
            var along = _path + _age * frequency;
            var strength = curve.Evaluate(_age / duration) * amplitude;
            _age += seconds;
            return new Vector3(Swing(along, 0), Swing(along, 20), Swing(along, 40)) * strength;
        }

        private static float Swing(float along, float row) => Noise.Perlin(along, along + row) - 0.5f;
    }
}
