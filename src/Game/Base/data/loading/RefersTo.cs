/// <summary>The value names a definition of this type, or a class of this family that scripts or the game have. The content check follows it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class RefersToAttribute(Type type) : Attribute
{
    public Type type { get; } = type;
}

/// <summary>For each value there is an asset of this name in the folder, such as a picture.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class HasAssetAttribute(Type type, string folder) : Attribute
{
    public Type type { get; } = type;
    public string folder { get; } = folder;
}

/// <summary>For each value there is a text of this kind in every language.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class HasTextAttribute(string type) : Attribute
{
    public string type { get; } = type;
}
