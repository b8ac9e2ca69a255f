/// <summary>How the blast around it is felt. One that has none gives a short push at its begin.</summary>
public class CameraShake : EngineComponent
{
    /// <summary>Seconds, and swings in each of them.</summary>
    public float duration = 1, frequency = 20;

    /// <summary>Units of the world, or degrees where the picture tilts.</summary>
    public float amplitude = 0.5f;

    public BattleCamera.CameraShakeTarget target = BattleCamera.CameraShakeTarget.Position;
    public BattleCamera.CameraShakeAmplitudeCurve curve = BattleCamera.CameraShakeAmplitudeCurve.FadeInOut25;

    internal static void Play(SceneObject blast)
    {
        var own = blast.GetAllBelow<CameraShake>();
        if (own.Count == 0)
            BattleCamera.Shake(1, 20, 0.5f, BattleCamera.CameraShakeTarget.Position, BattleCamera.CameraShakeAmplitudeCurve.FadeInOut25);
        foreach (var shake in own)
            BattleCamera.Shake(shake.duration, shake.frequency, shake.amplitude, shake.target, shake.curve);
    }
}
