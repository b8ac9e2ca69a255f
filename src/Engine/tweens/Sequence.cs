/// <summary>Tweens, pauses and calls in turn, all on the clock of the sequence. It can be kept, rewound and played again.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(double start, Tween tween)> _parts = [];
    private int _turn;

    /// <summary>Plays this after all that was added before.</summary>
    public Sequence Add(Tween next) => At(length, next);

    public Sequence Wait(float seconds)
    {
        length += seconds;
        return this;
    }

    public Sequence Call(Action call) => Add(After(0, call));

    /// <summary>Plays this so many seconds after the start.</summary>
    public Sequence At(double seconds, Tween tween)
    {
        if (tween == this)
            throw new ArgumentException("A sequence cannot be a part of itself.");
        length = Math.Max(length, seconds + tween.wholeLength);
        var place = _parts.FindLastIndex(p => p.start <= seconds) + 1;
        _parts.Insert(place, (seconds, tween));

        // A part that was given a start value has set it already, though its time is still to come.
        PartsToStart();
        return this;
    }

    private protected override void Show(int turn, double at)
    {
        if (turn != _turn)
        {
            Play(length);
            PartsToStart();
            _turn = turn;
        }

        Play(at);
    }

    private protected override void ToStart()
    {
        base.ToStart();
        _turn = 0;
        PartsToStart();
    }

    // Whoever stops what changes an object means the whole sequence, which would only change it again.
    internal override bool IsOf(object who)
    {
        foreach (var (_, tween) in _parts)
            if (tween.IsOf(who))
                return true;
        return base.IsOf(who);
    }

    private void Play(double at)
    {
        // A call may stop or rewind the sequence that it is part of.
        for (var i = 0; i < _parts.Count && isPlaying && _parts[i].start <= at; i++)
        {
            var (start, tween) = _parts[i];
            if (tween.isPlaying)
                tween.PlayTo(at - start);
        }
    }

    /// <summary>The last part first, so that where several change the same thing the earliest start is what shows.</summary>
    private void PartsToStart()
    {
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].tween.BePart();
    }
}
