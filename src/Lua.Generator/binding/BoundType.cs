using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

/// <summary>A listed type with the C# members that its rows stand for.</summary>
internal sealed class BoundType(SurfaceType surface, INamedTypeSymbol symbol)
{
    public readonly SurfaceType surface = surface;
    public readonly INamedTypeSymbol symbol = symbol;
    public readonly List<BoundMember> members = [];
}

/// <summary>One name that scripts see: a function with all its forms, a variable, an indexer or a number.</summary>
internal sealed class BoundMember(SurfaceMember row)
{
    public readonly SurfaceMember row = row;
    public readonly List<Form> forms = [];

    /// <summary>The field or property of a variable.</summary>
    public ISymbol? variable;

    public bool isWritable;
}

/// <summary>One way to call a function, as one row says.</summary>
/// <param name="shown">How many C# parameters get their value from scripts; C# fills in those behind.</param>
/// <param name="helped">The method is a helper elsewhere that takes the object as its first parameter.</param>
/// <param name="types">What scripts give for each parameter: its type, or a narrower one that the row names.</param>
internal sealed class Form(SurfaceMember row, IMethodSymbol method, int shown, IReadOnlyList<ITypeSymbol> types, bool helped = false)
{
    public readonly SurfaceMember row = row;
    public readonly IMethodSymbol method = method;
    public readonly int shown = shown;
    public readonly IReadOnlyList<ITypeSymbol> types = types;

    /// <summary>1 when the first argument of a call is the object and no parameter.</summary>
    public readonly int self = method.IsStatic || method.MethodKind == MethodKind.Constructor ? 0 : 1;

    /// <summary>The listed parameter behind one of C#.</summary>
    public SurfaceParameter? Listed(int i) => row.parameters?.ElementAtOrDefault(helped ? i - 1 : i);

    /// <summary>Whether a script may leave out this parameter.</summary>
    public bool IsOptional(int i) => row.parameters is null ? method.Parameters[i].IsOptional : Listed(i)?.value is not null;

    public bool hasRest => shown > 0 && method.Parameters[shown - 1].IsParams && (row.parameters is null || Listed(shown - 1)?.mode == "params");

    /// <summary>What scripts give at this place of a call, counted from 1.</summary>
    public ITypeSymbol TypeAt(int place, ITypeSymbol owner) => place <= self ? owner : types[place - 1 - self];

    public bool IsOutAt(int place) => place > self && method.Parameters[place - 1 - self].RefKind == RefKind.Out;
}
