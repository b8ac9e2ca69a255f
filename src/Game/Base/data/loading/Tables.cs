using System.Xml;

/// <summary>The one way in which tables are loaded and looked up. What goes wrong is logged under the table's name.</summary>
public static class Tables
{
    private static readonly Dictionary<Type, IEnumerable<string>> _names = [];

    /// <summary>Loads one XML file that holds a record, a list or a dictionary.</summary>
    /// <param name="use">Keeps the table and works out what follows from it.</param>
    /// <param name="name">What the log calls the table, where that is not the name of its records.</param>
    public static bool Load<T>(string folder, string file, Action<T> use, string? name = null) where T : class
    {
        name ??= RecordOf(typeof(T)).Name;
        return Init(name, () => Take(name, Read<T>(folder, file), table =>
        {
            if (table is System.Collections.IDictionary { Keys: IEnumerable<string> names })
                SetNames(RecordOf(typeof(T)), names);
            use(table);
        }));
    }

    /// <summary>Loads one record from each XML file of a folder. A file that cannot be read comes as null.</summary>
    public static bool LoadAll<T>(string folder, Action<string, T?> use) where T : class => Init(typeof(T).Name, () =>
    {
        var names = new List<string>();
        foreach (var file in Resources.LoadAll<TextAsset>(folder))
        {
            names.Add(file.name);
            use(file.name, VaelXmlSerialize.Deserialize<T>($"{folder}/{file.name}", file.bytes, VaelFile.EncryptionMode.None));
        }

        SetNames(typeof(T), names);
        return true;
    });

    /// <summary>Loads each XML file of a folder as a document, for definitions whose parts are read later.</summary>
    public static bool LoadAllDocs<T>(string folder, Action<string, XmlDocument> use) => Init(typeof(T).Name, () =>
    {
        var names = new List<string>();
        foreach (var file in Resources.LoadAll<TextAsset>(folder))
            if (VaelXmlRead.ReadBytes(file.bytes, null, VaelFile.EncryptionMode.None) is { } document)
            {
                names.Add(file.name);
                use(file.name, document);
            }

        SetNames(typeof(T), names);
        return true;
    });

    /// <summary>Loads one text, such as JSON or lines of cells, for a table of T.</summary>
    public static bool LoadText<T>(string folder, string file, string postfix, Action<string> use) =>
        Init(typeof(T).Name, () => Take(typeof(T).Name, ReadText(folder, file), use));

    /// <summary>Runs a loading of any form: an exception is logged and makes it fail.</summary>
    public static bool Init(string name, Func<bool> load)
    {
        try
        {
            return load();
        }
        catch (Exception e)
        {
            VaelLog.Error($"{name} Init fail: {e.Message}", e.StackTrace);
            return false;
        }
    }

    /// <summary>The definition of this name. A miss is logged with table and name, and gives null.</summary>
    /// <param name="complaint">Stands before the name in the log, in place of "InfoStyle Get fail:".</param>
    public static T? Find<T>(Dictionary<string, T>? table, string name, string? complaint = null) where T : class
    {
        if (table is not null && table.TryGetValue(name, out var found))
            return found;
        VaelLog.Error((complaint ?? typeof(T).Name + " Get fail:") + name);
        return null;
    }

    /// <summary>The names of all loaded definitions of a type, for the check of the content.</summary>
    public static IEnumerable<string>? NamesOf(Type record) => _names.GetValueOrDefault(record);

    /// <summary>Only for tables that are no dictionaries and no folders.</summary>
    public static void SetNames(Type record, IEnumerable<string> names) => _names[record] = names;

    private static bool Take<T>(string name, T? table, Action<T> use) where T : class
    {
        if (table is null)
        {
            VaelLog.Error(name + " Init fail(null)");
            return false;
        }

        use(table);
        return true;
    }

    private static T? Read<T>(string folder, string file) where T : class =>
        Resources.Load<TextAsset>($"{folder}/{file}").Live() is { } text
            ? VaelXmlSerialize.Deserialize<T>($"{folder}/{file}", text.bytes, VaelFile.EncryptionMode.None)
            : null;

    private static string? ReadText(string folder, string file) =>
        Resources.Load<TextAsset>($"{folder}/{file}").Live()?.text is { Length: > 0 } text ? text : null;

    /// <summary>What a dictionary or list holds; a single record itself.</summary>
    private static Type RecordOf(Type table)
    {
        for (var type = table; type is not null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericArguments() is [.., var record] && type.GetGenericTypeDefinition() is var form
                && (form == typeof(Dictionary<,>) || form == typeof(List<>)))
                return record;
        return table;
    }
}
