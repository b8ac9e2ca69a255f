using System.Xml;
using System.Xml.Serialization;

/// <summary>Texts in elements that are named by their keys: <c>&lt;Greeting&gt;Hello&lt;/Greeting&gt;</c>.</summary>
[XmlRoot("VaelXmlDictionary_Content")]
public class VaelXmlDictionary_Content : VaelXmlDictionary<string, string>
{
    protected override void ReadEntry(XmlReader reader) => Add(reader.LocalName, reader.ReadElementContentAsString());
    protected override void WriteEntry(XmlWriter writer, string key, string value) => writer.WriteElementString(key, value);
}

/// <summary>Whole numbers in elements that are named by their keys; an empty element is 0.</summary>
[XmlRoot("VaelXmlDictionary_Content")]
public class VaelXmlDictionary_ContentInt : VaelXmlDictionary<string, int>
{
    protected override void ReadEntry(XmlReader reader) => Add(reader.LocalName, VaelStrReader.ReadInt(reader.ReadElementContentAsString()));
    protected override void WriteEntry(XmlWriter writer, string key, int value) => writer.WriteElementString(key, XmlConvert.ToString(value));
}

/// <summary>Texts in elements that are named by their keys: <c>&lt;Greeting value="Hello" /&gt;</c>.</summary>
[XmlRoot("VaelXmlDictionary_Value")]
public class VaelXmlDictionary_Value : VaelXmlDictionary<string, string?>
{
    protected override void ReadEntry(XmlReader reader)
    {
        Add(reader.LocalName, reader.GetAttribute("value"));
        reader.Skip();
    }

    protected override void WriteEntry(XmlWriter writer, string key, string? value)
    {
        writer.WriteStartElement(key);
        if (value != null)
            writer.WriteAttributeString("value", value);
        writer.WriteEndElement();
    }
}
