using System.Xml;
using System.Xml.Serialization;

/// <summary>Named values in equal elements: <c>&lt;Item name="Greeting" value="Hello" /&gt;</c>. Elements of another name are passed over.</summary>
public abstract class VaelXmlItemValues<T> : VaelXmlDictionary<string, T>
{
    public string itemName = "Item";

    protected override void ReadEntry(XmlReader reader)
    {
        if (reader.Name == itemName && reader.GetAttribute("name") is { Length: > 0 } name)
            Add(name, FromText(reader.GetAttribute("value") ?? ""));
        reader.Skip();
    }

    protected override void WriteEntry(XmlWriter writer, string key, T value)
    {
        writer.WriteStartElement(itemName);
        writer.WriteAttributeString("name", key);
        writer.WriteAttributeString("value", $"{value}");
        writer.WriteEndElement();
    }

    protected abstract T FromText(string text);
}

[XmlRoot("VaelXmlDictionary_ItemValue")]
public class VaelXmlDictionary_ItemValue : VaelXmlItemValues<string>
{
    protected override string FromText(string text) => text;
}

[XmlRoot("VaelXmlDictionary_ItemValueInt")]
public class VaelXmlDictionary_ItemValueInt : VaelXmlItemValues<int>
{
    protected override int FromText(string text) => TextValue.Int(text);
}
