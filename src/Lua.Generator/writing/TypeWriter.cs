/*
 * Generates the wrapper class of one bound type, whose Register method hands its description to
 * LuaClasses. An enumeration needs only its values. For other types each member adds a row to
 * _names, function pointers to _places and function bodies to _code, and Write() joins the three
 * at the end. LuaClasses.AddMembers counts places while it reads the rows, so rows and places must
 * be added in the same order and in the right number.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

/// <summary>Writes the class that binds one type: its members as a text for the machine, and the code behind each.</summary>
internal sealed class TypeWriter(BoundType type)
{
    private readonly StringBuilder _code = new();
    private readonly List<string> _names = [];
    /// <summary>
    /// The position in this list is the number that the generated Code method answers to. Rows of
    /// kind n take no place.
    /// </summary>
    private readonly List<string> _places = [];
    private readonly HashSet<string> _used = [];
    private readonly string _type = Values.Name(type.symbol);

    /// <summary>
    /// RegistryWriter calls this too, so that the name it registers matches the class written here.
    /// A spelling of "UI.List&lt;int&gt;" gives "UI_List_int_Wrap".
    /// </summary>
    public static string WrapName(BoundType type)
    {
        var name = new StringBuilder();
        foreach (var letter in TypeIndex.Spell(type.symbol))
            name.Append(char.IsLetterOrDigit(letter) || letter == '_' ? letter : '_');
        return name + "Wrap";
    }

    public string Write()
    {
        var symbol = type.symbol;
        var names = $"typeof({_type}), \"{type.surface.shortName}\", \"{type.surface.fullName}\"";
        if (type.surface.kind == "enum")
        {
            // The doubled backslash puts an escape into the generated literal, which stays on one
            // source line: "Red=0\nBlue=1".
            var values = string.Join("\\n", type.surface.members.Select(m => $"{m.name}={m.value}"));
            return $"internal static class {WrapName(type)}\n{{\n    public static void Register() => LuaClasses.Enumeration({names}, \"{values}\"u8);\n}}\n\n";
        }

        // Has to run before the text is put together, since it fills the rows, places and bodies
        // used below.
        foreach (var member in type.members)
            Write(member);
        // With null, LuaClasses.Link copies no inherited members into the class. Interfaces and
        // object have no base to give.
        var parent = symbol.BaseType is null || symbol.IsValueType || symbol.IsStatic ? "null" : $"typeof({Values.Name(symbol.BaseType)})";
        var code = new StringBuilder();
        code.Append($"internal static unsafe class {WrapName(type)}\n{{\n");
        code.Append($"    public static void Register() => LuaClasses.Class({names}, {parent}, &Code,\n        \"{string.Join("\\n", _names)}\"u8);\n\n");
        code.Append("    private static nint Code(int place) => place switch\n    {\n");
        for (var i = 0; i < _places.Count; i++)
            code.Append($"        {i} => {_places[i]},\n");
        code.Append("        _ => 0,\n    };\n\n");
        return code.Append(_code).ToString().TrimEnd() + "\n}\n\n";
    }

    private void Write(BoundMember member)
    {
        var row = member.row;
        // A constant without a type becomes a plain number, such as "n maxCount=99", and has no
        // function. One with a type goes on to the cases below.
        if (row.kind == "const" && row.type is null)
            _names.Add($"n {row.name}={row.value}");
        else if (member.variable is { } variable)
            WriteVariable(member, variable);
        else if (row.kind == "new" && member.forms.Count == 0)
            AddFunction("New", $"        Lua.PushStruct(s, new {_type}());\n        return 1;\n");
        else if (row.kind == "index")
            WriteIndexer(member);
        else
        {
            var function = Unique("Call_" + row.name);
            _names.Add("f " + row.name);
            AddPlace(function, isSetter: false);
            new FunctionWriter(_code, type).Write(function, member, row.kind == "new" ? "ctor method" : "method");
        }
    }

    private void WriteVariable(BoundMember member, ISymbol variable)
    {
        var row = member.row;
        var valueType = variable is IFieldSymbol field ? field.Type : ((IPropertySymbol)variable).Type;
        // The setter assigns to a member of this expression, so for a value type StructOwner has
        // to return a reference for the generated code to compile.
        var owner = row.isStatic ? _type
            : type.symbol.IsValueType ? $"Lua.StructOwner<{_type}>(s, \"{row.name}\")" : $"Lua.Owner<{_type}>(s, \"{row.name}\")";
        var target = $"{owner}.{variable.Name}";
        // Only a property has the functions get+name and set+name.
        var letter = row.kind == "prop" ? (member.isWritable ? 'p' : 'q') : member.isWritable ? 'v' : 'r';
        // AddMembers reads a capital as static: "P count" is a writable static property, "p count"
        // one of an object.
        _names.Add($"{(row.isStatic ? char.ToUpperInvariant(letter) : letter)} {row.name}");

        var get = Unique("Get_" + row.name);
        AddPlace(get, isSetter: false);
        _code.Append($"    static int {get}(nint s)\n    {{\n        {Values.Push(valueType, target)}\n        return 1;\n    }}\n\n");
        if (!member.isWritable)
            return;
        // The setter must directly follow its getter in _places, because a v or p row counts for
        // two places and r or q for one.
        var set = Unique("Set_" + row.name);
        AddPlace(set, isSetter: true);
        // Where C# always has a text, nil empties it.
        var orEmpty = valueType is { SpecialType: SpecialType.System_String, NullableAnnotation: not NullableAnnotation.Annotated } ? " ?? \"\"" : "";
        _code.Append($"    static int {set}(nint s, int i)\n    {{\n        {target} = {Values.Read(valueType, "i")}{orEmpty};\n        return 0;\n    }}\n\n");
    }

    private void WriteIndexer(BoundMember member)
    {
        var get = Unique("Call_get_Item");
        // The copy has the same forms but the name get_Item, for calls by method name; the
        // operator form below keeps the original member.
        var item = new BoundMember(new SurfaceMember("index", "get_Item", member.row.place));
        item.forms.AddRange(member.forms);
        new FunctionWriter(_code, type).Write(get, item);
        _names.Add("f get");
        AddPlace(get, isSetter: false);
        // Both names share one function, yet each f row needs its own place, so the pointer is
        // added twice.
        _names.Add("f get_Item");
        AddPlace(get, isSetter: false);

        // Errors of a read by the operator name the operator.
        var read = Unique("Read_this");
        new FunctionWriter(_code, type).Write(read, member, "operator method");
        _names.Add("i this");
        // The row "i this" is already added, and an f row as well would shift all later places.
        // Read_this has no place: only the body written here refers to it.
        AddFunction("this", $"        return LuaClasses.PushIndexer(s, &{read});\n", addName: false);
    }

    private void AddFunction(string name, string body, bool addName = true)
    {
        var function = Unique("Call_" + name);
        if (addName)
            _names.Add("f " + name);
        AddPlace(function, isSetter: false);
        _code.Append($"    static int {function}(nint s)\n    {{\n{body}    }}\n\n");
    }

    /// <summary>
    /// The pointer type must match the function's signature: setters take the stack index of the
    /// new value as a second argument.
    /// </summary>
    private void AddPlace(string function, bool isSetter) =>
        _places.Add($"(nint)(delegate*<nint, {(isSetter ? "int, " : "")}int>)&{function}");

    /// <summary>
    /// Appends "_" until the name is free, so a second "Call_get_Item" becomes "Call_get_Item_".
    /// Only the C# function is renamed; the row keeps the name scripts use.
    /// </summary>
    private string Unique(string name)
    {
        while (!_used.Add(name))
            name += "_";
        return name;
    }
}
