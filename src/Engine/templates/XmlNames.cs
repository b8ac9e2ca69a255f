/*
 * Finds the element name for a type: Of tries the table of simple types, then the serializer
 * attributes, then the list form, and last the class name. ItemTypeOf supplies the item type for
 * list names.
 */
using System.Reflection;
using System.Xml.Serialization;

/// <summary>The element names that types have when nothing else is said.</summary>
internal static class XmlNames
{
    /// <summary>
    /// These are XML Schema names, so bool is "boolean". A type not listed, such as short, ends up
    /// as "Int16".
    /// </summary>
    private static readonly Dictionary<Type, string> _plain = new()
    {
        [typeof(string)] = "string", [typeof(bool)] = "boolean", [typeof(int)] = "int", [typeof(long)] = "long",
        [typeof(float)] = "float", [typeof(double)] = "double", [typeof(DateTime)] = "dateTime",
    };

    public static string Of(Type type)
    {
        if (_plain.TryGetValue(type, out var plain))
            return plain;
        // Not inherited: a derived class does not take its base's name.
        if (type.GetCustomAttribute<XmlRootAttribute>(false) is { ElementName.Length: > 0 } root)
            return root.ElementName;
        if (type.GetCustomAttribute<XmlTypeAttribute>(false) is { TypeName.Length: > 0 } named)
            return named.TypeName;
        // An int[][] gives "ArrayOfArrayOfInt".
        if (type.IsArray || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return "ArrayOf" + Capital(Of(ItemTypeOf(type)!));
        // Arguments go by class name: Pair of int and string gives "PairOfInt32String".
        return type.IsGenericType
            ? type.Name[..type.Name.IndexOf('`')] + "Of" + string.Concat(type.GetGenericArguments().Select(a => Capital(a.Name)))
            : type.Name;
    }

    /// <summary>What a list or array holds; null for all else.</summary>
    public static Type? ItemTypeOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        // Base types count, so a class derived from a List is a list too.
        for (var t = type; t is not null; t = t.BaseType)
            if (t.IsGenericType && t.GetGenericTypeDefinition() == typeof(List<>))
                return t.GetGenericArguments()[0];
        return null;
    }

    private static string Capital(string name) => char.ToUpperInvariant(name[0]) + name[1..];
}
