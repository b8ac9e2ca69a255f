/// <summary>What is remembered of a player under one name: a number, a text and a time.</summary>
public abstract class PlayerValue
{
    public int id;
    public DateTime valueTime = VaelDateTime.NO_INIT_DATETIME;

    public string name { get; set; } = "";
    public int valueInt { get; set; }
    public string valueStr { get; set; } = "";
}

public class DataPlayerVar : PlayerValue;

public class DataPlayerState : PlayerValue;

/// <summary>The player's variables.</summary>
public class DataPlayerVarList
{
    private readonly Dictionary<string, DataPlayerVar> _vars = [];

    public void Put(DataPlayerVar value) => _vars[value.name] = value;

    public DataPlayerVar? Get(string name, bool debugWhenNull = false) => _vars.GetValueOrDefault(name);
}

/// <summary>The player's states.</summary>
public class DataPlayerStateList
{
    private readonly Dictionary<string, DataPlayerState> _states = [];

    public void Put(DataPlayerState value) => _states[value.name] = value;

    public DataPlayerState? Get(string name, bool errorWhenMiss = true) => _states.GetValueOrDefault(name);
}
