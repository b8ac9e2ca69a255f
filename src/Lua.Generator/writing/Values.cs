/*
 * Chooses, by the C# type of a value, the text that generated functions use to exchange it with
 * Lua. Read and Test give expressions and Push gives a whole statement; all of them expect the
 * machine's state in a variable s. Their switches take the first pattern that fits, so special
 * types must stand above the general cases for value types and objects. A type added to one switch
 * usually needs a look at the others, so that it is tested, read and pushed alike.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

/// <summary>C# text that reads, tests and pushes a value of one type.</summary>
internal static class Values
{
    /// <summary>
    /// Gives int for Int32 and global::UI.Panel for a class, so the generated code needs no using
    /// lines.
    /// </summary>
    public static string Name(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// The index is text because setters pass the name of their parameter, "i", where a number
    /// would do as well. Small integers go through a long and a cast: a byte at 2 gives
    /// (byte)Lua.Long(s, 2). Vectors and nullable types are value types too and must stay above the
    /// Struct case.
    /// </summary>
    public static string Read(ITypeSymbol type, string i) => type switch
    {
        { SpecialType: SpecialType.System_Int32 } => $"Lua.Int(s, {i})",
        { SpecialType: SpecialType.System_Int64 } => $"Lua.Long(s, {i})",
        { SpecialType: SpecialType.System_Single } => $"Lua.Float(s, {i})",
        { SpecialType: SpecialType.System_Double } => $"Lua.Number(s, {i})",
        { SpecialType: SpecialType.System_Boolean } => $"Lua.Bool(s, {i})",
        { SpecialType: SpecialType.System_String } => $"Lua.Text(s, {i})",
        { SpecialType: SpecialType.System_Object } => $"Lua.Any(s, {i})",
        { SpecialType: SpecialType.System_Char or SpecialType.System_Byte or SpecialType.System_SByte or SpecialType.System_Int16 or SpecialType.System_UInt16 or SpecialType.System_UInt32 or SpecialType.System_UInt64 }
            => $"({Name(type)})Lua.Long(s, {i})",
        { TypeKind: TypeKind.Enum } => $"Lua.Enum<{Name(type)}>(s, {i})",
        { TypeKind: TypeKind.Delegate } => $"Lua.Callback<{Name(type)}>(s, {i})",
        IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte } => $"Lua.Bytes(s, {i})",
        IArrayTypeSymbol array => $"Lua.Array<{Name(array.ElementType)}>(s, {i})",
        _ when SpanOf(type) is { } element => $"Lua.Array<{Name(element)}>(s, {i})",
        _ when IsVector(type) => $"Lua.{type.Name}(s, {i})",
        INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } => $"Lua.Read<{Name(type)}>(s, {i})",
        { IsValueType: true } => $"Lua.Struct<{Name(type)}>(s, {i})",
        _ => $"Lua.Object<{Name(type)}>(s, {i})",
    };

    /// <summary>
    /// Every number type gets the same test, which is why IsSameKind treats int and float as alike.
    /// A span is tested as an array of its elements, the form in which Read fetches it.
    /// </summary>
    public static string Test(ITypeSymbol type, int i) => type switch
    {
        { SpecialType: SpecialType.System_Boolean } => $"Lua.IsBool(s, {i})",
        { SpecialType: SpecialType.System_String } => $"Lua.IsText(s, {i})",
        _ when IsNumber(type) => $"Lua.IsNumber(s, {i})",
        _ when SpanOf(type) is { } element => $"Lua.Is<{Name(element)}[]>(s, {i})",
        _ => $"Lua.Is<{Name(type)}>(s, {i})",
    };

    /// <summary>Two parameters that need the same kind of Lua value cannot tell two forms apart.</summary>
    public static bool IsSameKind(ITypeSymbol a, ITypeSymbol b) => SymbolEqualityComparer.Default.Equals(a, b) || IsNumber(a) && IsNumber(b);

    /// <summary>
    /// Relies on the order of SpecialType: the range runs from char through the integers and
    /// decimal to float and double. Bool lies before it, and enumerations have no special type, so
    /// neither counts.
    /// </summary>
    private static bool IsNumber(ITypeSymbol type) =>
        type.SpecialType is >= SpecialType.System_Char and <= SpecialType.System_Double;

    /// <summary>
    /// The casts bind only to what directly follows them, so value must be a name, member access or
    /// call, not a sum. Decimal stands above the IsNumber case, whose cast to long would turn 1.5
    /// into 1. A nullable is boxed, so an empty one arrives as null.
    /// </summary>
    public static string Push(ITypeSymbol type, string value, bool isDeclared = false) => type switch
    {
        _ when isDeclared => $"Lua.PushAs(s, {value}, typeof({Name(type)}));",
        { SpecialType: SpecialType.System_Boolean or SpecialType.System_String or SpecialType.System_Int32 or SpecialType.System_Int64 or SpecialType.System_Single or SpecialType.System_Double }
            => $"Lua.Push(s, {value});",
        { SpecialType: SpecialType.System_Decimal } => $"Lua.Push(s, (double){value});",
        _ when IsNumber(type) => $"Lua.Push(s, (long){value});",
        { TypeKind: TypeKind.Enum } => $"Lua.PushEnum(s, {value});",
        _ when IsVector(type) => $"Lua.Push(s, {value});",
        INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } => $"Lua.Push(s, (object){value});",
        { IsValueType: true } => $"Lua.PushStruct(s, {value});",
        _ => $"Lua.Push(s, (object){value});",
    };

    /// <summary>What a span holds. Scripts see it as an array.</summary>
    public static ITypeSymbol? SpanOf(ITypeSymbol type) => type is INamedTypeSymbol { Name: "ReadOnlySpan", IsRefLikeType: true } span ? span.TypeArguments[0] : null;

    /// <summary>
    /// Goes by the simple name in any namespace. Read uses that name as the method, as in
    /// Lua.Vector3(s, 1), so a new name here needs such a method and a fitting Lua.Push.
    /// </summary>
    private static bool IsVector(ITypeSymbol type) =>
        type is { IsValueType: true, ContainingType: null, Name: "Vector2" or "Vector3" or "Vector4" or "Color" };

    /// <summary>What C# takes for a parameter that is left out.</summary>
    public static string Default(IParameterSymbol parameter, string? listed)
    {
        // The parentheses around the listed value matter for negative ones: (global::Mode)-1 would
        // parse as a subtraction.
        if (!parameter.HasExplicitDefaultValue)
            return listed is null or "?" or "null" ? $"default({Name(parameter.Type)})" : $"({Name(parameter.Type)})({listed})";
        // Null also stands for the default of a struct. An enumeration's default comes as its
        // number and is cast back, as in (global::Mode)(2).
        return parameter.ExplicitDefaultValue switch
        {
            null => $"default({Name(parameter.Type)})",
            string text => SymbolDisplay.FormatLiteral(text, quote: true),
            bool flag => flag ? "true" : "false",
            char letter => SymbolDisplay.FormatLiteral(letter, quote: true),
            float number => Number(number) + "f",
            double number => Number(number) + "d",
            var value => $"({Name(parameter.Type)})({value})",
        };
    }

    /// <summary>
    /// The invariant culture keeps the point in 0.5; a comma would break the generated code. "R"
    /// keeps enough digits to read back the same value.
    /// </summary>
    private static string Number(double value) => value.ToString("R", System.Globalization.CultureInfo.InvariantCulture);
}
