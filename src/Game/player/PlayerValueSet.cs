/// <summary>A change of one variable or state of the player. Only what is marked as set changes.</summary>
public abstract class PlayerValueSet(string name, string category)
{
    public string name = name;
    public bool setInt, setStr, setTime;
    public int valueInt;
    public string valueStr = "";
    public DateTime valueTime = VaelDateTime.NO_INIT_DATETIME;
    public string category = category;

    public bool needSet => setInt || setStr || setTime;
}

public class PlayerVarValueSet(string name = "", string category = "") : PlayerValueSet(name, category);

public class PlayerStateValueSet(string name = "", string category = "") : PlayerValueSet(name, category);
