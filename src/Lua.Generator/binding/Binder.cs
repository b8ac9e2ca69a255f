using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Microsoft.CodeAnalysis;

/// <summary>Looks up what each row stands for in C#. What is missing is an error.</summary>
internal sealed class Binder(TypeIndex index)
{
    public readonly List<(Place place, string text)> errors = [];

    public BoundType? Bind(SurfaceType surface)
    {
        if (index.Find(surface.name) is not { } symbol)
        {
            Miss(surface.place, $"there is no public type {surface.name}");
            return null;
        }

        var bound = new BoundType(surface, symbol);
        if (surface.kind == "enum")
            surface.members.ForEach(row => CheckNumber(surface, symbol, row));
        else
            foreach (var row in surface.members)
                Bind(bound, row);
        return bound;
    }

    private void Miss(Place place, string text) => errors.Add((place, text));

    /// <summary>A value of an enumeration or a constant. What C# reads from a table may be a constant to scripts.</summary>
    private void CheckNumber(SurfaceType surface, INamedTypeSymbol symbol, SurfaceMember row)
    {
        var found = Above(symbol).SelectMany(t => t.GetMembers(row.nativeName)).OfType<IFieldSymbol>().FirstOrDefault();
        if (found is null)
            Miss(row.place, $"{surface.name} has no {row.kind} {row.name}");
        else if (found.ConstantValue is { } value and not bool && !IsSame(value, row.value!))
            Miss(row.place, $"{surface.name}.{row.name} is {value}, not {row.value}");
    }

    /// <summary>The lists write the fractions of C# out in full.</summary>
    private static bool IsSame(object value, string text) => value is float fraction
        ? fraction == float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture)
        : System.Convert.ToDecimal(value) == decimal.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    private void Bind(BoundType bound, SurfaceMember row)
    {
        var type = bound.symbol;
        switch (row.kind)
        {
            case "const" when row.type is null:
                CheckNumber(bound.surface, type, row);
                bound.members.Add(new BoundMember(row));
                return;
            case "const" or "field" or "prop":
                BindVariable(bound, row);
                return;
            case "new" when type.IsValueType && (row.parameters is null || row.parameters.Count == 0)
                && !bound.surface.members.Any(m => m != row && m.kind == "new"):
                bound.members.Add(new BoundMember(row));
                return;
        }

        var forms = row.kind == "new" && row.parameters is null
            ? type.InstanceConstructors.Where(IsPublic).Select(c => Try(c, row)!).ToList()
            : FindForms(type, row);
        if (forms.Count == 0)
        {
            Miss(row.place, $"{bound.surface.name} has no {Describe(row)}{Offer(type, row)}");
            return;
        }

        // Forms of one name make one function.
        var member = bound.members.FirstOrDefault(m => m.row.name == row.name && m.forms.Count > 0);
        if (member is null)
            bound.members.Add(member = new BoundMember(row));
        member.forms.AddRange(forms);
    }

    private void BindVariable(BoundType bound, SurfaceMember row)
    {
        var found = Above(bound.symbol).SelectMany(t => t.GetMembers(row.nativeName))
            .FirstOrDefault(m => m is IFieldSymbol or IPropertySymbol { IsIndexer: false } && IsPublic(m));
        var (type, canWrite) = found switch
        {
            IFieldSymbol field => (field.Type, !field.IsConst && !field.IsReadOnly),
            IPropertySymbol property => (property.Type, property.SetMethod is { IsInitOnly: false } set && IsPublic(set)),
            _ => (null, false),
        };
        if (found is null || type is null || found.IsStatic != row.isStatic)
        {
            var isEvent = bound.symbol.GetMembers(row.nativeName).Any(m => m is IEventSymbol);
            Miss(row.place, isEvent ? $"{bound.surface.name}.{row.nativeName} is an event; scripts need a plain callback field"
                : $"{bound.surface.name} has no {(row.isStatic ? "static " : "")}variable {row.nativeName}");
            return;
        }

        if (row.type is not null && !TypeIndex.Fits(type, row.type))
        {
            Miss(row.place, $"{bound.surface.name}.{row.nativeName} is {TypeIndex.Spell(type)}, not {row.type}");
            return;
        }

        var writes = !row.isReadOnly && row.kind != "const";
        if (writes && !canWrite)
            Miss(row.place, $"{bound.surface.name}.{row.nativeName} cannot be written");
        bound.members.Add(new BoundMember(row) { variable = found, isWritable = writes && canWrite });
    }

    /// <summary>The C# method of a row: the most derived that fits, since an override hides what it overrides.</summary>
    private List<Form> FindForms(INamedTypeSymbol type, SurfaceMember row)
    {
        var dot = row.nativeName.LastIndexOf('.');
        if (dot > 0)
            return FindHelper(row.nativeName.Substring(0, dot), row.nativeName.Substring(dot + 1), row);
        foreach (var level in Above(type))
        {
            var found = Candidates(level, row).Select(m => Try(m, row)).OfType<Form>().ToList();
            if (found.Count == 1)
                return found;
            // Without parameters the row must mean one method; with them, the one that says just the same and leaves nothing to C#.
            if (found.Count > 1)
                return row.parameters is null
                    ? []
                    : [found.OrderByDescending(f => f.types.Zip(f.method.Parameters, Same).Count(same => same)).ThenBy(f => f.types.Count).First()];
            if (row.kind == "new")
                break;
        }

        return [];

        static bool Same(ITypeSymbol type, IParameterSymbol parameter) => SymbolEqualityComparer.Default.Equals(type, parameter.Type);
    }

    /// <summary>A static method that stands in for one the type does not have. It takes the object first, if there is one.</summary>
    private List<Form> FindHelper(string type, string name, SurfaceMember row)
    {
        var self = row.isStatic ? 0 : 1;
        var methods = index.Find(type)?.GetMembers(name).OfType<IMethodSymbol>().Where(m => m.IsStatic && m.Parameters.Length >= self) ?? [];
        return methods.Select(m => Try(m, row, self)).OfType<Form>().Take(1).ToList();
    }

    /// <summary>The method as this row wants it called, if that is possible.</summary>
    private Form? Try(IMethodSymbol method, SurfaceMember row, int hidden = 0)
    {
        var types = method.Parameters.Select(p => p.Type).ToList();
        if (row.parameters is null)
            return new Form(row, method, types.Count, types, hidden > 0);
        var shown = row.parameters.Count + hidden;
        if (shown > types.Count || method.Parameters.Skip(shown).Any(p => !p.IsOptional && !p.IsParams)
            || row.type is not null && !TypeIndex.Fits(method.ReturnType, row.type))
            return null;
        for (var i = hidden; i < shown; i++)
        {
            var (listed, parameter) = (row.parameters[i - hidden], method.Parameters[i]);
            var wanted = listed.mode switch { "out" => RefKind.Out, "ref" => RefKind.Ref, _ => RefKind.None };
            if (parameter.RefKind != wanted)
                return null;
            if (TypeIndex.Fits(parameter.Type, listed.type))
                continue;
            if (wanted != RefKind.None || index.Narrow(parameter.Type, listed.type) is not { } narrower)
                return null;
            types[i] = narrower;
        }

        return new Form(row, method, shown, types, hidden > 0);
    }

    private static IEnumerable<IMethodSymbol> Candidates(INamedTypeSymbol type, SurfaceMember row) => row.kind switch
    {
        "new" => type.InstanceConstructors.Where(IsPublic),
        "index" => type.GetMembers().OfType<IPropertySymbol>().Where(p => p.IsIndexer && IsPublic(p) && p.GetMethod is not null).Select(p => p.GetMethod!),
        _ => type.GetMembers(row.nativeName).OfType<IMethodSymbol>()
            .Where(m => m.MethodKind == MethodKind.Ordinary && !m.IsGenericMethod && IsPublic(m) && m.IsStatic == row.isStatic),
    };

    /// <summary>The type and its bases; of an interface, those it extends.</summary>
    private static IEnumerable<INamedTypeSymbol> Above(INamedTypeSymbol type)
    {
        for (var t = type; t is not null; t = t.BaseType)
            yield return t;
        if (type.TypeKind == TypeKind.Interface)
            foreach (var extended in type.AllInterfaces)
                yield return extended;
    }

    private static bool IsPublic(ISymbol member) => member.DeclaredAccessibility == Accessibility.Public;

    private static string Describe(SurfaceMember row) =>
        (row.isStatic && row.kind == "func" ? "static " : "")
        + (row.kind == "new" ? "constructor" : row.kind == "index" ? "indexer" : "method " + row.nativeName)
        + (row.parameters is null ? "" : "(" + string.Join(", ", row.parameters.Select(p => (p.mode + " " + p.type).Trim())) + ")")
        + (row.type is null ? "" : " -> " + row.type);

    /// <summary>What C# has instead, so that the one who reads the error sees the difference.</summary>
    private static string Offer(INamedTypeSymbol type, SurfaceMember row)
    {
        var others = Above(type).SelectMany(t => Candidates(t, row)).Select(m =>
            "(" + string.Join(", ", m.Parameters.Select(p => Mode(p) + TypeIndex.Spell(p.Type))) + ")"
            + (m.ReturnsVoid ? "" : " -> " + TypeIndex.Spell(m.ReturnType))).Distinct().ToList();
        return others.Count == 0 ? "" : ", only " + string.Join(" and ", others);

        static string Mode(IParameterSymbol parameter) =>
            parameter.RefKind is RefKind.Out ? "out " : parameter.RefKind is RefKind.Ref ? "ref " : "";
    }
}
