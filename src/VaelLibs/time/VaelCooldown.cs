/// <summary>Lets an action through only every so many seconds, counted by the owner.</summary>
public class VaelCooldown
{
    private float _cdTimer, _cd;
    private Action? _action;
    private bool _autoAction;

    public VaelCooldown(float cd, Action? action = null) => Set(cd, action);

    /// <summary>Ready at once.</summary>
    public void Set(float cd, Action? action = null) => (_cd, _cdTimer, _action) = (cd, 0, action);

    /// <summary>Whether the stored action runs by itself as soon as it may.</summary>
    public void SetAuto(bool autoAction) => _autoAction = autoAction;

    public VaelCooldown Update(float deltaTime)
    {
        _cdTimer = Math.Max(0, _cdTimer - deltaTime);
        return _autoAction ? Do() : this;
    }

    public VaelCooldown Do() => Do(_action);

    /// <summary>Does nothing while the cooldown lasts.</summary>
    public VaelCooldown Do(Action? action)
    {
        if (_cdTimer > 0)
            return this;
        action?.Invoke();
        _cdTimer = _cd;
        return this;
    }
}

/// <summary>Several cooldowns by number.</summary>
public class VaelCooldownMulti
{
    private readonly List<VaelCooldown> _slots = [];

    public void Set(int slot, float cd, Action? action = null) => Slot(slot).Set(cd, action);
    public void SetAuto(int slot, bool autoAction) => Slot(slot).SetAuto(autoAction);

    public void OnUpdate(float deltaTime)
    {
        for (var i = 0; i < _slots.Count; i++)
            _slots[i].Update(deltaTime);
    }

    public void Do(int slot) => _slots[slot].Do();
    public void Do(int slot, Action? action) => _slots[slot].Do(action);

    private VaelCooldown Slot(int slot)
    {
        while (_slots.Count <= slot)
            _slots.Add(new VaelCooldown(0));
        return _slots[slot];
    }
}
