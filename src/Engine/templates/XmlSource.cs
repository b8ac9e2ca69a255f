using System.Xml;

/// <summary>XML to read: a text, the bytes of a file, or an element that was loaded earlier.</summary>
public readonly struct XmlSource
{
    private static readonly XmlReaderSettings _settings = new()
    {
        IgnoreComments = true,
        IgnoreProcessingInstructions = true,
        IgnoreWhitespace = true,
        DtdProcessing = DtdProcessing.Ignore,
        CloseInput = true,
    };

    private readonly Func<XmlReader> _open;

    private XmlSource(Func<XmlReader> open) => _open = open;

    public static implicit operator XmlSource(string text) => new(() => XmlReader.Create(new StringReader(text.TrimStart('\uFEFF')), _settings));
    public static implicit operator XmlSource(byte[] bytes) => new(() => XmlReader.Create(new MemoryStream(bytes), _settings));
    public static implicit operator XmlSource(Stream file) => new(() => XmlReader.Create(file, _settings));
    public static implicit operator XmlSource(XmlNode node) => new(() => XmlReader.Create(new XmlNodeReader(node), _settings));

    /// <summary>A reader that passes over comments and the white space between elements.</summary>
    public XmlReader Open() => _open();
}
