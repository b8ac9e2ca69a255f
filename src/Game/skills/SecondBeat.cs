/// <summary>One beat at once, then about one each second: as many as there are whole seconds, spread over all the time, however uneven the frames are.</summary>
public struct SecondBeat(float duration)
{
    public readonly int count = Count(duration);
    public readonly float pace = Math.Max(1, duration / Count(duration));
    private int _past;
    private float _wait;

    public bool Next(float seconds)
    {
        _wait -= seconds;
        if (_wait >= 0 || _past >= count)
            return false;
        _wait += pace;
        _past++;
        return true;
    }

    private static int Count(float duration) => Math.Max(1, (int)duration);
}
