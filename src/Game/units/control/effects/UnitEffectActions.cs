/// <summary>Effects that several skills and buffs may ask for at once. They end with the last one.</summary>
public class UnitEffectActions(Unit unit)
{
    private readonly Dictionary<string, int> _users = [];

    public void Play(string name)
    {
        if ((_users[name] = _users.GetValueOrDefault(name) + 1) == 1)
            unit.model.Live()?.PlayEffect(name);
    }

    public void Stop(string name)
    {
        if (_users.GetValueOrDefault(name) is var users and > 0 && (_users[name] = users - 1) == 0)
            unit.model.Live()?.StopEffect(name);
    }

    public void Reset() => _users.Clear();
}
