/// <summary>A missile that waits for a word of its skill. Once it is gone, and perhaps flies for somebody else, nobody hears it.</summary>
public readonly struct HeldMissile(Bullet missile)
{
    private readonly int _launch = missile.launch;

    private bool isThere => missile != null && missile.valid && missile.launch == _launch;

    public void Release()
    {
        if (isThere)
            missile.Call("OnStartCast", 0);
    }

    /// <summary>The word never comes.</summary>
    public void Drop()
    {
        if (isThere)
            missile.Free();
    }
}

/// <summary>All that hang beside a ship until they may go.</summary>
public sealed class HeldMissiles
{
    private readonly List<HeldMissile> _missiles = [];

    public void Add(Bullet missile) => _missiles.Add(new HeldMissile(missile));

    public void Release()
    {
        foreach (var missile in _missiles)
            missile.Release();
        _missiles.Clear();
    }

    public void Drop()
    {
        foreach (var missile in _missiles)
            missile.Drop();
        _missiles.Clear();
    }
}
