/// <summary>Lightning: a beam that breaks into a new jagged line again and again.</summary>
public class F3DLightingPlayer : F3DBeamPlayer
{
    /// <summary>Bends in 10 units.</summary>
    public int Points;

    /// <summary>How far they swing to the side.</summary>
    public float Amplitude = 0.3f;

    /// <summary>Seconds between two lines.</summary>
    public float OscillateTime = 0.05f;

    private float _length;

    public override void Play(TargetPick? targetPick, bool oneShot, float attackDistance)
    {
        base.Play(targetPick, oneShot, attackDistance);
        BattleTimer.AddTimer(this, OscillateTime, 0, OnOscillate, "Lightning");
    }

    public void OnOscillate()
    {
        var count = Math.Max(2, (int)(_length / 10 * Points));
        _line.points.Clear();
        for (var i = 0; i < count; i++)
            _line.points.Add(new Vector2(i == 0 || i == count - 1 ? 0 : GetRandomNoise(), _length / (count - 1) * i));
    }

    public float GetRandomNoise() => ViewRandom.Range(-Amplitude, Amplitude);

    private protected override void Lay(float length, bool isFirst)
    {
        _length = length;
        if (isFirst)
            OnOscillate();
    }
}
