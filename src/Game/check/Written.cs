/// <summary>One text that a table gives to a member of such a record.</summary>
internal readonly record struct Written<T>(T record, XmlValue value)
{
    public string text => value.text;

    /// <param name="problem">Stands behind the member and its text.</param>
    public Mistake Wrong(string problem) => Tell($"{value.word}=\"{text}\" {problem}");

    public Mistake Tell(string mistake) => new(value.file, value.line, mistake);
}

internal static class WrittenValues
{
    /// <summary>All that the tables write there.</summary>
    public static IEnumerable<Written<T>> Of<T>(this List<XmlValue> values, string member)
    {
        foreach (var value in values)
            if (value.record is T record && value.member?.Name == member)
                yield return new Written<T>(record, value);
    }
}
