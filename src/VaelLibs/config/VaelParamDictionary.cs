/*
 * Splits one text into a dictionary, with named pieces under their names and bare pieces under
 * their positions. The readers that take an index and a name pick the key through KeyOf and leave
 * the rest to TextDictionary, so its rules for defaults and errors hold here too. ReadStringParam
 * must run before them, and it drops what an earlier run had stored.
 */
using System.Globalization;

/// <summary>Parameters in one text, some by name and some by position: "3, speed=2, Halberd".</summary>
public class VaelParamDictionary : TextDictionary
{
    /// <summary>Positions count every piece, named ones too.</summary>
    public virtual void ReadStringParam(string str, char split = ',')
    {
        Clear();
        // "3, speed=2, Halberd" is stored as "0" with "3", "speed" with "2", and "2" with "
        // Halberd"; there is no "1". A bare piece keeps its spaces. A piece with two or more "="
        // fits no case and is left out, but still counts as a position.
        foreach (var (i, piece) in str.Split(split).Index())
            switch (piece.Split('='))
            {
                case [_]:
                    Add(KeyOf(i), piece);
                    break;
                case [var key, var value]:
                    // Add throws if a key comes twice, so a repeated name is an error and not an
                    // overwrite.
                    Add(key.Trim(), value.Trim());
                    break;
            }
    }

    // The name wins; the position serves where the name is not given.
    public int GetInt(int index, string? name, int defaultValue = 0) => GetInt(KeyOf(index, name), defaultValue);
    public float GetFloat(int index, string? name, float defaultValue = 0) => GetFloat(KeyOf(index, name), defaultValue);
    public string GetStr(int index, string? name, string defaultValue = "") => GetStr(KeyOf(index, name), defaultValue);
    public bool GetBool(int index, string? name, bool defaultValue = false) => GetBool(KeyOf(index, name), defaultValue);
    public string[]? GetStrList(int index, string? name, char split = ',', string[]? defaultValue = null) =>
        GetStrList(KeyOf(index, name), split, defaultValue);
    public DateTime GetDateTime(int index, string? name) => GetDateTime(KeyOf(index, name));
    public DateTime GetDateTime(int index, string? name, DateTime defaultValue) => GetDateTime(KeyOf(index, name), defaultValue);
    public Color GetColor(int index, string? name, Color defaultValue) => GetColor(KeyOf(index, name), defaultValue);
    public T GetEnum<T>(int index, string? name, T defaultValue = default) where T : struct, Enum => GetEnum(KeyOf(index, name), defaultValue);
    public object GetEnum(int index, string? name, Type type, object defaultValue) => GetEnum(KeyOf(index, name), type, defaultValue);
    public T GetEnumCombin<T>(int index, string? name, T defaultValue = default) where T : struct, Enum => GetEnumCombin(KeyOf(index, name), defaultValue);
    public object GetEnumCombin(int index, string? name, Type type, object defaultValue) => GetEnumCombin(KeyOf(index, name), type, defaultValue);

    /// <summary>
    /// The number is written just as ReadStringParam writes it, or the keys would not meet. If
    /// neither name nor position is there, the position's key finds nothing and the reader gives
    /// its default.
    /// </summary>
    private string KeyOf(int index, string? name = null) =>
        name != null && ContainsKey(name) ? name : index.ToString(CultureInfo.InvariantCulture);
}
