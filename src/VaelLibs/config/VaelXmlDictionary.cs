using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

/// <summary>A dictionary that stands in XML as one element, with one child element for each entry.</summary>
public abstract class VaelXmlDictionary<TKey, TValue> : Dictionary<TKey, TValue>, IXmlSerializable where TKey : notnull
{
    /// <summary>The element around the entries, for messages.</summary>
    public string debugName = "";

    public XmlSchema? GetSchema() => null;

    /// <summary>Adds the entries of the element on which the reader stands.</summary>
    public virtual void ReadXml(XmlReader reader)
    {
        debugName = reader.Name;
        if (reader.IsEmptyElement)
            VaelLog.Warning(debugName + " empty xml");
        else
            for (reader.Read(); reader.NodeType != XmlNodeType.EndElement && !reader.EOF;)
            {
                if (reader.NodeType == XmlNodeType.Element)
                    ReadEntry(reader);
                else
                    reader.Read();
            }

        reader.Read();
    }

    public virtual void WriteXml(XmlWriter writer)
    {
        foreach (var (key, value) in this)
            WriteEntry(writer, key, value);
    }

    /// <summary>Takes one child element and moves past it.</summary>
    protected abstract void ReadEntry(XmlReader reader);

    protected abstract void WriteEntry(XmlWriter writer, TKey key, TValue value);
}
