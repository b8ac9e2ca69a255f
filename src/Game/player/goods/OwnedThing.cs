/// <summary>Something that a player has as a single piece, with a number and marks of its own.</summary>
public abstract class OwnedThing
{
    /// <summary>0 for a thing that is in no list.</summary>
    public int id;

    /// <summary>False for something that the game no longer knows.</summary>
    public bool isValid = true;

    /// <summary>A note that is stored with it; empty for most things.</summary>
    public string state = "";

    /// <summary>One sign for each mark, '0' for none. Marks behind the end are not set.</summary>
    public string userFlag = "";

    public abstract JsonNode ToJsonObject();

    /// <summary>The marks with one of them changed; the thing itself stays as it is.</summary>
    public string CalcUserFlag(int flag, char newValue) => CalcUserFlag(userFlag, flag, newValue);

    public static string CalcUserFlag(string orgin, int flag, char newValue)
    {
        var marks = orgin.PadRight(flag + 1, '0').ToCharArray();
        marks[flag] = newValue;
        return new string(marks);
    }

    /// <summary>The marks of a thing that the player has not seen yet.</summary>
    public abstract string CalcUserFlag_New_Set();

    protected char Mark(int flag) => flag < userFlag.Length ? userFlag[flag] : '0';
}
