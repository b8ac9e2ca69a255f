using System.Collections;
using System.Xml;
using System.Xml.Serialization;

/// <summary>Reads one document into records and gathers its mistakes.</summary>
internal class XmlRecordReader(string file, List<Mistake> mistakes)
{
    /// <summary>Who reads on this thread now, so that types that read themselves can come back for their parts.</summary>
    [ThreadStatic] public static XmlRecordReader? current;

    private int _line;

    public object? ReadDocument(XmlSource xml, Type type)
    {
        var outer = current;
        current = this;
        try
        {
            using var reader = xml.Open();
            reader.MoveToContent();
            var name = XmlRecordClass.Of(type).name;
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
            mistakes.Add(new Mistake(file, e.LineNumber, $"is no valid XML: {e.Message}"));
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
            Add(reader, $"<{reader.LocalName}> stands where <{name}> belongs");
        var record = Read(reader, type) ?? throw new FormatException($"<{name}> cannot be read");
        _line = line;
        return record;
    }

    public void Report(string text) => mistakes.Add(new Mistake(file, _line, text));

    /// <summary>Reads the element on which the reader stands, and moves past it. Null when a single value is wrong.</summary>
    protected object? Read(XmlReader reader, Type type, XmlItem[]? items = null)
    {
        if (TextForm.Of(type) is not null)
            return ReadPlain(reader, type);

        var kind = XmlRecordClass.Of(type);
        if (kind.isSelfReading)
            return ReadItself(reader, type);
        if (type.IsArray)
        {
            var found = new List<object?>();
            Fill(reader, found, kind, items);
            return TextList.Make(type, found);
        }

        var record = Activator.CreateInstance(type)!;
        Fill(reader, record, kind, items);
        return record;
    }

    protected void Add(XmlReader at, string text, bool isHarmless = false) => mistakes.Add(new Mistake(file, LineOf(at), text, isHarmless));

    /// <summary>Makes a value from its text; on a mistake gives null and says what is wrong.</summary>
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
            problem = $"cannot be written as a text: {type.Name} is a record";
            return null;
        }

        var items = new List<object?>();
        foreach (var part in TextList.Split(text, itemType))
        {
            items.Add(FromText(itemType, part, out problem));
            if (problem is null)
                continue;
            problem = $": \"{part}\" {problem}";
            return null;
        }

        return TextList.Make(type, items);
    }

    /// <summary>Fills a record from its element: attributes, own text, child elements in any order.</summary>
    private void Fill(XmlReader reader, object record, XmlRecordClass kind, XmlItem[]? items)
    {
        while (reader.MoveToNextAttribute())
        {
            // Declarations of name spaces and the like say nothing about the record.
            if (reader.NamespaceURI.Length > 0)
                continue;
            if (kind.Attribute(reader.LocalName) is { } slot)
                SetText(reader, record, slot.member, reader.Value, $"{reader.LocalName}=\"{reader.Value}\"");
            else
                Add(reader, $"<{kind.name}> has no \"{reader.LocalName}\"{Suggestion.For(reader.LocalName, kind.attributes.Select(a => a.name))}", isHarmless: true);
        }

        reader.MoveToElement();
        if (reader.IsEmptyElement)
        {
            reader.Read();
            return;
        }

        reader.Read();
        var text = "";
        var runs = new Dictionary<XmlMember, List<object?>>();
        items ??= kind.items;
        while (reader.NodeType != XmlNodeType.EndElement && !reader.EOF)
        {
            if (reader.NodeType == XmlNodeType.Element)
                ReadChild(reader, record, kind, items, runs);
            else
            {
                text += reader.Value;
                reader.Read();
            }
        }

        if (kind.text is not null)
            SetText(reader, record, kind.text, text, $"\"{text}\"");
        else if (!string.IsNullOrWhiteSpace(text))
            Add(reader, $"<{kind.name}> holds no text, but here is \"{text.Trim()}\"", isHarmless: true);
        foreach (var (member, found) in runs)
            SetList(record, member, found);
        reader.Read();
    }

    private void ReadChild(XmlReader reader, object record, XmlRecordClass kind, XmlItem[] items, Dictionary<XmlMember, List<object?>> runs)
    {
        var name = reader.LocalName;
        if (kind.Element(name) is { } slot)
        {
            var value = Read(reader, slot.type, slot.items);
            if (value is null)
                return;
            if (slot.isRun)
            {
                if (!runs.TryGetValue(slot.member, out var run))
                    runs[slot.member] = run = [];
                run.Add(value);
            }
            else if (value is IList list && !slot.member.canSet)
                SetList(record, slot.member, list.Cast<object?>());
            else
                slot.member.Set(record, value);
        }
        else if (Array.Find(items, i => i.name == name) is { } item)
        {
            if (Read(reader, item.type) is { } value)
                ((IList)record).Add(value);
        }
        else
        {
            var known = kind.elements.Select(e => e.name).Concat(items.Select(i => i.name));
            Add(reader, $"<{kind.name}> has no <{name}>{Suggestion.For(name, known)}", isHarmless: true);
            reader.Skip();
        }
    }

    private static void SetList(object record, XmlMember member, IEnumerable<object?> items)
    {
        if (member.canSet)
        {
            member.Set(record, TextList.Make(member.type, [.. items]));
            return;
        }

        var list = (IList)member.Get(record)!;
        foreach (var item in items)
            list.Add(item);
    }

    private void SetText(XmlReader reader, object record, XmlMember member, string text, string shown)
    {
        var value = FromText(member.type, text, out var problem);
        try
        {
            if (problem is null)
                member.Set(record, value);
        }
        catch (Exception e)
        {
            problem = $"is refused: {e.Message}";
        }

        if (problem is not null)
            Add(reader, problem.StartsWith(':') ? shown + problem : $"{shown} {problem}");
    }

    private object? ReadPlain(XmlReader reader, Type type)
    {
        var name = reader.LocalName;
        var line = LineOf(reader);
        var text = "";
        if (!reader.IsEmptyElement)
        {
            reader.Read();
            while (reader.NodeType != XmlNodeType.EndElement && !reader.EOF)
            {
                if (reader.NodeType == XmlNodeType.Element)
                {
                    Add(reader, $"<{name}> holds a plain text, no <{reader.LocalName}>");
                    reader.Skip();
                    continue;
                }

                text += reader.Value;
                reader.Read();
            }
        }

        reader.Read();
        var value = FromText(type, text, out var problem);
        if (problem is not null)
            mistakes.Add(new Mistake(file, line, $"<{name}>{text}</{name}> {problem}"));
        return value;
    }

    private object ReadItself(XmlReader reader, Type type)
    {
        var record = (IXmlSerializable)Activator.CreateInstance(type)!;
        _line = LineOf(reader);
        var start = _line;

        // It sees its own element only, so wherever it stops, the rest of the document is safe.
        using (var own = reader.ReadSubtree())
        {
            own.Read();
            try
            {
                record.ReadXml(own);
            }
            catch (Exception e) when (reader.ReadState != ReadState.Error)
            {
                // An entry that was mapped as a whole lies behind the reader by now.
                mistakes.Add(new Mistake(file, _line > start ? _line : LineOf(own), e.Message));
            }
        }

        reader.Read();
        return record;
    }

    private static int LineOf(XmlReader reader) => (reader as IXmlLineInfo)?.LineNumber ?? 0;
}
