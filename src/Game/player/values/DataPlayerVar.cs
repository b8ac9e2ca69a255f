/// <summary>A variable of the player, such as a bonus that runs out.</summary>
public class DataPlayerVar : PlayerValue
{
    public InfoPlayerVar info = new();

    /// <summary>What it does for the player's ships, once somebody asked.</summary>
    public BattleReinforce? reinforce;

    private HashSet<string>? _keys;

    /// <summary>Kept on this device only.</summary>
    public bool localVirutal => info.localVirtual;

    /// <summary>"Boost.Attack.Light" has the keys "Boost", "Boost.Attack" and its whole name.</summary>
    public bool HasKey(string key)
    {
        if (_keys is null)
        {
            _keys = [];
            for (var dot = name.IndexOf('.'); dot >= 0; dot = name.IndexOf('.', dot + 1))
                _keys.Add(name[..dot]);
            _keys.Add(name);
        }

        return _keys.Contains(key);
    }

    /// <summary>Until its time is over, also in a night when clocks are set.</summary>
    internal TimeSpan left => valueTime.ToUniversalTime() - VaelNetworkTime.time.ToUniversalTime();

    /// <summary>Its time is over. One without a time never ends.</summary>
    internal bool isExpired => !valueTime.IsNoInitTime() && left < TimeSpan.Zero;
}
