using System.Xml.Serialization;

/// <summary>
/// A table of which there is one, in "Data/Config" under the name of its XML element. It is loaded into <see cref="_"/> and never changes after that.
/// </summary>
public abstract class ConfigTable<T> where T : ConfigTable<T>
{
    public static T _ = null!;

    private static readonly string _file = ((XmlRootAttribute)Attribute.GetCustomAttribute(typeof(T), typeof(XmlRootAttribute))!).ElementName;

    public static bool Init() => Load(typeof(T).Name);

    /// <param name="name">What the log calls the table.</param>
    protected static bool Load(string name) => Tables.Load<T>("Data/Config", _file, table =>
    {
        table.OnLoaded();
        _ = table;
    }, name);

    /// <summary>Works out what follows from the values, such as tables of chance.</summary>
    protected virtual void OnLoaded()
    {
    }
}
