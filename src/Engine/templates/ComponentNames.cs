using System.Reflection;

/// <summary>Component classes by name, from the engine and all that builds on it.</summary>
public static class ComponentNames
{
    private static readonly Dictionary<string, Type> _types = [];
    private static readonly HashSet<Assembly> _searched = [];

    public static IEnumerable<string> all
    {
        get
        {
            Search();
            return _types.Keys;
        }
    }

    public static Type? Find(string name)
    {
        if (!_types.TryGetValue(name, out var type))
        {
            Search();
            _types.TryGetValue(name, out type);
        }

        return type;
    }

    /// <summary>What templates can set on a component, one line for each field.</summary>
    public static string Describe(string name)
    {
        var kind = XmlRecordClass.Of(_types[name]);
        var fields = kind.elements.Where(e => !e.isRun).Select(e => (e.name, e.type));
        if (kind.text is { } text)
            fields = fields.Append((text.name, text.type));
        return name + string.Concat(fields.OrderBy(f => f.name).Select(f => $"\n  {f.name,-24} {Kind(f.type)}"));

        static string Kind(Type type)
        {
            if (Nullable.GetUnderlyingType(type) is { } inner)
                return Kind(inner);
            if (type.IsEnum)
                return string.Join(' ', Enum.GetNames(type));
            if (TextForm.Of(type) is { } form)
                return form.what;
            if (XmlNames.ItemTypeOf(type) is { } item)
                return $"several: {Kind(item)}";
            return TextList.Holds(type) ? type.Name : $"<{type.Name} {string.Join(' ', XmlRecordClass.Of(type).attributeNames)}>";
        }
    }

    /// <summary>Looks through the assemblies that were loaded since the last time.</summary>
    private static void Search()
    {
        var engine = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (_searched.Add(assembly) && (assembly == engine || Array.Exists(assembly.GetReferencedAssemblies(), a => a.Name == engine.GetName().Name)))
                foreach (var type in assembly.GetTypes())
                    if (type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component)) && !typeof(Transform).IsAssignableFrom(type))
                        _types.TryAdd(type.Name, type);
    }
}
