using System.Reflection;
using System.Xml.Serialization;

/// <summary>Enumerations by exact member name; sets of flags as several names.</summary>
internal static class EnumForm
{
    private static readonly char[] _separators = [' ', '|', ',', '\t', '\n'];

    public static TextForm Make(Type type)
    {
        var values = new Dictionary<string, object>();
        var names = new Dictionary<object, string>();
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var name = field.GetCustomAttribute<XmlEnumAttribute>()?.Name ?? field.Name;
            var value = field.GetValue(null)!;
            values[name] = value;
            names.TryAdd(value, name);
        }

        string Complain(string wrong) => $"is no {type.Name}{Suggestion.For(wrong, values.Keys)}";

        if (!type.IsDefined(typeof(FlagsAttribute)))
            return new TextForm("", t => values.GetValueOrDefault(t.Trim()), v => names.GetValueOrDefault(v) ?? $"{v:D}", t => Complain(t.Trim()));

        string[] Split(string text) => text.Split(_separators, StringSplitOptions.RemoveEmptyEntries);
        return new TextForm("", ReadFlags, WriteFlags, t => Complain(Split(t).First(n => !values.ContainsKey(n))));

        object? ReadFlags(string text)
        {
            var bits = 0L;
            foreach (var name in Split(text))
            {
                if (!values.TryGetValue(name, out var value))
                    return null;
                bits |= Convert.ToInt64(value);
            }

            return Enum.ToObject(type, bits);
        }

        string WriteFlags(object value)
        {
            if (names.TryGetValue(value, out var single))
                return single;
            var bits = Convert.ToInt64(value);
            return string.Join(' ', names.Where(n => Convert.ToInt64(n.Key) is var bit and not 0 && (bits & bit) == bit).Select(n => n.Value));
        }
    }
}
