using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

/// <summary>A set of flags that stands in XML as its number, so that new names for flags do no harm to old files.</summary>
[XmlRoot("SerizlizableMultipleValueEnum")]
public class SerizlizableMultipleValueEnum<T> : IXmlSerializable where T : struct, Enum
{
    public SerizlizableMultipleValueEnum()
    {
    }

    public SerizlizableMultipleValueEnum(T value) => EnumValue = value;

    public T EnumValue { get; private set; }

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        if (reader.IsEmptyElement)
        {
            reader.Read();
            return;
        }

        for (reader.ReadStartElement(); reader.MoveToContent() == XmlNodeType.Element; reader.ReadEndElement())
        {
            reader.ReadStartElement("EnumValue");
            EnumValue = (T)Enum.ToObject(typeof(T), reader.ReadElementContentAsInt("int", ""));
        }

        reader.ReadEndElement();
    }

    public void WriteXml(XmlWriter writer)
    {
        writer.WriteStartElement("EnumValue");
        writer.WriteElementString("int", Convert.ToInt32(EnumValue, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture));
        writer.WriteEndElement();
    }
}
