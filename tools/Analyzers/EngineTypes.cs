/// <summary>Knows the engine's objects by name, in any project that can see them.</summary>
internal static class EngineTypes
{
    public static bool IsEngineObject(this ITypeSymbol? type) => type switch
    {
        ITypeParameterSymbol parameter => parameter.ConstraintTypes.Any(IsEngineObject),
        _ => type.Inherits("EngineObject"),
    };

    public static bool Inherits(this ITypeSymbol? type, string name)
    {
        for (; type is not null; type = type.BaseType)
            if (type.Name == name && type.ContainingNamespace.IsGlobalNamespace)
                return true;
        return false;
    }
}
