/// <summary>The game's own classes by name, each family looked through once.</summary>
public static class GameClasses
{
    private static readonly Dictionary<Type, Dictionary<string, Type>> _families = [];

    /// <summary>A class of this family that can be made, or null. The ending of "X.cs" only says that no script is meant.</summary>
    public static Type? Find(string name, Type family)
    {
        if (!_families.TryGetValue(family, out var known))
            _families[family] = known = family.Assembly.GetTypes()
                .Where(t => !t.IsAbstract && !t.IsGenericTypeDefinition && family.IsAssignableFrom(t))
                .ToDictionary(t => t.FullName!.Replace('+', '.'));
        return known.GetValueOrDefault(name.EndsWith(".cs", StringComparison.Ordinal) ? name[..^3] : name);
    }
}
