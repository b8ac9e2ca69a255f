/// <summary>Which piece of an event's text names a definition. The content check follows it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ParamNamesAttribute(Type type, int piece = 0) : Attribute
{
    public Type type { get; } = type;
    public int piece { get; } = piece;

    /// <summary>So do all that follow; what stands after a point is a level.</summary>
    public bool isList { get; init; }
}
