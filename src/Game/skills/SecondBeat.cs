/// <summary>One beat at once, then one each second. Never more than there are whole seconds, however uneven the frames are.</summary>
public struct SecondBeat(float duration)
{
    private int _left = Math.Max(1, (int)duration);
    private float _wait;

    public bool Next(float seconds)
    {
        _wait -= seconds;
        if (_wait >= 0 || _left <= 0)
            return false;
        _wait += 1;
        _left--;
        return true;
    }
}
