using System.Diagnostics;

/// <summary>
/// Tells a log how the game came to the place of an entry. That takes a fifth of a millisecond, so a flood of errors gets
/// enough to be found, and the frame goes on.
/// </summary>
public sealed class LogTraces
{
    private const int InAFrame = 8;

    private int _frame, _taken;

    /// <summary>The calls above the one that asks; empty when this frame has had its share.</summary>
    public string Take()
    {
        if (_frame != EngineTime.frame)
        {
            _frame = EngineTime.frame;
            _taken = 0;
        }

        return _taken++ < InAFrame ? new StackTrace(2, true).ToString() : "";
    }
}
