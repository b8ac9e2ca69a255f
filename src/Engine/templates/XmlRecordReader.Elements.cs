/*
 * Builds objects from XML elements by the map that XmlRecordClass holds for their type. Read sends
 * a type with a text form to ReadPlain and others to ReadRecord, whose Fill hands each child
 * element to ReadChild, which comes back to Read for the value. Each of them starts with the
 * reader on an opening tag and leaves it behind the matching end, and the callers rely on that.
 * Wrong values are added to the mistakes and reading goes on, while broken XML and too deep
 * nesting throw an XmlException that ends the document.
 */
using System.Collections;
using System.Xml;
using System.Xml.Serialization;

/// <summary>From elements to records.</summary>
internal partial class XmlRecordReader
{
    /// <summary>Fills a record from its element: attributes, own text, child elements in any order.</summary>
    protected void Fill(XmlReader reader, object record, XmlRecordClass kind, XmlItem[]? items = null)
    {
        Show(LineOf(reader), record, null, "", null);
        while (reader.MoveToNextAttribute())
        {
            // Declarations of name spaces and the like say nothing about the record.
            if (reader.NamespaceURI.Length > 0)
                continue;
            if (kind.Attribute(reader.LocalName) is { } member)
                SetText(reader, record, member, reader.Value, reader.LocalName);
            else
                Add(reader, $"<{kind.name}> has no \"{reader.LocalName}\"{Suggestion.For(reader.LocalName, kind.attributeNames)}", isHarmless: true);
        }

        // On an attribute IsEmptyElement is false, so the reader has to go back to the element
        // before it is asked.
        reader.MoveToElement();
        var isEmpty = reader.IsEmptyElement;
        reader.Read();
        // An empty element has no end tag. Going on would take the siblings for children and use
        // up the end tag of the parent.
        if (isEmpty)
            return;

        // The text may come in pieces, before, between and after child elements: "ab", a child and
        // "cd" give "abcd".
        var text = "";
        Dictionary<XmlMember, List<object?>>? runs = null;
        while (reader.NodeType != XmlNodeType.EndElement && !reader.EOF)
        {
            if (reader.NodeType == XmlNodeType.Element)
            {
                // ReadChild has already moved past the child; another Read here would lose the
                // node that follows.
                ReadChild(reader, record, kind, items ?? kind.items, ref runs);
                continue;
            }

            text += reader.Value;
            reader.Read();
        }

        // Lists gathered from loose items are set once, after the last child, so their items may
        // stand scattered among other elements and keep their order. A member without any items is
        // not touched.
        foreach (var (member, found) in runs ?? [])
            if (Set(record, member, TextList.Make(member.type, found)) is { } problem)
                Add(reader, $"{member.name} {problem}");
        if (text != "" && kind.text is not null)
            SetText(reader, record, kind.text, record is Component ? text.Trim() : text, null);
        else if (!string.IsNullOrWhiteSpace(text))
            Add(reader, $"<{kind.name}> holds no text, but here is \"{text.Trim()}\"", isHarmless: true);
        reader.Read();
    }

    /// <summary>Reads the element on which the reader stands, and moves past it. Null when a single value is wrong.</summary>
    private object? Read(XmlReader reader, Type type, XmlItem[]? items = null)
    {
        if (TextForm.Of(type) is not null)
            return ReadPlain(reader, type);
        // Each level of nesting takes stack, and an overflow could not be caught. Single values do
        // not count, as they go no deeper.
        if (_depth >= DeepestLevel)
            throw new XmlException($"<{reader.LocalName}> is nested too deeply.", null, LineOf(reader), 0);

        _depth++;
        try
        {
            return ReadRecord(reader, type, items);
        }
        finally
        {
            // Also needed after an exception: ReadItself may catch one from further down and go on
            // with this same reader.
            _depth--;
        }
    }

    /// <summary>
    /// An array gets its length only at the end, so its items are gathered in a list first. Other
    /// types need a constructor without parameters, and what it sets stays wherever the element
    /// says nothing.
    /// </summary>
    private object ReadRecord(XmlReader reader, Type type, XmlItem[]? items)
    {
        var kind = XmlRecordClass.Of(type);
        if (kind.isSelfReading)
            return ReadItself(reader, type);

        // Taken before Fill moves the reader on, so that an unset field is reported at the opening
        // tag.
        var line = LineOf(reader);
        var record = type.IsArray ? new List<object?>() : Activator.CreateInstance(type)!;
        Fill(reader, record, kind, items);
        if (type.IsArray)
            return TextList.Make(type, (List<object?>)record);
        ReportUnset(record, kind, line);
        return record;
    }

    /// <summary>
    /// Looks at the finished object, not at the document: a field that the constructor fills is not
    /// missed, but one whose value was wrong and that stayed null is reported here too.
    /// </summary>
    protected virtual void ReportUnset(object record, XmlRecordClass kind, int line)
    {
        foreach (var field in kind.needed)
            if (field.GetValue(record) is null)
                Add(line, $"<{kind.name}> needs {field.Name}");
    }

    /// <summary>
    /// Looks for a member of that name first and for a list item second, so a member wins where
    /// both bear the same name.
    /// </summary>
    private void ReadChild(XmlReader reader, object record, XmlRecordClass kind, XmlItem[] items, ref Dictionary<XmlMember, List<object?>>? runs)
    {
        var line = LineOf(reader);
        var name = reader.LocalName;
        if (kind.Element(name) is { } slot)
        {
            // Reading the value may pass through ReadChild again and change both fields, so they
            // are put back for the next sibling.
            var (outer, owner) = (_outer, _owner);
            _outer = slot.member;
            _owner = record;
            var value = slot.isRun ? ReadItem(reader, slot.type) : Read(reader, slot.type, slot.items);
            _outer = outer;
            _owner = owner;
            // Nothing is set, so the member keeps what it held.
            if (value is null)
                return;
            if (slot.isRun)
            {
                // The key is the member, not the element name: items of several names that belong
                // to one list share one run, in document order.
                runs ??= [];
                if (!runs.TryGetValue(slot.member, out var run))
                    runs[slot.member] = run = [];
                run.Add(value);
            }
            else if (Set(record, slot.member, value) is { } problem)
                Add(line, $"<{name}> {problem}");
        }
        else if (Array.Find(items, i => i.name == name) is { } item)
        {
            // The record is the list itself here, or the one that stands in for an array.
            if (ReadItem(reader, item.type) is { } value)
                ((IList)record).Add(value);
        }
        else
        {
            var known = kind.elements.Select(e => e.name).Concat(items.Select(i => i.name));
            Add(line, $"<{kind.name}> has no <{name}>{Suggestion.For(name, known)}", isHarmless: true);
            // Passes over the element with all it contains, so the reader ends where it would
            // after a known one.
            reader.Skip();
        }
    }

    /// <summary>Reads one record of a list. Null when a single value is wrong, and for a record that is left out.</summary>
    private object? ReadItem(XmlReader reader, Type type)
    {
        // The mistakes only grow by appending, so those from this index on came up while this
        // record was read.
        var before = mistakes.Count;
        var record = Read(reader, type);
        return record is not null && TextForm.Of(type) is null && XmlRecordClass.Of(type).isNamed && TryLeaveOut(before) ? null : record;
    }

    /// <summary>Sets a member, or fills the list that it always holds. Gives back why the record refuses it, or null.</summary>
    private static string? Set(object record, XmlMember member, object? value)
    {
        // A list that cannot be replaced is added to, so items it already held stay. If one item
        // is refused, those before it remain.
        try
        {
            if (member.canSet)
                member.Set(record, value);
            else
                foreach (var item in (IList)value!)
                    ((IList)member.Get(record)!).Add(item);
            return null;
        }
        catch (Exception e)
        {
            return $"is refused: {e.Message}";
        }
    }

    /// <summary>A single value: the text of its element, or <c>value="3"</c> on it.</summary>
    private object? ReadPlain(XmlReader reader, Type type)
    {
        // Line, name and attribute are out of reach once the reader moves on, so they are taken
        // first.
        var line = LineOf(reader);
        var name = reader.LocalName;
        var isEmpty = reader.IsEmptyElement;
        var attribute = reader.GetAttribute("value");
        var text = attribute ?? "";
        reader.Read();
        while (!isEmpty && reader.NodeType != XmlNodeType.EndElement && !reader.EOF)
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

        Show(line, null, null, text, name);
        // For an empty element the first Read has already gone past it; a second would swallow the
        // next node.
        if (!isEmpty)
            reader.Read();
        var value = FromText(type, text, out var problem);
        if (problem is not null)
            Add(line, Join(attribute is null ? $"<{name}>{text}</{name}>" : $"<{name} value=\"{text}\">", problem));
        return value;
    }

    private object ReadItself(XmlReader reader, Type type)
    {
        var record = (IXmlSerializable)Activator.CreateInstance(type)!;
        // Gives Report a line at once; ReadNamed moves it on with each part that the type reads
        // through it.
        var start = _lineOfPart = LineOf(reader);

        // It sees its own element only, so wherever it stops, the rest of the document is safe.
        using (var own = reader.ReadSubtree())
        {
            // A subtree reader starts before its first node, and ReadXml expects to stand on the
            // element.
            own.Read();
            try
            {
                // A fault of the type's own becomes a mistake, and the record is kept as far as it
                // was filled. If the XML itself is broken, the reader is in its error state and
                // the exception goes on to ReadDocument.
                record.ReadXml(own);
            }
            catch (Exception e) when (reader.ReadState != ReadState.Error)
            {
                // An entry that was mapped as a whole lies behind the reader by now.
                Add(_lineOfPart > start ? _lineOfPart : LineOf(own), e.Message);
            }
        }

        // Closing the subtree leaves the reader on the end tag, or on the element if it is empty,
        // so one step leads past it.
        reader.Read();
        return record;
    }
}
