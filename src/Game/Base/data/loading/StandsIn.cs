using System.Reflection;
using System.Xml;

/// <summary>Where a field stands in the document of its definition: in which element below the root, and under which attribute if that is not named like the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StandsInAttribute(string element = "", string? attribute = null) : Attribute
{
    public string element { get; } = element;
    public string? attribute { get; } = attribute;

    /// <summary>Parts the items of a list.</summary>
    public char separator { get; init; } = ',';

    /// <summary>Where a whole element that is kept for later holds what the field refers to: "Skill/@name".</summary>
    public string? names { get; init; }
}

/// <summary>Fills the marked fields of definitions whose documents are kept, because parts, weapons and skills read more of them later.</summary>
public static class DocumentFields
{
    private static readonly Dictionary<Type, (FieldInfo field, StandsInAttribute place)[]> _fields = [];

    /// <summary>What is being read, for messages.</summary>
    internal static string file = "";

    /// <summary>What is missing keeps the value that the class gives it; what is wrong is a format error with its place.</summary>
    /// <param name="name">Of a definition that is named by its file.</param>
    public static T Read<T>(XmlElement root, T definition, string? name = null) where T : class
    {
        foreach (var (field, place) in FieldsOf(typeof(T)))
        {
            var element = place.element == "" ? root : root[place.element];
            if (field.FieldType == typeof(XmlElement))
            {
                field.SetValue(definition, element);
                if (XmlMapper.onValue is not null && place.names is not null && element is not null)
                    foreach (XmlAttribute found in element.SelectNodes(place.names)!)
                        Show(definition, field, found);
            }
            else if (element?.GetAttributeNode(place.attribute ?? field.Name) is { } value)
            {
                Show(definition, field, value);
                field.SetValue(definition, Value(value, field.FieldType, place.separator));
            }
        }

        if (name is not null)
            XmlMapper.onValue?.Invoke(new XmlValue(file, 1, definition, typeof(T).GetField("name"), null, name));
        return definition;
    }

    private static (FieldInfo, StandsInAttribute)[] FieldsOf(Type type)
    {
        if (!_fields.TryGetValue(type, out var found))
            _fields[type] = found =
            [
                .. from field in type.GetFields()
                   let place = field.GetCustomAttribute<StandsInAttribute>()
                   where place is not null
                   select (field, place),
            ];
        return found;
    }

    private static object Value(XmlAttribute found, Type type, char separator)
    {
        // Lists, words for yes and no, and empty colours are looser here than in other files.
        if (type == typeof(string[]))
            return found.Value.Split(separator);
        if (type == typeof(Color))
            return VaelColor.HexStrToColor(found.Value);
        if (type == typeof(bool))
            return TextValue.Bool(found.Value);

        var form = TextForm.Of(type)!;
        return form.Read(found.Value) ?? throw new FormatException($"{file}({LineOf(found)}): {found.Name}=\"{found.Value}\" {form.Complain(found.Value)}");
    }

    private static void Show(object definition, FieldInfo field, XmlAttribute found) =>
        XmlMapper.onValue?.Invoke(new XmlValue(file, LineOf(found), definition, field, null, found.Value));

    private static int LineOf(XmlAttribute attribute) => (attribute.OwnerElement as IXmlLineInfo)?.LineNumber ?? 0;
}
