using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

/// <summary>The attributes of one XML element, whatever they are called.</summary>
[XmlRoot("Param")]
public class VaelXmlParam : TextDictionary, IXmlSerializable
{
    public string name = "";

    public XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        while (reader.MoveToNextAttribute())
            Add(reader.Name, reader.Value);
        reader.MoveToElement();
        name = GetStr("name", name);

        // The whole element: one written with an end tag would otherwise close its parent.
        reader.Skip();
    }

    public virtual void WriteXml(XmlWriter writer)
    {
    }
}
