using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

/// <summary>Finds the C# types that the lists name, and spells types as the lists do.</summary>
internal sealed class TypeIndex
{
    private static readonly string[] _assemblies = ["Engine", "Lua", "VaelLibs", "Game"];
    private static readonly string[] _standard = ["System.", "System.Collections.Generic.", "System.Numerics.", "System.Xml."];

    private readonly Dictionary<string, INamedTypeSymbol> _types = [];
    private readonly Compilation _compilation;

    public TypeIndex(Compilation compilation)
    {
        _compilation = compilation;
        Add(compilation.Assembly.GlobalNamespace);
        foreach (var assembly in compilation.SourceModule.ReferencedAssemblySymbols)
            if (_assemblies.Contains(assembly.Name))
                Add(assembly.GlobalNamespace);
    }

    public INamedTypeSymbol? Find(string name)
    {
        if (_types.TryGetValue(name, out var type))
            return type;
        var open = name.IndexOf('<');
        if (open < 0)
            return Standard(name);

        // The argument count is part of a generic type's key; its arguments are types again.
        var arguments = Split(name.Substring(open + 1, name.Length - open - 2)).ToList();
        var generic = _types.TryGetValue($"{name.Substring(0, open)}`{arguments.Count}", out type)
            ? type
            : Standard($"{name.Substring(0, open)}`{arguments.Count}");
        var found = arguments.Select(FindAny).ToArray();
        return generic is null || found.Any(f => f is null) ? null : generic.Construct(found!);
    }

    /// <summary>The type that a row names, if a parameter of a wider type takes it.</summary>
    public ITypeSymbol? Narrow(ITypeSymbol parameter, string row) =>
        FindAny(row) is { } type && _compilation.ClassifyCommonConversion(type, parameter) is { IsImplicit: true } conversion
            && (conversion.IsReference || parameter.SpecialType == SpecialType.System_Object) ? type : null;

    /// <summary>Any type that can stand in angle brackets, arrays and the language's own included.</summary>
    private ITypeSymbol? FindAny(string name)
    {
        if (name.EndsWith("[]"))
            return FindAny(name.Substring(0, name.Length - 2)) is { } element ? _compilation.CreateArrayTypeSymbol(element) : null;
        var special = name switch
        {
            "int" => SpecialType.System_Int32,
            "long" => SpecialType.System_Int64,
            "float" => SpecialType.System_Single,
            "double" => SpecialType.System_Double,
            "bool" => SpecialType.System_Boolean,
            "string" => SpecialType.System_String,
            "any" => SpecialType.System_Object,
            _ => SpecialType.None,
        };
        return special == SpecialType.None ? Find(name) : _compilation.GetSpecialType(special);
    }

    private INamedTypeSymbol? Standard(string name) =>
        _standard.Select(space => _compilation.GetTypeByMetadataName(space + name)).FirstOrDefault(type => type is not null);

    private void Add(INamespaceSymbol space)
    {
        foreach (var type in space.GetTypeMembers())
            Add(type, "");
        foreach (var inner in space.GetNamespaceMembers())
            Add(inner);
    }

    private void Add(INamedTypeSymbol type, string outer)
    {
        if (type.DeclaredAccessibility != Accessibility.Public)
            return;
        var name = outer + type.MetadataName;
        _types[name] = type;
        foreach (var inner in type.GetTypeMembers())
            Add(inner, name + ".");
    }

    /// <summary>The name of a type in the lists: no namespace, short names, outer types with a dot.</summary>
    public static string Spell(ITypeSymbol type) => type switch
    {
        IArrayTypeSymbol array => Spell(array.ElementType) + "[]",
        _ when Values.SpanOf(type) is { } element => Spell(element) + "[]",
        { SpecialType: SpecialType.System_Object } => "any",
        { SpecialType: not SpecialType.None and not SpecialType.System_Enum and not SpecialType.System_DateTime } when !type.ToDisplayString().Contains('.') =>
            type.ToDisplayString(NullableFlowState.None),
        INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } nullable => Spell(nullable.TypeArguments[0]) + "?",
        INamedTypeSymbol named => (named.ContainingType is { } outer ? Spell(outer) + "." : "") + named.Name
            + (named.TypeArguments.Length == 0 ? "" : "<" + string.Join(",", named.TypeArguments.Select(Spell)) + ">"),
        _ => type.Name,
    };

    /// <summary>Whether a C# type is what a row says. Callbacks may have a name of their own.</summary>
    public static bool Fits(ITypeSymbol type, string row)
    {
        if (Spell(type) == row)
            return true;
        if (type is not INamedTypeSymbol { DelegateInvokeMethod: { } invoke } || !(row.StartsWith("Action") || row.StartsWith("Func<")))
            return false;
        var parts = invoke.Parameters.Select(p => Spell(p.Type)).ToList();
        var isAction = invoke.ReturnsVoid;
        if (!isAction)
            parts.Add(Spell(invoke.ReturnType));
        return row == (isAction ? "Action" : "Func") + (parts.Count == 0 ? "" : "<" + string.Join(",", parts) + ">");
    }

    /// <summary>Cuts the arguments of a generic type at its own commas.</summary>
    private static IEnumerable<string> Split(string text)
    {
        var (start, depth) = (0, 0);
        for (var i = 0; i < text.Length; i++)
        {
            depth += text[i] == '<' ? 1 : text[i] == '>' ? -1 : 0;
            if (depth != 0 || text[i] != ',')
                continue;
            yield return text.Substring(start, i - start);
            start = i + 1;
        }

        yield return text.Substring(start);
    }
}
