using System.Xml;

/// <summary>Lets scripts walk through an XML document.</summary>
public static class ScriptXml
{
    public static XmlElement[] Elements(XmlNode node) => [.. node.ChildNodes.OfType<XmlElement>()];

    /// <summary>For whatever reads itself from XML. It stands on the node.</summary>
    public static XmlReader Reader(XmlNode node)
    {
        var reader = new XmlNodeReader(node);
        reader.MoveToContent();
        return reader;
    }
}
