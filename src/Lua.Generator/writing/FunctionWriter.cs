using System.Collections.Generic;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

/// <summary>Writes the C# function behind one name that scripts call, with the choice among its forms.</summary>
internal sealed class FunctionWriter(StringBuilder code, BoundType type)
{
    private readonly string _type = Values.Name(type.symbol);

    /// <summary>One number of arguments of a form; what lies behind is left out.</summary>
    private sealed class Candidate(Form form, int given, int count)
    {
        public readonly Form form = form;
        public readonly int given = given;

        /// <summary>Arguments of the call with the object; -1 for any number.</summary>
        public readonly int count = count;
    }

    public void Write(string function, BoundMember member, string what = "method")
    {
        code.Append($"    static int {function}(nint s)\n    {{\n");
        var forms = member.forms;
        var first = forms[0];
        var isSimple = forms.Count == 1 && !first.hasRest && !first.row.isTested && first.row.kind != "new"
            && !Enumerable.Range(0, first.shown).Any(first.IsOptional);
        if (isSimple)
        {
            // Values that only come out need no argument, unless one behind them does.
            var last = first.shown;
            while (last > 0 && first.method.Parameters[last - 1].RefKind == RefKind.Out)
                last--;
            code.Append($"        Lua.Count(s, {last + first.self});\n");
            WriteCall(new Candidate(first, first.shown, last), "        ");
        }
        else
        {
            WriteChoice(forms);
            code.Append($"        throw Lua.NoForm(s, \"{what}\", \"{type.surface.fullName}.{member.row.name}\");\n");
        }

        code.Append("    }\n\n");
    }

    private void WriteChoice(List<Form> forms)
    {
        var candidates = forms.SelectMany(Candidates).ToList();
        var open = candidates.Where(c => c.count < 0).ToList();
        var counted = candidates.Except(open).GroupBy(c => c.count).OrderBy(g => g.Key).ToList();
        if (counted.Count > 0)
        {
            code.Append("        switch (Lua.ArgumentCount(s))\n        {\n");
            foreach (var group in counted)
            {
                code.Append($"            case {group.Key}:\n");
                WriteTests(group.ToList(), group.Key, isLast: open.Count == 0);
            }

            code.Append("        }\n\n");
        }

        foreach (var candidate in open)
        {
            var tests = forms.Count > 1 || candidate.form.row.isTested ? OpenTests(candidate) : "";
            code.Append(tests != "" ? $"        if ({tests})\n        {{\n" : "        {\n");
            WriteCall(candidate, "            ");
            code.Append("        }\n\n");
        }
    }

    /// <param name="isLast">False when forms with any number of arguments come after these.</param>
    private void WriteTests(List<Candidate> group, int count, bool isLast)
    {
        if (isLast && group.Count == 1 && !group[0].form.row.isTested)
        {
            code.Append("            {\n");
            WriteCall(group[0], "                ");
            code.Append("            }\n");
            return;
        }

        // Arguments that all forms take alike say nothing about which is meant.
        var from = 1;
        while (isLast && group.Count > 1 && from <= count && group.All(c => IsSame(c.form, group[0].form, from)))
            from++;
        foreach (var candidate in group)
        {
            var tests = Tests(candidate, from, count);
            code.Append(tests == "" ? "                {\n" : $"                if ({tests})\n                {{\n");
            WriteCall(candidate, "                    ");
            code.Append("                }\n\n");
            if (tests == "")
                return;
        }

        code.Append("                break;\n");
    }

    /// <summary>A number may be whole or not, but the place of one that comes back says which it is.</summary>
    private bool IsSame(Form a, Form b, int place)
    {
        var (first, second) = (a.TypeAt(place, type.symbol), b.TypeAt(place, type.symbol));
        return Values.IsSameKind(first, second) && (!a.IsOutAt(place) || SymbolEqualityComparer.Default.Equals(first, second));
    }

    /// <summary>Whether the arguments from one place to another are what the candidate takes.</summary>
    private string Tests(Candidate candidate, int from, int to)
    {
        var tests = new List<string>();
        for (var place = from; place <= to; place++)
        {
            var wanted = candidate.form.TypeAt(place, type.symbol);
            if (candidate.form.IsOutAt(place))
                tests.Add($"Lua.IsOut<{Values.Name(wanted)}>(s, {place})");
            else if (wanted.SpecialType != SpecialType.System_Object)
                tests.Add(Values.Test(wanted, place));
        }

        return string.Join(" && ", tests);
    }

    /// <summary>Whether all is there that stands before any number of arguments, and is what the candidate takes.</summary>
    private string OpenTests(Candidate candidate)
    {
        var form = candidate.form;
        var least = candidate.given - 1 + form.self;
        var tests = new List<string>();
        if (least > 0)
            tests.Add($"Lua.ArgumentCount(s) >= {least}");
        if (Tests(candidate, 1, least) is { Length: > 0 } before)
            tests.Add(before);
        if (form.row.isTested)
            tests.Add($"Lua.IsRest<{Values.Name(RestOf(form))}>(s, {least + 1})");
        return string.Join(" && ", tests);
    }

    private static ITypeSymbol RestOf(Form form)
    {
        var rest = form.method.Parameters[form.shown - 1].Type;
        return Values.SpanOf(rest) ?? ((IArrayTypeSymbol)rest).ElementType;
    }

    private static IEnumerable<Candidate> Candidates(Form form)
    {
        if (form.hasRest)
            return [new Candidate(form, form.shown, -1)];
        var least = form.shown;
        while (least > 0 && form.IsOptional(least - 1))
            least--;
        return Enumerable.Range(least, form.shown - least + 1).Select(given => new Candidate(form, given, given + form.self));
    }

    private void WriteCall(Candidate candidate, string indent)
    {
        var form = candidate.form;
        var method = form.method;
        var arguments = new List<string>();
        var back = new List<string>();
        for (var i = 0; i < method.Parameters.Length; i++)
        {
            var parameter = method.Parameters[i];
            var place = (i + 1 + form.self).ToString();
            if (parameter.RefKind == RefKind.Out)
            {
                arguments.Add($"out var a{i}");
                back.Add(Values.Push(parameter.Type, "a" + i));
            }
            else if (i >= candidate.given)
            {
                if (!parameter.IsParams)
                    arguments.Add(Values.Default(parameter, form.Listed(i)?.value));
            }
            else if (parameter.RefKind == RefKind.Ref)
            {
                code.Append($"{indent}var a{i} = {Values.Read(parameter.Type, place)};\n");
                arguments.Add($"ref a{i}");
                back.Add(Values.Push(parameter.Type, "a" + i));
            }
            else if (form.hasRest && i == form.shown - 1)
            {
                arguments.Add($"Lua.Rest<{Values.Name(RestOf(form))}>(s, {place})");
            }
            else
            {
                // Scripts leave a text out with nil, too, when something follows it.
                var mayBeNil = parameter is { Type.SpecialType: SpecialType.System_String, NullableAnnotation: not NullableAnnotation.Annotated } && form.IsOptional(i);
                arguments.Add(Values.Read(form.types[i], place) + (mayBeNil ? " ?? " + Values.Default(parameter, form.Listed(i)?.value) : ""));
            }
        }

        var list = string.Join(", ", arguments);
        var owner = method.IsStatic ? Values.Name(method.ContainingType)
            : type.symbol.IsValueType ? $"Lua.Struct<{_type}>(s, 1)" : $"Lua.Self<{_type}>(s)";
        var call = method.MethodKind switch
        {
            MethodKind.Constructor => $"new {_type}({list})",
            MethodKind.PropertyGet => $"{owner}[{list}]",
            _ => $"{owner}.{method.Name}({list})",
        };
        var result = method.MethodKind == MethodKind.Constructor ? type.symbol : method.ReturnType;
        var hasResult = result.SpecialType != SpecialType.System_Void && !form.row.dropsResult;
        if (!hasResult)
            code.Append($"{indent}{call};\n");
        else if (back.Count == 0)
            code.Append($"{indent}{Values.Push(result, call, form.row.isDeclared)}\n");
        else
            code.Append($"{indent}var result = {call};\n{indent}{Values.Push(result, "result", form.row.isDeclared)}\n");
        foreach (var push in back)
            code.Append($"{indent}{push}\n");
        code.Append($"{indent}return {back.Count + (hasResult ? 1 : 0)};\n");
    }
}
