/// <summary>The camera of a battle. Explosions shake it around its place.</summary>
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

    public static bool isShaking => instance.Live()?._shakes.Count > 0;

    /// <param name="frequency">Swings in a second, about.</param>
    public static void Shake(float duration, float frequency, float amplitude, CameraShakeTarget target, CameraShakeAmplitudeCurve amplitudeOverLifetimeCurve)
    {
        if (instance != null)
            instance._shakes.Add(new ShakeInfo(amplitude, frequency, duration, target, amplitudeOverLifetimeCurve));
    }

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
    public class ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, CameraShakeAmplitudeCurve curve)
    {
        private readonly float _path = ViewRandom.Range(-32f, 32f);
        private float _age;

        public readonly CameraShakeTarget target = target;

        public bool IsAlive() => _age < duration;

        internal Vector3 Next(float seconds)
        {
            var time = _age / duration;
            var peak = (int)curve * 0.25f;
            var share = peak == 0 ? 1 : time < peak ? time / peak : (1 - time) / (1 - peak);
            var along = _path + _age * frequency;
            _age += seconds;
            return new Vector3(Swing(along, 0), Swing(along, 20), Swing(along, 40)) * (share * share * (3 - 2 * share) * amplitude);
        }

        private static float Swing(float along, float row) => Noise.Perlin(along, along + row) - 0.5f;
    }
}
