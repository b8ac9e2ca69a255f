/// <summary>Something wrong in a file that people write: its place, what was found and what would be right.</summary>
/// <param name="line">0 when the whole file is meant.</param>
/// <param name="isHarmless">The text means nothing to the reader, such as an attribute that no field takes; all else loads as written.</param>
public sealed record Mistake(string file, int line, string text, bool isHarmless = false)
{
    public override string ToString() => line > 0 ? $"{file}({line}): {text}" : $"{file}: {text}";
}

/// <summary>A file that cannot be used as it is. The message holds all its mistakes, one a line.</summary>
public sealed class MistakesException(IReadOnlyList<Mistake> mistakes) : Exception(string.Join('\n', mistakes))
{
}
