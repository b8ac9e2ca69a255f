using System.Globalization;
using System.Xml;
using System.Xml.Serialization;

/// <summary>Records of which some may be missing.</summary>
public interface IXmlItems
{
    /// <summary>One had a mistake or no name, and was left out.</summary>
    bool hasLeftOut { get; }
}

/// <summary>Records by a key that each carries as an attribute, the form of most definition tables. Of two with the same key the first stays.</summary>
public abstract class VaelXmlItems<TKey, T> : VaelXmlDictionary<TKey, T>, IXmlItems where TKey : notnull where T : notnull
{
    public string itemName = "Item";

    /// <summary>Passes over elements with another name than <see cref="itemName"/>.</summary>
    public bool checkItemName;

    /// <summary>Refuses the whole table for a mistake in one record, which is left out otherwise.</summary>
    public bool allOrNone;

    public bool hasLeftOut { get; private set; }

    protected override void ReadEntry(XmlReader reader)
    {
        if (checkItemName && reader.Name != itemName)
            reader.Skip();
        else if (!TryKey(reader, out var key))
        {
            hasLeftOut = true;
            XmlMapper.PassOver(reader, $"<{reader.Name}> has no {keyWord}: nobody can find it", canLeaveOut: !allOrNone);
        }
        else if (!XmlMapper.TryReadElement<T>(reader, canLeaveOut: !allOrNone, out var item))
        {
            hasLeftOut = true;
        }
        else if (!TryAdd(key, item))
        {
            OnDuplicate(key);
        }
    }

    protected override void WriteEntry(XmlWriter writer, TKey key, T value) => XmlMapper.WriteElement(writer, value, typeof(T));

    /// <summary>The attribute that holds the key.</summary>
    protected abstract string keyWord { get; }

    protected abstract bool TryKey(XmlReader reader, out TKey key);
    protected abstract void OnDuplicate(TKey key);
}

/// <summary>Records by name.</summary>
[XmlRoot("VaelXmlDictionary_Item")]
public class VaelXmlDictionary_Item<T> : VaelXmlItems<string, T> where T : notnull
{
    protected override string keyWord => "name";
    protected override bool TryKey(XmlReader reader, out string key) => (key = reader.GetAttribute(keyWord) ?? "") != "";
    protected override void OnDuplicate(string key) => XmlMapper.Report($"name=\"{key}\" stands here for the second time", canLeaveOut: !allOrNone);
}

/// <summary>Records by number.</summary>
public class VaelXmlDictionary_Id_Item<T> : VaelXmlItems<int, T> where T : notnull
{
    protected override string keyWord => "id";
    protected override bool TryKey(XmlReader reader, out int key) => int.TryParse(reader.GetAttribute(keyWord), CultureInfo.InvariantCulture, out key);
    protected override void OnDuplicate(int key) => EngineLog.Error("duplicated key :" + key);
}
