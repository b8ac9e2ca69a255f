using System.Globalization;
using System.Xml;
using System.Xml.Serialization;

/// <summary>Records by a key that each carries as an attribute. This is the form of most definition tables.</summary>
public abstract class VaelXmlItems<TKey, T> : VaelXmlDictionary<TKey, T> where TKey : notnull where T : notnull
{
    public string itemName = "Item";

    /// <summary>Passes over elements with another name than <see cref="itemName"/>.</summary>
    public bool checkItemName;

    /// <summary>Refuses the whole table for a mistake in one record, which is left out otherwise.</summary>
    public bool allOrNone;

    protected override void ReadEntry(XmlReader reader)
    {
        if (checkItemName && reader.Name != itemName || !TryKey(reader, out var key))
            reader.Skip();
        else if (XmlMapper.TryReadElement<T>(reader, canLeaveOut: !allOrNone, out var item) && !TryAdd(key, item))
            OnDuplicate(key);
    }

    protected override void WriteEntry(XmlWriter writer, TKey key, T value) => XmlMapper.WriteElement(writer, value, typeof(T));

    protected abstract bool TryKey(XmlReader reader, out TKey key);
    protected abstract void OnDuplicate(TKey key);
}

/// <summary>Records by name. Two of the same name are a mistake for which the whole table is refused.</summary>
[XmlRoot("VaelXmlDictionary_Item")]
public class VaelXmlDictionary_Item<T> : VaelXmlItems<string, T> where T : notnull
{
    protected override bool TryKey(XmlReader reader, out string key) => (key = reader.GetAttribute("name") ?? "") != "";
    protected override void OnDuplicate(string key) => XmlMapper.Report($"name=\"{key}\" stands here for the second time");
}

/// <summary>Records by number. Of two with the same number the first stays.</summary>
public class VaelXmlDictionary_Id_Item<T> : VaelXmlItems<int, T> where T : notnull
{
    protected override bool TryKey(XmlReader reader, out int key) => int.TryParse(reader.GetAttribute("id"), CultureInfo.InvariantCulture, out key);
    protected override void OnDuplicate(int key) => EngineLog.Error("duplicated key :" + key);
}
