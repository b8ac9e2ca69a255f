using System.Reflection;

/// <summary>
/// Lets tables forget what they have read when the content has changed. They need not care: the static fields of a table's class get back
/// what stood in them before its first loading.
/// </summary>
public static class TableMemory
{
    private static readonly Dictionary<Type, (FieldInfo field, object? begin, bool isEmpty)[]> _tables = [];

    static TableMemory() => VaelResourceManager.onContentChange += Forget;

    /// <summary>For a class that no table loads, but to which one writes. Call it before that.</summary>
    public static void Keep(Type? table)
    {
        for (; table is not null && table.Assembly == typeof(TableMemory).Assembly && !_tables.ContainsKey(table); table = table.BaseType)
            _tables[table] = [.. table.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsLiteral)
                .Select(field => (field, field.GetValue(null)))
                .Select(f => (f.field, f.Item2, CountOf(f.Item2) == 0))];
    }

    /// <summary>The class in which a function is written.</summary>
    internal static void KeepOwner(Delegate function)
    {
        var type = function.Method.DeclaringType!;
        while (type.Name[0] == '<')
            type = type.DeclaringType is { IsGenericTypeDefinition: true } generic
                ? generic.MakeGenericType(type.GetGenericArguments()[..generic.GetGenericArguments().Length])
                : type.DeclaringType!;
        Keep(type);
    }

    private static void Forget()
    {
        foreach (var fields in _tables.Values)
            foreach (var (field, begin, isEmpty) in fields)
            {
                if (isEmpty && CountOf(begin) > 0)
                    begin!.GetType().GetMethod("Clear", [])?.Invoke(begin, null);
                if (!field.IsInitOnly)
                    field.SetValue(null, begin);
            }
    }

    private static int? CountOf(object? collection) => collection?.GetType().GetProperty("Count", typeof(int))?.GetValue(collection) as int?;
}
