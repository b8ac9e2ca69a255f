using System.Xml;

/// <summary>Reads one document into records and gathers its mistakes.</summary>
internal partial class XmlRecordReader(string file, List<Mistake> mistakes)
{
    /// <summary>Who reads on this thread now, so that types that read themselves can come back for their parts.</summary>
    [ThreadStatic] public static XmlRecordReader? current;

    private int _lineOfPart;
    private XmlMember? _outer;

    public object? ReadDocument(XmlSource xml, Type type)
    {
        var outer = current;
        current = this;
        try
        {
            using var reader = xml.Open();
            reader.MoveToContent();
            var name = XmlRecordClass.Of(type).name;
            Show(LineOf(reader), null, null, "");
            if (reader.LocalName != name)
            {
                Add(reader, $"the file holds <{reader.LocalName}>, not <{name}>");
                return null;
            }

            var record = Read(reader, type);
            // What follows the root must be sound as well.
            while (reader.Read()) { }
            return record;
        }
        catch (XmlException e)
        {
            AddBroken(e);
            return null;
        }
        finally
        {
            current = outer;
        }
    }

    /// <summary>Reads an element that must bear the name of its type.</summary>
    public object ReadNamed(XmlReader reader, Type type)
    {
        var line = LineOf(reader);
        var name = XmlRecordClass.Of(type).name;
        if (reader.LocalName != name)
            Add(line, $"<{reader.LocalName}> stands where <{name}> belongs");
        var record = Read(reader, type) ?? throw new FormatException($"<{name}> cannot be read");
        _lineOfPart = line;
        return record;
    }

    /// <summary>Tells a mistake in the part that was read last.</summary>
    public void Report(string text) => Add(_lineOfPart, text);

    protected void Add(object at, string text, bool isHarmless = false) => Add(LineOf(at), text, isHarmless);

    protected void Add(int line, string text, bool isHarmless = false)
    {
        var mistake = new Mistake(file, line, text, isHarmless);
        mistakes.Add(mistake);
        XmlMapper.onMistake?.Invoke(mistake);
    }

    private void Show(int line, object? record, XmlMember? member, string text) =>
        XmlMapper.onValue?.Invoke(new XmlValue(file, line, record, member?.info, _outer?.info, text));

    protected void AddBroken(XmlException e) => Add(e.LineNumber, $"is no valid XML: {e.Message}");

    /// <summary>Sets a member from its text.</summary>
    /// <param name="attribute">The name under which the text stands in the file; null for the text of an element.</param>
    protected void SetText(object at, object record, XmlMember member, string text, string? attribute)
    {
        Show(LineOf(at), record, member, text);
        var value = FromText(member.type, text, out var problem);
        if (problem is null)
            problem = Set(record, member, value);
        if (problem is not null)
            Add(at, Join(attribute is null ? $"\"{text}\"" : $"{attribute}=\"{text}\"", problem));
    }

    /// <summary>Makes a value from its text. On a mistake it gives null and says what is wrong, to stand behind the text.</summary>
    protected virtual object? FromText(Type type, string text, out string? problem)
    {
        problem = null;
        if (TextForm.Of(type) is { } form)
        {
            var value = form.Read(text);
            if (value is null)
                problem = form.Complain(text);
            return value;
        }

        if (XmlNames.ItemTypeOf(type) is not { } itemType)
        {
            problem = $"is one text, but {type.Name} has several parts: write it as an element";
            return null;
        }

        var items = new List<object?>();
        foreach (var part in TextList.Split(text, itemType))
        {
            items.Add(FromText(itemType, part, out problem));
            if (problem is null)
                continue;
            problem = Join($": \"{part}\"", problem);
            return null;
        }

        return TextList.Make(type, items);
    }

    private static string Join(string shown, string problem) => problem.StartsWith(':') ? shown + problem : $"{shown} {problem}";

    private static int LineOf(object at) => (at as IXmlLineInfo)?.LineNumber ?? 0;
}
