/// <summary>Named texts that are read as values. A missing name gives the default, a wrong text is a format error.</summary>
public abstract class TextDictionary : Dictionary<string, string>
{
    /// <summary>
    /// An empty text is a wrong text here: a name that is there with nothing behind it throws and
    /// does not give the default.
    /// </summary>
    public int GetInt(string name, int defaultValue = 0) => TryGetValue(name, out var text) ? TextValue.Int(text) : defaultValue;
    public float GetFloat(string name, float defaultValue = 0) => TryGetValue(name, out var text) ? TextValue.Float(text) : defaultValue;
    public string GetStr(string name, string defaultValue = "") => GetValueOrDefault(name) ?? defaultValue;

    /// <summary>Unlike the other readers, every word that is not a yes is a no.</summary>
    public bool GetBool(string name, bool defaultValue = false) =>
        TryGetValue(name, out var text) ? text is "true" or "True" or "yes" or "on" or "1" : defaultValue;

    /// <summary>
    /// Empty counts as missing here. The pieces are not trimmed: "a, b" gives "a" and " b".
    /// </summary>
    public string[]? GetStrList(string name, char split = ',', string[]? defaultValue = null) =>
        VaelStrReader.ReadStrList(GetValueOrDefault(name), split, defaultValue);

    public DateTime GetDateTime(string name) => VaelDateTime.StringToDateTime(GetValueOrDefault(name));
    public DateTime GetDateTime(string name, DateTime defaultValue) => VaelDateTime.StringToDateTime(GetValueOrDefault(name), defaultValue);
    public Color GetColor(string name, Color defaultValue) => VaelColor.HexStrToColor(GetValueOrDefault(name), defaultValue);

    public T GetEnum<T>(string name, T defaultValue = default) where T : struct, Enum => (T)GetEnum(name, typeof(T), defaultValue);
    /// <summary>
    /// A number passes even if no member has it, because Enum.TryParse checks only that it fits the
    /// type.
    /// </summary>
    public object GetEnum(string name, Type type, object defaultValue) => TryGetValue(name, out var text) ? TextValue.Enum(text, type) : defaultValue;

    public T GetEnumCombin<T>(string name, T defaultValue = default) where T : struct, Enum => (T)GetEnumCombin(name, typeof(T), defaultValue);

    /// <summary>
    /// Empty gives the default, but spaces alone are a format error. Members are joined bit by bit:
    /// with A = 1 and B = 4, "A|B" gives 5.
    /// </summary>
    public object GetEnumCombin(string name, Type type, object defaultValue) =>
        GetValueOrDefault(name) is { Length: > 0 } text ? TextValue.Flags(text, type) : defaultValue;

    /// <summary>
    /// Null marks a missing name, so that the caller or the reader it calls can put in the default.
    /// </summary>
    private string? GetValueOrDefault(string name) => TryGetValue(name, out var text) ? text : null;
}
