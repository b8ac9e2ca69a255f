/// <summary>A change of one variable or state of the player. Only what is marked as set changes.</summary>
public abstract class PlayerValueSet(string name, string category)
{
    public string name = name;
    public bool setInt, setStr, setTime;
    public int valueInt;
    public string valueStr = "";
    public DateTime valueTime = VaelDateTime.NO_INIT_DATETIME;
    public string category = category;

    // How it was before, kept by the list for the way back.
    public int originInt;
    public string originStr = "";
    public DateTime originTime = VaelDateTime.NO_INIT_DATETIME;

    public bool needSet => setInt || setStr || setTime;
}

public class PlayerVarValueSet(string name = "", string category = "") : PlayerValueSet(name, category)
{
    public DataPlayerVar? originData;
    public int originId;
    public string originName = "";
}

public class PlayerStateValueSet(string name = "", string category = "") : PlayerValueSet(name, category);

/// <summary>Raises the number of a variable or state of the player.</summary>
public abstract class PlayerValueIncrease(string name, int value, string category)
{
    public string name = name;
    public int value = value;
    public string category = category;
    public int originValue;
}

public class PlayerVarValueIncrease(string name = "", int value = 0, string category = "") : PlayerValueIncrease(name, value, category)
{
    public static PlayerVarValueIncrease None = new();

    public bool originLocalVirtual;
}

public class PlayerStateValueIncrease(string name = "", int value = 0, string category = "") : PlayerValueIncrease(name, value, category)
{
    public static PlayerStateValueIncrease None = new();
}
