/*
 * Turns objects into XML by the same XmlRecordClass maps that the reader uses. Write opens an
 * element and fills it with one text, with the object's own WriteXml, or through WriteContent,
 * which calls Write again for nested values.
 */
using System.Collections;
using System.Xml;
using System.Xml.Serialization;

/// <summary>Writes records in the form in which they are read.</summary>
internal static class XmlRecordWriter
{
    public static void Write(XmlWriter writer, string name, object value, Type type, XmlItem[]? items = null)
    {
        writer.WriteStartElement(name);
        if (TextForm.Of(type) is { } form)
            writer.WriteString(form.write(value));
        else if (value is IXmlSerializable own)
            own.WriteXml(writer);
        else
            WriteContent(writer, value, XmlRecordClass.Of(type), items);
        writer.WriteEndElement();
    }

    private static void WriteContent(XmlWriter writer, object record, XmlRecordClass kind, XmlItem[]? items)
    {
        // Attributes have to come first: an XmlWriter takes none once the element has content.
        foreach (var slot in kind.attributes)
            if (ValueOf(slot, record) is { } value)
                writer.WriteAttributeString(slot.name, TextList.Write(value, slot.type));
        if (kind.text?.Get(record) is { } text)
            writer.WriteString(TextList.Write(text, kind.text.type));

        foreach (var slot in kind.elements)
        {
            if (ValueOf(slot, record) is not { } value)
                continue;
            // One list may have several slots, one for each item type. The first writes the whole
            // list and the others nothing, so a mixed list A, B, A keeps its order and is written
            // once.
            if (!slot.isRun)
                Write(writer, slot.name, value, slot.type, slot.items);
            else if (kind.elements.First(e => e.member == slot.member) == slot)
                WriteItems(writer, (IList)value, [.. kind.elements.Where(e => e.member == slot.member).Select(e => new XmlItem(e.name, e.type))]);
        }

        if (kind.items.Length > 0)
            WriteItems(writer, (IList)record, items ?? kind.items);
    }

    private static void WriteItems(XmlWriter writer, IList list, XmlItem[] kinds)
    {
        foreach (var item in list)
        {
            if (item is null)
                continue;
            // Only the exact type matches; any other item goes under the first name, with the
            // members of that first type.
            var kind = Array.Find(kinds, k => k.type == item.GetType()) ?? kinds[0];
            Write(writer, kind.name, item, kind.type);
        }
    }

    /// <summary>
    /// Equals also compares the type: an int 1 is left out for a default of 1, but not for 1L.
    /// </summary>
    private static object? ValueOf(XmlSlot slot, object record) =>
        slot.member.Get(record) is { } value && !value.Equals(slot.omitted) ? value : null;
}
