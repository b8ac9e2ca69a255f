using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Serialization;

/// <summary>
/// Notes that a page makes for itself on this computer, such as what the player chose last: a file for each name. Nothing of it may be worth anything.
/// </summary>
[XmlRoot("Fields")]
public class DataFields : Param
{
    private const string Postfix = "xml";

    /// <summary>What was saved under this name; empty ones when there is nothing yet.</summary>
    public static DataFields Load(string name)
    {
        var saved = VaelPersistentFile.Exists(name, Postfix) ? VaelPersistentFile.Load(name, Postfix) : null;
        return saved is null or "" ? new DataFields { name = name }
            : VaelXmlSerialize.Deserialize<DataFields>(name, Encoding.UTF8.GetBytes(saved), VaelFile.EncryptionMode.None) ?? new DataFields { name = name };
    }

    public void Set(string name, object value) => this[name] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>Where that cannot be done, on a full disk say, the page goes on without its notes.</summary>
    public void Save()
    {
        try
        {
            VaelPersistentFile.Save(name, Postfix, Encoding.UTF8.GetString(XmlMapper.Write(this, typeof(DataFields))));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VaelLog.Warning($"The notes {name} cannot be saved: ", e);
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        writer.WriteAttributeString("name", name);

        // Reading gives the name as a field, too.
        foreach (var (field, value) in this)
            if (field != "name")
                writer.WriteAttributeString(field, value);
    }
}
