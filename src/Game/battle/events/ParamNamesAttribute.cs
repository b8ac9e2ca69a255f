/// <summary>Which piece of an event's text names a definition. The content check follows it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ParamNamesAttribute(Type type, int piece = 0) : Attribute
{
    public Type type { get; } = type;
    public int piece { get; } = piece;

    /// <summary>So do all that follow; what stands after a point is a level.</summary>
    public bool isList { get; init; }
}

/// <summary>Which piece of an event's text names texts, with a "|" between them. Each of them has to be there in all languages.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ParamTextsAttribute(string type, int piece) : Attribute
{
    public string type { get; } = type;
    public int piece { get; } = piece;

    /// <summary>In place of the names themselves their numbers are meant, behind the name in this piece: the replies to answers.</summary>
    public int numbersOf { get; init; } = -1;
}
