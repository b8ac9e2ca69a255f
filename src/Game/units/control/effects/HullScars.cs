/// <summary>The scars of a hull, which grow with its losses, and the wreck that burns out in the end.</summary>
/// <param name="hull">Asked when they first appear.</param>
/// <param name="effectName">An effect of the hull's model that can show all of it.</param>
public class HullScars(Func<Model?> hull, string effectName)
{
    private const float UpdateCycle = 0.1f;

    /// <summary>Made once: a burning ship asks for one ten times a second.</summary>
    private static readonly string?[] _percentKeys = new string?[101];

    private Effect? _effect;
    private float _timer;
    private int _percent;

    /// <summary>From each frame: true ten times a second.</summary>
    public bool IsDue()
    {
        _timer -= GameTime.deltaTime;
        if (_timer >= 0)
            return false;
        _timer += UpdateCycle;
        return true;
    }

    /// <param name="lost">1 for everything.</param>
    public void Show(float lost)
    {
        _percent = Math.Clamp((int)MathF.Round(lost * 100), 0, 100);
        if (lost > 0)
            Made().Live()?.Play(_percentKeys[_percent] ??= FormattableString.Invariant($"DamagePercent:{_percent / 100f:0.00}"));
        else
            _effect.Live()?.Play("DamageReset");
    }

    /// <summary>Nothing of them grows any more.</summary>
    public void Fix()
    {
        if (_percent > 0)
            _effect.Live()?.Play(FormattableString.Invariant($"DamageAtOnce:{_percent / 100f:0.00}"));
    }

    /// <param name="time">Seconds until all of it is to be seen.</param>
    public void ShowWreck(float time) => Made().Live()?.Play(FormattableString.Invariant($"WreckageShow:{time}"));

    public void BurnOut(float time) => _effect.Live()?.Play(FormattableString.Invariant($"WreckageBurnOut:{time}"));
    public void KeepWreck() => _effect.Live()?.Play("WreckageKeep");

    /// <summary>The next life begins without any.</summary>
    public void Forget()
    {
        _effect = null;
        _percent = 0;
    }

    private Effect? Made()
    {
        if (_effect == null)
            _effect = hull().Live()?.UseEffect(effectName);
        return _effect;
    }
}
