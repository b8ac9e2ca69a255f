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
