using System.Xml;

/// <summary>A document whose elements remember their lines, for messages to whoever wrote the file.</summary>
internal sealed class XmlLines : XmlDocument
{
    private IXmlLineInfo? _at;

    public override void Load(XmlReader reader)
    {
        _at = reader as IXmlLineInfo;
        base.Load(reader);
        _at = null;
    }

    public override XmlElement CreateElement(string? prefix, string localName, string? namespaceURI) =>
        new Element(prefix, localName, namespaceURI, this) { LineNumber = _at?.LineNumber ?? 0, LinePosition = _at?.LinePosition ?? 0 };

    private sealed class Element(string? prefix, string name, string? space, XmlDocument document) : XmlElement(prefix ?? "", name, space, document), IXmlLineInfo
    {
        public int LineNumber { get; init; }
        public int LinePosition { get; init; }
        public bool HasLineInfo() => LineNumber > 0;
    }
}
