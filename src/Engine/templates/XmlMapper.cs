using System.Reflection;
using System.Text;
using System.Xml;

/// <summary>
/// Turns XML into records and back, by the class library's own markings. It reads on after a mistake, so that a
/// writer of data sees all of them at once.
/// </summary>
public static class XmlMapper
{
    private static readonly XmlWriterSettings _settings = new()
    {
        Encoding = new UTF8Encoding(false),
        Indent = true,
        NewLineChars = "\n",
    };

    /// <summary>For checks of the content: sees each text that a record takes from a file, and first an empty one for the file itself.</summary>
    public static Action<XmlValue>? onValue { get; set; }

    /// <summary>For checks of the content: sees each mistake in a record, harmless ones too.</summary>
    public static Action<Mistake>? onMistake { get; set; }

    /// <summary>Reads a document that must be right: one value that does not fit, and it throws <see cref="MistakesException"/>.</summary>
    /// <param name="file">Named in the mistakes.</param>
    public static T Read<T>(XmlSource xml, string file) => (T)Read(typeof(T), xml, file);

    public static object Read(Type type, XmlSource xml, string file)
    {
        var mistakes = new List<Mistake>();
        var record = Read(type, xml, file, mistakes);
        return record is not null && mistakes.TrueForAll(m => m.isHarmless) ? record : throw new MistakesException(mistakes);
    }

    /// <summary>
    /// Reads what is right and adds one mistake for everything else; what is wrong or missing keeps the value that the
    /// class gives it. Null when the file is no XML or holds something else.
    /// </summary>
    public static T? Read<T>(XmlSource xml, string file, List<Mistake> mistakes) where T : class => (T?)Read(typeof(T), xml, file, mistakes);

    public static object? Read(Type type, XmlSource xml, string file, List<Mistake> mistakes) =>
        new XmlRecordReader(file, mistakes).ReadDocument(xml, type);

    /// <summary>
    /// For types that read themselves: maps the element on which the reader stands and moves past it. Its mistakes go
    /// to whoever reads the document.
    /// </summary>
    public static T ReadElement<T>(XmlReader reader) => (T)ReadElement(typeof(T), reader);

    public static object ReadElement(Type type, XmlReader reader)
    {
        if (XmlRecordReader.current is { } outer)
            return outer.ReadNamed(reader, type);

        var mistakes = new List<Mistake>();
        var record = new XmlRecordReader(reader.BaseURI, mistakes).ReadNamed(reader, type);
        return mistakes.TrueForAll(m => m.isHarmless) ? record : throw new MistakesException(mistakes);
    }

    /// <summary>For types that read themselves: tells a mistake in the element read last, and lets the reading go on.</summary>
    public static void Report(string text)
    {
        if (XmlRecordReader.current is not { } outer)
            throw new FormatException(text);
        outer.Report(text);
    }

    /// <summary>The document for a record, in UTF-8. A given type writes what that base class has.</summary>
    public static byte[] Write(object record, Type? type = null)
    {
        var bytes = new MemoryStream();
        using (var writer = XmlWriter.Create(bytes, _settings))
            WriteElement(writer, record, type);
        return bytes.ToArray();
    }

    /// <summary>For types that write themselves: writes a record as one element, under the name of its type.</summary>
    public static void WriteElement(XmlWriter writer, object record, Type? type = null)
    {
        type ??= record.GetType();
        XmlRecordWriter.Write(writer, XmlRecordClass.Of(type).name, record, type);
    }
}

/// <summary>One text in a file, and the member of a record that it went to.</summary>
/// <param name="outer">The member whose list or record this one belongs to.</param>
public readonly record struct XmlValue(string file, int line, object? record, MemberInfo? member, MemberInfo? outer, string text);
