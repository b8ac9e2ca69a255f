/// <summary>
/// Something that happens over time by itself: a value that glides, a call after a while, or several of them in turn.
/// It runs from the moment it is made, and ends quietly with the object that it changes or belongs to.
/// </summary>
public abstract partial class Tween
{
    public const int Endless = -1;

    private const float LongestStart = 1 / 30f;

    /// <summary>Seconds of one turn, without the delay.</summary>
    private protected double length;

    internal float delay;
    internal int turns = 1;
    internal bool isUnscaled;
    internal Action? onBegin, onStep, onDone, onEnd;

    /// <summary>What the tween changes, and whom else it belongs to.</summary>
    private protected object? target;
    private object? _owner, _secondOwner;

    private double _time;
    private bool _isBegun, _isListed, _isPart;
    private int _startFrame;

    private protected Tween() => Start();

    public bool isPlaying { get; private set; }

    public bool isPaused { get; set; }

    /// <summary>What it changes or belongs to was destroyed.</summary>
    private bool isAbandoned => IsGone(target) || IsGone(_owner) || IsGone(_secondOwner);

    internal double wholeLength => delay + (turns == Endless ? double.PositiveInfinity : length * turns);

    /// <summary>Ends the tween where it is: the value stays, and what was to follow does not happen.</summary>
    public void Stop()
    {
        if (isPlaying)
            End(isDone: false);
    }

    /// <summary>Back to the start and halted there, until <see cref="Restart"/>.</summary>
    public void Rewind()
    {
        isPlaying = false;
        Release();
        ToStart();
    }

    /// <summary>Plays again from the start, between the same values as the first time.</summary>
    public void Restart()
    {
        Rewind();
        Start();
    }

    internal void Belong(object to)
    {
        if (_owner is null)
            _owner = to;
        else
            _secondOwner = to;
    }

    /// <summary>Puts the tween at its start, to be played by the sequence that it is part of.</summary>
    internal void BePart()
    {
        _isPart = true;
        Rewind();
        isPlaying = true;
    }

    /// <summary>Goes on to this moment of the tween's own time.</summary>
    internal void PlayTo(double time)
    {
        _time = time;
        if (isAbandoned)
        {
            Stop();
            return;
        }

        if (time < delay)
            return;
        if (!_isBegun)
        {
            _isBegun = true;
            if (!_isPart)
            {
                Claim();
                if (wholeLength == double.PositiveInfinity && target is null && _owner is null)
                    throw new InvalidOperationException("What plays without end needs an owner, with whom it ends: For(owner).");
            }

            Begin();
            Tell(onBegin);
        }

        var played = time - delay;
        var isOver = turns != Endless && played >= length * turns;
        var turn = isOver ? turns - 1 : length > 0 ? (int)(played / length) : 0;
        Show(turn, isOver ? length : played - turn * length);
        Tell(onStep);
        if (isOver && isPlaying)
            End(isDone: true);
    }

    /// <summary>Called once the delay is over, at the first time or after a rewind.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows a moment within one turn; turns count from 0.</summary>
    private protected abstract void Show(int turn, double at);

    private protected virtual void ToStart()
    {
        _time = 0;
        _isBegun = false;
    }

    /// <summary>Ends whatever else changes the same thing at this moment.</summary>
    private protected virtual void Claim() { }

    private protected virtual void Release() { }

    private void Start()
    {
        isPlaying = true;
        _startFrame = EngineTime.frame;
        if (_isListed)
            return;
        _isListed = true;
        _all.Add(this);
    }

    private void Step()
    {
        var passed = isUnscaled ? EngineTime.unscaledDeltaTime : EngineTime.deltaTime;

        // One that began in this frame has no time behind it yet. The next frame tells how long this one took: where that
        // was long, because a panel was loaded, the panel is seen to open all the same.
        passed = (EngineTime.frame - _startFrame) switch
        {
            0 => 0,
            1 => Math.Min(passed, LongestStart),
            _ => passed,
        };
        PlayTo(_time + passed);
    }

    /// <summary>Tells those who wait for it; they may well begin the next tween, or this one again.</summary>
    private void End(bool isDone)
    {
        isPlaying = false;
        Release();
        Tell(onEnd);
        if (isDone)
            Tell(onDone);
    }

    internal virtual bool IsOf(object who) => IsSame(who, target) || IsSame(who, _owner) || IsSame(who, _secondOwner);

    private static bool IsSame(object a, object? b) => a.Equals(b);

    private static bool IsGone(object? owner) => owner is EngineObject { isGone: true };

    private static void Tell(Action? callback)
    {
        if (callback is not null)
            GameLoop.Guard(callback);
    }
}
