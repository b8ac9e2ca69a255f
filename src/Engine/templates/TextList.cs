using System.Collections;

/// <summary>Lists in one text: numbers, names and references with commas between them, points with spaces.</summary>
internal static class TextList
{
    private static readonly char[] _spaces = [' ', '\t', '\n', '\r'];

    /// <summary>Whether values of this type can be written as one text: plain values, references, lists of them.</summary>
    public static bool Holds(Type type) =>
        TextForm.Of(type) is not null || typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface
        || XmlNames.ItemTypeOf(type) is { } item && XmlNames.ItemTypeOf(item) is null && Holds(item);

    public static string[] Split(string text, Type itemType)
    {
        const StringSplitOptions options = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var form = TextForm.Of(itemType);
        if (form is null || itemType == typeof(string))
            return text.Split(',', options);
        return text.Split(form.hasCommas ? _spaces : [',', .. _spaces], options);
    }

    /// <summary>A list or array of this type with these items.</summary>
    public static IList Make(Type type, IReadOnlyList<object?> items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, items.Count);
            for (var i = 0; i < items.Count; i++)
                array.SetValue(items[i], i);
            return array;
        }

        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }

    /// <summary>The text of a single value or of a list.</summary>
    public static string Write(object value, Type type)
    {
        if (TextForm.Of(type) is { } form)
            return form.write(value);
        var itemType = XmlNames.ItemTypeOf(type)!;
        var itemForm = TextForm.Of(itemType)!;
        return string.Join(itemType == typeof(string) ? "," : " ", ((IList)value).Cast<object>().Select(itemForm.write));
    }
}
