/*
 * Fills values into texts that the lookup methods find; VaelStringFormat does the filling. The
 * main methods come in pairs: with type and name they search all files together, with a file index
 * in front they start from that one file. Methods built on Get receive a key in percent signs for
 * a missing text and format that, while those built on GetNullIfNull accept only an exact match
 * and skip the formatting without one. A failure they notice ends in a warning and a key in place
 * of the text. They only read the tables, so the texts have to be loaded before.
 */
using System.Xml;

/// <summary>Texts with values in them, by place ({0}) or by name ({hp}, {hp:N0}).</summary>
public partial class VaelLocalization
{
    /// <summary>
    /// Get does not throw for a missing text: it warns and answers with a key such as %Shop.Price%,
    /// which is then formatted like any text. The catch handles a text and values that do not go
    /// together. It gives back the same key, so only the log tells the two cases apart.
    /// </summary>
    public static string Format(string type, string name, params object[] values)
    {
        try
        {
            return VaelStringFormat.Format(Get(type, name), values);
        }
        catch (Exception e) when (e is FormatException or ArgumentNullException)
        {
            EngineLog.Warning($"<{type}><{name}> lang-dict no found or format fail: {e.Message}");
            return Key(type, name);
        }
    }

    /// <summary>
    /// Here the two fallbacks look different: for a missing text Get puts the file's name into the
    /// key, while the catch puts its number there, so %2.Shop.Price% points to a text that could
    /// not be filled. The index must be a valid one, because the exception for a wrong index passes
    /// this filter.
    /// </summary>
    public static string Format(int langFileIndex, string type, string name, params object[] values)
    {
        try
        {
            return VaelStringFormat.Format(Get(langFileIndex, type, name), values);
        }
        catch (Exception e) when (e is FormatException or ArgumentNullException)
        {
            EngineLog.Warning($"{Place(langFileIndex, type, name)} lang-index-dict no found or format fail: {e.Message}");
            return Key(langFileIndex, type, name);
        }
    }

    /// <summary>
    /// The short forms only fix the file or the type, and hand the array of values on as it is, so
    /// {0} stays the first value. FormatDefault and FormatType search all files; the others take
    /// the path with a file index and its fallbacks. FormatSceneCurrent reads sceneName at each
    /// call.
    /// </summary>
    public static string FormatDefault(string name, params object[] values) => Format(Default, name, values);
    public static string FormatType(string type, string name, params object[] values) => Format(type, name, values);
    public static string FormatUI(string type, string name, params object[] values) => Format(UI, type, name, values);
    public static string FormatUIType(string type, string name, params object[] values) => Format(UI, type, name, values);
    public static string FormatUIDefault(string name, params object[] values) => Format(UI, Default, name, values);
    public static string FormatCore(string type, string name, params object[] values) => Format(Core, type, name, values);
    public static string FormatScene(string type, string name, params object[] values) => Format(Scene, type, name, values);
    public static string FormatSceneType(string type, string name, params object[] values) => Format(Scene, type, name, values);
    public static string FormatSceneCurrent(string name, params object[] values) => Format(Scene, sceneName, name, values);

    /// <summary>By "name", "type.name" or "file.type.name".</summary>
    public static string FormatWithFillKey(string fullKey, params object[] values)
    {
        try
        {
            return VaelStringFormat.Format(GetWithFullKey(fullKey), values);
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            // ArgumentException is wider than the type caught above. An unknown file name in the
            // key becomes the index -1, and a list throws ArgumentOutOfRangeException for that,
            // which derives from it. The answer is the key as it was passed in, without percent
            // signs.
            EngineLog.Warning($"<{fullKey}> lang dict no found or format fail: {e.Message}");
            return fullKey;
        }
    }

    /// <summary>Puts raw values in; the text says how each is shown: see <see cref="VaelStringFormat"/>.</summary>
    public static string FormatDictionary(string type, string name, Dictionary<string, string>? formatDict) =>
        GetNullIfNull(type, name) is { } text
            ? VaelStringFormat.FormatAdvance_Dictionary(text, formatDict)
            : Warned($"<{type}><{name}> lang dict no found", Key(type, name));

    /// <inheritdoc cref="FormatDictionary(string, string, Dictionary{string, string})"/>
    public static string FormatDictionary(int langFileIndex, string type, string name, Dictionary<string, string>? formatDict) =>
        GetNullIfNull(langFileIndex, type, name) is { } text
            ? VaelStringFormat.FormatAdvance_Dictionary(text, formatDict)
            : Warned($"{Place(langFileIndex, type, name)} lang-index-dict no found", Key(langFileIndex, type, name));

    /// <inheritdoc cref="FormatDictionary(string, string, Dictionary{string, string})"/>
    public static string FormatKeyValueArray(string type, string name, string[]? keys, string[]? values) =>
        keys is null || values?.Length != keys.Length ? Warned($"<{type}><{name}>: keys or values format is error", Key(type, name))
        : GetNullIfNull(type, name) is { } text ? VaelStringFormat.FormatAdvance_KeyValueArray(text, keys, values)
        : Warned($"<{type}><{name}> lang dict no found", Key(type, name));

    /// <inheritdoc cref="FormatDictionary(string, string, Dictionary{string, string})"/>
    public static string FormatKeyValueArray(int langFileIndex, string type, string name, string[]? keys, string[]? values) =>
        keys is null || values?.Length != keys.Length
            ? Warned($"{Place(langFileIndex, type, name)}: keys or values format is error", Key(langFileIndex, type, name))
        : GetNullIfNull(langFileIndex, type, name) is { } text ? VaelStringFormat.FormatAdvance_KeyValueArray(text, keys, values)
        : Warned($"{Place(langFileIndex, type, name)} lang-index-dict no found", Key(langFileIndex, type, name));

    /// <summary>Puts finished texts in. What stands behind "#HIDE=" is for <see cref="ParseAttrFmtDefine(string, string)"/> only.</summary>
    public static string FormatAttrFmtStr(string type, string name, Dictionary<string, string>? formatDict)
    {
        // The hidden part is cut off before the values go in, so its placeholders are not filled.
        // The pattern fits neither null nor an empty string, and both therefore end in the warning
        // and the key.
        if (VaelStringFormat.FormatAttrFmtStr_Dictionary(WithoutHidden(Get(type, name)), formatDict) is { Length: > 0 } text)
            return text;
        VaelLog.Warning($"<{type}><{name}> lang dict fail");
        return Key(type, name);
    }

    /// <inheritdoc cref="FormatAttrFmtStr(string, string, Dictionary{string, string})"/>
    public static string FormatAttrFmtStr(int langFileIndex, string type, string name, Dictionary<string, string>? formatDict)
    {
        if (VaelStringFormat.FormatAttrFmtStr_Dictionary(WithoutHidden(Get(langFileIndex, type, name)), formatDict) is { Length: > 0 } text)
            return text;
        VaelLog.Warning($"{Place(langFileIndex, type, name)} lang-index-dict fail");
        // This key carries the file's number, unlike the one that Get makes for a missing text.
        return Key(langFileIndex, type, name);
    }

    /// <summary>Puts the attributes of an element in, as they are.</summary>
    public static string FormatXmlAttributeCollection(string type, string name, XmlAttributeCollection? formatDict) =>
        formatDict is null
            ? Warned($"<{type}><{name}> lang dict no found", Key(type, name))
            : VaelStringFormat.FormatSimple_XmlAttrbute(Get(type, name), formatDict);

    /// <inheritdoc cref="FormatXmlAttributeCollection(string, string, XmlAttributeCollection)"/>
    public static string FormatXmlAttributeCollection(int langFileIndex, string type, string name, XmlAttributeCollection? formatDict) =>
        formatDict is null
            ? Warned($"{Place(langFileIndex, type, name)} lang dict no found", Key(langFileIndex, type, name))
            : VaelStringFormat.FormatSimple_XmlAttrbute(Get(langFileIndex, type, name), formatDict);

    /// <summary>Which values a text wants, and of what kind: "Int", "Float", "Percent", "Second" or any.</summary>
    public static Dictionary<string, string> ParseAttrFmtDefine(string type, string name) => VaelStringFormat.ParseAttrFmtDefine(Get(type, name));

    /// <inheritdoc cref="ParseAttrFmtDefine(string, string)"/>
    public static Dictionary<string, string> ParseAttrFmtDefine(int langFileIndex, string type, string name) =>
        VaelStringFormat.ParseAttrFmtDefine(Get(langFileIndex, type, name));

    /// <summary>
    /// Names the file in warnings, where the keys made here have only its number. It needs a valid
    /// index itself.
    /// </summary>
    private static string Place(int file, string type, string name) => $"<{langIndexNames[file]}><{type}><{name}>";

    /// <summary>
    /// LastIndexOf gives -1 without a marker, and the text stays whole. "Attack {atk}#HIDE={x}" has
    /// it at 12 and becomes "Attack {atk}". Of several markers the last one counts:
    /// "a#HIDE=b#HIDE=c" becomes "a#HIDE=b".
    /// </summary>
    private static string WithoutHidden(string text) => text.LastIndexOf("#HIDE=", StringComparison.Ordinal) is >= 0 and var at ? text[..at] : text;

    /// <summary>
    /// Joins warning and answer in one expression, so that the conditional expressions above can
    /// log in just the branch that failed.
    /// </summary>
    private static string Warned(string warning, string answer)
    {
        EngineLog.Warning(warning);
        return answer;
    }
}
