/*
 * Builds the source text of LuaBinder.RegisterAll, the generated method that registers everything
 * with the machine. It first replays the notes in order, because a Module call decides where the
 * registrations after it are published. Then it adds the types that no note used, and last the
 * callbacks that bound members take and no note named. The sets left and named carry over what has
 * been written from one step to the next.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

/// <summary>Writes the list of all registrations in their order, with the callbacks and containers that they need.</summary>
internal sealed class RegistryWriter(TypeIndex index, IReadOnlyList<BoundType> types)
{
    private readonly StringBuilder _code = new();

    public string Write(IReadOnlyList<(string kind, string rest, Place place)> notes)
    {
        // Types leave this table as they are written, so a second note for the same type matches
        // no case and writes nothing. Two types with one surface name would throw here.
        var left = types.ToDictionary(t => t.surface.name);
        var named = new HashSet<ISymbol>(SymbolEqualityComparer.Default);
        _code.Append("public static partial class LuaBinder\n{\n    private static void RegisterAll()\n    {\n");
        // A note that fits no case is dropped silently, such as a type that isn't bound. A class
        // has to come before the types nested in it: PushModule would otherwise make a plain table
        // under its name, which the class then replaces.
        foreach (var (kind, rest, place) in notes)
        {
            switch (kind)
            {
                case "module":
                    _code.Append($"        LuaClasses.Module(\"{(rest == "_G" ? "" : rest)}\");\n");
                    break;
                case "type" when left.TryGetValue(rest, out var type):
                    _code.Append($"        {TypeWriter.WrapName(type)}.Register();\n");
                    left.Remove(rest);
                    break;
                case "factory" when index.Find(rest) is { TypeKind: TypeKind.Delegate } callback:
                    named.Add(callback);
                    WriteCallback(callback, $"\"{callback.Name}\", ");
                    break;
                case "numeric" when index.Find(rest) is { } numbers:
                    _code.Append($"        LuaClasses.Numeric(typeof({Values.Name(numbers)}));\n");
                    break;
                // For "List<int> as IntList", at is 9: the type is the first 9 characters and the
                // Lua name starts at 13, past the four of " as ". Without that separator at is -1
                // and Substring throws.
                case "container" when rest.IndexOf(" as ") is var at && index.Find(rest.Substring(0, at)) is { } container:
                    _code.Append($"        LuaClasses.Container<{Values.Name(container)}>(\"{rest.Substring(at + 4)}\", \"{TypeIndex.Spell(container)}\");\n");
                    break;
            }
        }

        // What the order leaves out comes last.
        foreach (var module in left.Values.GroupBy(t => t.surface.fullName.LastIndexOf('.') is > 0 and var end ? t.surface.fullName.Substring(0, end) : ""))
        {
            // "UI.Panel.Row" gives the module "UI.Panel", a name without a dot gives "". Without
            // this call the types would land in whatever module the last note opened.
            _code.Append($"        LuaClasses.Module(\"{module.Key}\");\n");
            foreach (var type in module)
                _code.Append($"        {TypeWriter.WrapName(type)}.Register();\n");
        }

        // The same delegate can come up many times; Add returns false for one that is already
        // written.
        foreach (var callback in Callbacks())
            if (named.Add(callback))
                WriteCallback(callback, "");
        return _code.Append("    }\n}\n").ToString();
    }

    /// <summary>Every callback type that a bound member takes.</summary>
    private IEnumerable<INamedTypeSymbol> Callbacks()
    {
        foreach (var member in types.SelectMany(t => t.members))
        {
            var used = member.forms.SelectMany(f => f.method.Parameters).Select(p => p.Type);
            // A variable is a field or a property; another symbol would fail the cast.
            if (member.variable is { } variable)
                used = used.Append(variable is IFieldSymbol field ? field.Type : ((IPropertySymbol)variable).Type);
            foreach (var callback in used.OfType<INamedTypeSymbol>().Where(t => t.TypeKind == TypeKind.Delegate))
                yield return callback;
        }
    }

    private void WriteCallback(INamedTypeSymbol callback, string name)
    {
        var invoke = callback.DelegateInvokeMethod!;
        var values = invoke.Parameters.Select((_, i) => "a" + i).ToList();
        var list = string.Join(", ", values);
        var kinds = invoke.Parameters.Select(p => Values.Name(p.Type)).Append(Values.Name(invoke.ReturnType));
        // Func<int, string> becomes (a0) => f.Get<int, string>(a0), with the result type last. A
        // void delegate becomes f.Call(a0), which needs no type list.
        var call = invoke.ReturnsVoid ? $"f.Call({list})" : $"f.Get<{string.Join(", ", kinds)}>({list})";
        _code.Append($"        LuaCallbacks.Add<{Values.Name(callback)}>({name}static f => ({list}) => {call});\n");
    }
}
