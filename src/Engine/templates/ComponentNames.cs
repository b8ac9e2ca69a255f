using System.Reflection;

/// <summary>Component classes by name, from the engine and all that builds on it.</summary>
public static class ComponentNames
{
    private static readonly Dictionary<string, Type> _types = [];
    private static readonly Dictionary<Assembly, bool> _known = [];
    private static readonly HashSet<Assembly> _searched = [];

    public static IEnumerable<string> all
    {
        get
        {
            Search();
            return _types.Keys;
        }
    }

    /// <summary>The engine and all that builds on it, as far as it is loaded by now.</summary>
    private static IEnumerable<Assembly> assemblies => AppDomain.CurrentDomain.GetAssemblies().Where(HasComponents);

    public static Type? Find(string name)
    {
        if (_types.TryGetValue(name, out var known))
            return known;

        // Hardly any class has a namespace, so there is no need to look through all of them.
        foreach (var assembly in assemblies)
            if (assembly.GetType(name) is { } type && IsUsable(type))
                return _types[name] = type;
        Search();
        return _types.GetValueOrDefault(name);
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
        foreach (var assembly in assemblies)
            if (_searched.Add(assembly))
                foreach (var type in assembly.GetTypes())
                    if (IsUsable(type))
                        _types.TryAdd(type.Name, type);
    }

    private static bool HasComponents(Assembly assembly)
    {
        var engine = typeof(Component).Assembly;
        if (!_known.TryGetValue(assembly, out var has))
            _known[assembly] = has = assembly == engine || Array.Exists(assembly.GetReferencedAssemblies(), a => a.Name == engine.GetName().Name);
        return has;
    }

    private static bool IsUsable(Type type) =>
        type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component)) && !type.IsAssignableTo(typeof(Transform));
}
