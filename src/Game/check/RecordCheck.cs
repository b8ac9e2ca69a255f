using System.Collections;
using System.Reflection;
using System.Xml.Serialization;

/// <summary>Holds records as a whole against the marks of their fields: what they leave out, and what they have too often.</summary>
internal static class RecordCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values) => [.. Whole(values), .. Twins(values), .. Settings(values)];

    private static IEnumerable<Mistake> Whole(List<XmlValue> values) =>
        from type in values.Where(value => value.record is not null).GroupBy(value => value.record!.GetType())
        from member in type.Key.GetMembers()
        let marks = member.GetCustomAttributes<ReferenceAttribute>().Where(mark => mark is AtLeastAttribute or AtMostAttribute or IsNeededAttribute or IsNameAttribute).ToList()
        where marks.Count > 0
        from record in type.GroupBy(value => value.record, ReferenceEqualityComparer.Instance)
        from mark in marks
        where KnownNames.IsMeant(mark, record.Key, record.First().owner)
        let problem = Complain(mark, KnownNames.MemberOf(record.Key, member.Name), isWritten: record.Any(value => value.member?.Name == member.Name))
        where problem is not null
        select new Mistake(record.First().file, record.First().line, $"{WordOf(member)} {problem}");

    private static string? Complain(ReferenceAttribute mark, object? value, bool isWritten) => mark switch
    {
        // Who has left the number out has that of the class.
        AtLeastAttribute { least: var least } when !isWritten && value is IConvertible && Convert.ToSingle(value) < least => $"is missing: it must be {least} or more",
        AtMostAttribute { most: var most } when value is ICollection { Count: var count } && count > most => $"stands here {count} times, but there is room for {most}",
        IsNeededAttribute when value is null or "" or ICollection { Count: 0 } => "is missing",
        IsNameAttribute when value is "" => "is missing: nobody can find it",
        _ => null,
    };

    private static IEnumerable<Mistake> Twins(List<XmlValue> values) =>
        from member in values.GroupBy(value => value.member)
        where member.Key?.IsDefined(typeof(IsAloneAttribute)) == true
        from list in member.GroupBy(value => value.owner, ReferenceEqualityComparer.Instance)
        from same in list.GroupBy(value => value.text)
        from value in same.Skip(1)
        select new Mistake(value.file, value.line, $"{value.word}=\"{value.text}\" stands here for the second time");

    /// <summary>The program asks for each number of such a table by its name. One that is gone would be 0, unless its class has another.</summary>
    private static IEnumerable<Mistake> Settings(List<XmlValue> values) =>
        from table in values.Where(value => value.record is not null && IsSettings(value.record.GetType())).GroupBy(value => value.record, ReferenceEqualityComparer.Instance)
        from field in table.Key!.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        where field.FieldType.IsValueType && Equals(field.GetValue(table.Key), Activator.CreateInstance(field.FieldType)) && !field.IsDefined(typeof(XmlIgnoreAttribute))
            // Written as an attribute, or as an element of its own.
            && !table.Any(value => value.member == field) && !values.Exists(value => value.outer == field && value.owner == table.Key)
        select new Mistake(table.First().file, table.First().line, $"<{field.Name}> is missing");

    private static bool IsSettings(Type type) => type.BaseType is { IsGenericType: true } table && table.GetGenericTypeDefinition() == typeof(ConfigTable<>);

    private static string WordOf(MemberInfo member) => member.GetCustomAttribute<XmlElementAttribute>() is { ElementName: { Length: > 0 } name } ? $"<{name}>" : member.Name;
}
