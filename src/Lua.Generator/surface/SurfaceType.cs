using System.Collections.Generic;

/// <summary>One type of the lists, with the members that scripts shall see.</summary>
internal sealed class SurfaceType(string kind, string name, Place place)
{
    /// <summary>class, static class, struct, interface or enum.</summary>
    public readonly string kind = kind;

    /// <summary>The C# name with its outer types, without namespace.</summary>
    public readonly string name = name;

    public readonly Place place = place;
    public readonly List<SurfaceMember> members = [];
    public string? luaName;

    /// <summary>Where scripts find it, if that is not the global table or the outer type.</summary>
    public string? module;

    public string? parent;

    /// <summary>The name in errors.</summary>
    public string fullName => module is null ? name : module + "." + name;

    /// <summary>The name in its Lua module.</summary>
    public string shortName => luaName ?? name.Substring(name.LastIndexOf('.') + 1);
}

/// <summary>One row: a function, constructor, indexer, variable or constant.</summary>
internal sealed class SurfaceMember(string kind, string name, Place place)
{
    public readonly string kind = kind;
    public readonly string name = name;
    public readonly Place place = place;

    /// <summary>What C# calls it, where scripts know it by another name.</summary>
    public string nativeName = name;

    /// <summary>Null when the row leaves them to C#.</summary>
    public List<SurfaceParameter>? parameters;

    /// <summary>Type of the result or the variable; null as C# declares it.</summary>
    public string? type;

    public string? value;
    public bool isStatic, isReadOnly, dropsResult, isTested, isDeclared;
}

internal sealed class SurfaceParameter(string mode, string type, string? value)
{
    /// <summary>out, ref, params or nothing.</summary>
    public readonly string mode = mode;

    public readonly string type = type;

    /// <summary>The value of a parameter that may be left out; "?" leaves it to C#.</summary>
    public readonly string? value = value;
}
