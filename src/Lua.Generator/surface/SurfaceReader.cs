using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

/// <summary>Reads the lists of what scripts see. Their form is explained beside them.</summary>
internal sealed class SurfaceReader
{
    private static readonly string[] _kinds = ["class", "static class", "struct", "interface", "enum"];

    public readonly List<SurfaceType> types = [];

    /// <summary>The rows of order.txt, cut into words: kind, then the rest.</summary>
    public readonly List<(string kind, string rest, Place place)> notes = [];

    public void Read(string file, string text)
    {
        var isOrder = Path.GetFileName(file) == "order.txt";
        SurfaceType? open = null;
        var number = -1;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.TrimEnd();
            if (line.Length == 0 || line[0] == '#')
                continue;
            var place = new Place(file, number);
            if (isOrder)
            {
                var (kind, rest) = Cut(line.Trim());
                notes.Add(line[0] == ' ' && rest == "" ? ("type", kind, place) : (kind, rest, place));
            }
            else if (line[0] != ' ')
            {
                types.Add(open = ReadType(line, place));
            }
            else
            {
                open!.members.Add(open.kind == "enum" ? ReadValue(line.Trim(), place) : ReadMember(line.Trim(), open.kind == "static class", place));
            }
        }
    }

    private static SurfaceType ReadType(string line, Place place)
    {
        var kind = _kinds.First(k => line.StartsWith(k + " "));
        var words = line.Substring(kind.Length + 1).Split(' ');
        var type = new SurfaceType(kind, words[0], place);
        for (var i = 1; i < words.Length; i++)
        {
            if (words[i] == "as")
                type.luaName = words[++i];
            else if (words[i] == "in")
                type.module = words[++i];
            else if (words[i] == ":")
                type.parent = words[++i];
        }

        return type;
    }

    private static SurfaceMember ReadValue(string line, Place place)
    {
        var (name, value) = Cut(line);
        return new SurfaceMember("value", name, place) { value = value.TrimStart('=', ' ') };
    }

    private static SurfaceMember ReadMember(string line, bool isStatic, Place place)
    {
        var (kind, rest) = Cut(line);
        var marks = new HashSet<string>();
        for (var (word, after) = Cut(rest); word is "static" or "readonly" or "noresult" or "tested" or "declared"; (word, after) = Cut(rest))
        {
            marks.Add(word);
            rest = after;
        }

        string? native = null;
        var at = rest.IndexOf(" <- ", StringComparison.Ordinal);
        if (at >= 0)
            (rest, native) = (rest.Substring(0, at), rest.Substring(at + 4));

        SurfaceMember member;
        if (kind is "func" or "new" or "index")
        {
            at = rest.LastIndexOf(" -> ", StringComparison.Ordinal);
            var result = at < 0 ? null : rest.Substring(at + 4);
            if (at >= 0)
                rest = rest.Substring(0, at);
            var open = rest.IndexOf('(');
            var name = open < 0 ? rest : rest.Substring(0, open).TrimEnd();
            member = new SurfaceMember(kind, kind == "new" ? "New" : kind == "index" ? "this" : name, place) { type = result };
            if (open >= 0)
                member.parameters = ReadParameters(rest.Substring(open + 1, rest.Length - open - 2));
        }
        else
        {
            string? value = null;
            at = rest.IndexOf(" = ", StringComparison.Ordinal);
            if (at >= 0)
                (rest, value) = (rest.Substring(0, at), rest.Substring(at + 3));
            at = rest.LastIndexOf(' ');
            member = new SurfaceMember(kind, rest.Substring(at + 1), place) { type = at < 0 ? null : rest.Substring(0, at), value = value };
        }

        member.nativeName = native ?? member.name;
        member.isStatic = isStatic || marks.Contains("static") || kind is "new" or "const";
        member.isReadOnly = marks.Contains("readonly");
        member.dropsResult = marks.Contains("noresult");
        member.isTested = marks.Contains("tested");
        member.isDeclared = marks.Contains("declared");
        return member;
    }

    private static List<SurfaceParameter> ReadParameters(string text)
    {
        var parameters = new List<SurfaceParameter>();
        foreach (var part in Split(text))
        {
            var rest = part;
            string? value = null;
            var at = rest.IndexOf(" = ", StringComparison.Ordinal);
            if (at >= 0)
                (rest, value) = (rest.Substring(0, at), rest.Substring(at + 3));
            var (mode, after) = Cut(rest);
            if (mode is "out" or "ref" or "params")
                rest = after;
            else
                mode = "";
            parameters.Add(new SurfaceParameter(mode, Cut(rest).Item1, value));
        }

        return parameters;
    }

    /// <summary>Cuts at each comma with a blank behind it, but not inside quotes.</summary>
    private static IEnumerable<string> Split(string text)
    {
        var start = 0;
        var isQuoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '"')
                isQuoted = !isQuoted;
            if (isQuoted || text[i] != ',' || i + 1 >= text.Length || text[i + 1] != ' ')
                continue;
            yield return text.Substring(start, i - start);
            start = i + 2;
        }

        if (text.Length > start)
            yield return text.Substring(start);
    }

    private static (string, string) Cut(string text)
    {
        var at = text.IndexOf(' ');
        return at < 0 ? (text, "") : (text.Substring(0, at), text.Substring(at + 1));
    }
}
