using System.Xml;

/// <summary>The one way in which tables are loaded and looked up. What goes wrong is logged under the table's name.</summary>
public static class Tables
{
    private static readonly Dictionary<Type, (string place, IEnumerable<string> names)> _names = [];

    /// <summary>Loads one XML file that holds a record, a list or a dictionary.</summary>
    /// <param name="use">Keeps the table and works out what follows from it.</param>
    /// <param name="name">What the log calls the table, where that is not the name of its records.</param>
    /// <param name="mayBeEmpty">Else a table without a record counts as missing.</param>
    public static bool Load<T>(string folder, string file, Action<T> use, string? name = null, bool mayBeEmpty = true) where T : class
    {
        var record = RecordOf(typeof(T));
        name ??= record.Name;
        return Init(name, () =>
        {
            var found = files.LoadXmlData<T>(folder, file);
            if (!mayBeEmpty && found is System.Collections.ICollection { Count: 0 })
                found = null;
            if (found is System.Collections.IDictionary { Keys: IEnumerable<string> names })
                SetNames(record, names, $"{folder}/{file}.xml");
            return Take(name, found, use);
        });
    }

    /// <summary>Loads one record from each XML file of a folder. A file that cannot be read comes as null.</summary>
    public static bool LoadAll<T>(string folder, Action<string, T?> use) where T : class => Init(typeof(T).Name, () =>
    {
        var names = new List<string>();
        files.LoadAllXmlData<T>(folder, (name, record) =>
        {
            names.Add(name);
            use(name, record);
        });
        SetNames(typeof(T), names, folder + "/");
        return true;
    });

    /// <summary>Loads each XML file of a folder as a document, for definitions whose parts are read later.</summary>
    /// <param name="name">What the log calls the table, where that is not T.</param>
    public static bool LoadAllDocs<T>(string folder, Action<string, XmlDocument> use, string? name = null) => Init(name ?? typeof(T).Name, () =>
    {
        var documents = files.LoadAllXmlDoc(folder);
        SetNames(typeof(T), documents.Keys, folder + "/");
        foreach (var (file, document) in documents)
        {
            DocumentFields.file = $"{folder}/{file}";
            use(file, document);
        }

        return true;
    });

    /// <summary>Loads one XML file as a document.</summary>
    public static bool LoadDoc<T>(string folder, string file, Action<XmlDocument> use) => Init(typeof(T).Name, () =>
    {
        DocumentFields.file = $"{folder}/{file}";
        use(files.LoadXmlDoc(folder, file) ?? throw new FileNotFoundException("fail not found"));
        return true;
    });

    /// <summary>Loads one text, such as JSON or lines of cells, for a table of T.</summary>
    public static bool LoadText<T>(string folder, string file, string postfix, Action<string> use) =>
        Init(typeof(T).Name, () => Take(typeof(T).Name, files.LoadText(folder, file, postfix) is { Length: > 0 } text ? text : null, use));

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
    public static T? Find<TKey, T>(Dictionary<TKey, T> table, TKey name, string? complaint = null) where TKey : notnull where T : class =>
        table.TryGetValue(name, out var found) ? found : Missed<T>((complaint ?? typeof(T).Name + " Get fail:") + name);

    /// <summary>Logs that a definition is not there, and gives null.</summary>
    public static T? Missed<T>(string complaint) where T : class
    {
        VaelLog.Error(complaint);
        return null;
    }

    /// <summary>The first record that fits a key; null for none. With a static test it makes no garbage.</summary>
    public static T? First<T, TKey>(IReadOnlyList<T> records, TKey key, Func<T, TKey, bool> fits) where T : class
    {
        for (var i = 0; i < records.Count; i++)
            if (fits(records[i], key))
                return records[i];
        return null;
    }

    /// <summary>What the check of the content takes for definitions of this type. Dictionaries and folders are known without it.</summary>
    /// <param name="place">The file, or with a "/" behind it the folder that has a file for each name; null for the one read last.</param>
    public static void SetNames(Type record, IEnumerable<string> names, string? place = null) =>
        _names[record] = (place ?? (_names.TryGetValue(record, out var before) ? before.place : "Data"), names);

    /// <summary>All loaded definitions by their types.</summary>
    internal static IReadOnlyDictionary<Type, (string place, IEnumerable<string> names)> names => _names;

    /// <summary>Tools and tests may look into tables without having started the game.</summary>
    private static VaelResourceManager files => VaelResourceManager.instance.Live() ?? VaelResourceManager.Create_Resources();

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
