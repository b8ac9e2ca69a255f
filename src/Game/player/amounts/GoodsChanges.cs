/// <summary>So much of one currency, to be given or taken.</summary>
public struct AccountChange(AccountType type, int amount)
{
    public static AccountChange None;

    public AccountType type = type;
    public int amount = amount;

    public readonly bool isNone => amount < 1;
}

/// <summary>So much of one item.</summary>
public struct PlayerItemChange(string name, int amount, DateTime refreshTime)
{
    public static PlayerItemChange None = new("", 0);

    public string name = name;
    public int amount = amount;
    public DateTime refreshTime = refreshTime;

    public PlayerItemChange(string name, int amount) : this(name, amount, VaelDateTime.NO_INIT_DATETIME) { }

    public readonly bool isNone => amount < 1 || string.IsNullOrEmpty(name);
}

/// <summary>So much of one collectable.</summary>
public struct PlayerCollectionChange(string name, int amount, DateTime refTime)
{
    public static PlayerCollectionChange None = new("", 0);

    public string name = name;
    public int amount = amount;

    /// <summary>The time of the last reset; not set for none.</summary>
    public DateTime refTime = refTime;

    public PlayerCollectionChange(string name, int amount) : this(name, amount, VaelDateTime.NO_INIT_DATETIME) { }

    public readonly bool isNone => amount < 1 || string.IsNullOrEmpty(name);
}

/// <summary>A permission that is to reach an amount, to be there, or to go.</summary>
public class PlayerPermissionObtain(string name, int amount, string category = "")
{
    public static PlayerPermissionObtain None = new("", 0);

    public string name = name;
    public int amount = amount;

    /// <summary>For the server's books.</summary>
    public string category = category;

    // How it was before, kept by the list for the way back.
    public int originAmount, originId = -1;
    public DataPlayerPermission? originData;
    public bool isNew;
}

/// <summary>So much renown with one side.</summary>
public class PlayerRenownValue(string name, int amount)
{
    public static PlayerRenownValue None = new("", 0);

    public string name = name;
    public int amount = amount;
}
