using System.Collections.Concurrent;
using System.ComponentModel;
using System.Reflection;
using System.Xml.Serialization;

/// <summary>How one class of records stands in XML, by its public members and their markings; worked out once.</summary>
internal sealed class XmlRecordClass
{
    private static readonly ConcurrentDictionary<Type, XmlRecordClass> _classes = new();
    private static readonly NullabilityInfoContext _nullability = new();

    public readonly Type type;
    public readonly string name;

    /// <summary>The class reads and writes its element itself.</summary>
    public readonly bool isSelfReading;

    /// <summary>Others find its records by a name.</summary>
    public readonly bool isNamed;

    /// <summary>What a list may hold; empty for all that is no list.</summary>
    public readonly XmlItem[] items = [];

    // In the order in which they are written.
    public readonly List<XmlSlot> attributes = [];
    public readonly List<XmlSlot> elements = [];
    public readonly XmlMember? text;

    private readonly Dictionary<string, XmlMember> _byAttribute = [];
    private readonly Dictionary<string, XmlSlot> _byElement = [];

    private XmlRecordClass(Type type)
    {
        this.type = type;
        name = XmlNames.Of(type);
        isSelfReading = typeof(IXmlSerializable).IsAssignableFrom(type);
        if (isSelfReading)
            return;
        if (XmlNames.ItemTypeOf(type) is { } item)
            items = [new XmlItem(XmlNames.Of(item), item)];
        if (type.IsArray)
            return;

        foreach (var member in MembersOf(type))
        {
            var marks = member.GetCustomAttributes(false);
            // What a list type has of its own is its business, not its content, unless it is marked.
            if (Array.Exists(marks, m => m is XmlIgnoreAttribute) || items.Length > 0 && !Array.Exists(marks, IsXmlMark))
                continue;
            var found = new XmlMember(member);
            isNamed |= Array.Exists(marks, m => m is IRecordName);
            var omitted = marks.OfType<DefaultValueAttribute>().FirstOrDefault()?.Value;
            if (Array.Exists(marks, m => m is XmlTextAttribute))
                text = found;
            else if (marks.OfType<XmlAttributeAttribute>().FirstOrDefault() is { } mark)
                attributes.Add(new XmlSlot(Or(mark.AttributeName, found.name), found, found.type) { omitted = omitted });
            else
                foreach (var slot in ElementsOf(found, marks))
                    elements.Add(slot with { omitted = omitted });
        }

        if (type.IsSubclassOf(typeof(Component)))
            AddBareItems();

        foreach (var slot in elements)
            _byElement.TryAdd(slot.name, slot);
        foreach (var slot in attributes)
            _byAttribute.TryAdd(slot.name, slot.member);
        // A member without a marking may stand as an attribute too, where one text holds its value.
        foreach (var slot in elements.Where(e => e.isText))
            _byAttribute.TryAdd(slot.name, slot.member);
        if (text is not null)
            _byAttribute.TryAdd(text.name, text);
    }

    public static XmlRecordClass Of(Type type) => _classes.GetOrAdd(type, static t => new XmlRecordClass(t));

    /// <summary>Fields that may not be null. One that its class leaves empty has to stand in the file.</summary>
    public FieldInfo[] needed => field ??= [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(IsNeeded)];

    /// <summary>All names that may stand as attributes.</summary>
    public IEnumerable<string> attributeNames => _byAttribute.Keys;

    public XmlMember? Attribute(string name) => _byAttribute.GetValueOrDefault(name);

    public XmlSlot? Element(string name) => _byElement.GetValueOrDefault(name);

    /// <summary>The fields of components are not marked for XML: their lists of records take the items directly.</summary>
    private void AddBareItems()
    {
        foreach (var list in elements.ToArray())
            if (XmlNames.ItemTypeOf(list.type) is { } item && !TextList.Holds(item))
                elements.Add(new XmlSlot(XmlNames.Of(item), list.member, item, isRun: true));
    }

    private static IEnumerable<XmlSlot> ElementsOf(XmlMember member, object[] marks)
    {
        var given = marks.OfType<XmlElementAttribute>().ToArray();
        var itemType = typeof(IXmlSerializable).IsAssignableFrom(member.type) ? null : XmlNames.ItemTypeOf(member.type);
        if (given.Length > 0)
            return given.Select(m => new XmlSlot(Or(m.ElementName, member.name), member, m.Type ?? itemType ?? member.type, itemType is not null));
        if (itemType is null)
            return [new XmlSlot(member.name, member, member.type)];

        var name = Or(marks.OfType<XmlArrayAttribute>().FirstOrDefault()?.ElementName, member.name);
        var items = marks.OfType<XmlArrayItemAttribute>()
            .Select(m => new XmlItem(Or(m.ElementName, XmlNames.Of(m.Type ?? itemType)), m.Type ?? itemType)).ToArray();
        return [new XmlSlot(name, member, member.type, items: items.Length > 0 ? items : null)];
    }

    /// <summary>Public fields and settable properties, those of the base class first.</summary>
    private static IEnumerable<MemberInfo> MembersOf(Type type)
    {
        var found = new OrderedDictionary<string, MemberInfo>();
        Collect(type);
        return found.Values;

        void Collect(Type at)
        {
            if (at == typeof(object) || at == typeof(Component))
                return;
            if (at.BaseType is { } above)
                Collect(above);
            const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
            foreach (var field in at.GetFields(own).Where(f => !f.IsInitOnly))
                found[field.Name] = field;
            foreach (var property in at.GetProperties(own).Where(IsData))
                found[property.Name] = property;
        }
    }

    private static bool IsNeeded(FieldInfo field) =>
        !field.FieldType.IsValueType && !field.IsInitOnly && !field.IsDefined(typeof(XmlIgnoreAttribute))
        && !field.FieldType.IsAssignableTo(typeof(Delegate)) && _nullability.Create(field).WriteState == NullabilityState.NotNull;

    private static bool IsData(PropertyInfo property) =>
        property.GetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0
        && (property.SetMethod is { IsPublic: true } || XmlNames.ItemTypeOf(property.PropertyType) is not null);

    private static bool IsXmlMark(object mark) => mark is XmlAttributeAttribute or XmlElementAttribute or XmlArrayAttribute or XmlTextAttribute;

    private static string Or(string? given, string otherwise) => string.IsNullOrEmpty(given) ? otherwise : given;
}
