using System.Text.RegularExpressions;

/// <summary>Follows the names within functions that nobody has called yet. One that nothing has would end the function in a player's game.</summary>
internal sealed partial class ScriptNames(LuaMachine lua, Dictionary<string, string> scripts)
{
    /// <summary>What some script sets, now or later.</summary>
    private readonly HashSet<string> _set = [.. scripts.Values.SelectMany(code => Set().Matches(code)).Select(match => match.Value)];

    private readonly HashSet<string> _globals = [.. scripts.Values.SelectMany(code => SetGlobal().Matches(code)).Select(match => match.Groups["name"].Value)];

    public IEnumerable<Mistake> Run() =>
        from script in scripts
        let code = NoCode().Replace(script.Value, match => new string('\n', match.Value.Count(c => c == '\n')) + " ")
        let own = Local().Matches(code).SelectMany(match => match.Groups["names"].Value.Split(',', StringSplitOptions.TrimEntries)).ToHashSet()
        from use in Use().Matches(code)
        where !own.Contains(use.Groups["name"].Value)
        let problem = Complain(use.Groups["name"].Value, use.Groups["member"].Value)
        where problem is not null
        select new Mistake(script.Key, code.AsSpan(0, use.Index).Count('\n') + 1, problem);

    private string? Complain(string name, string member)
    {
        if (lua.Run<bool>($"return {name} == nil", "check"))
            return _globals.Contains(name) ? null : $"there is no {name}";
        if (member == "")
            return null;

        // Classes of the game know what they don't have. Tables of scripts may get it later.
        var isOfScripts = _set.Contains(name) || char.IsLower(name[0]);
        var error = lua.Run<string>($"local isThere, value = pcall(function() return {name}.{member} end) return isThere and type(value) or value", "check")!;
        return error.Contains("has no member") ? error
            : error == "nil" && isOfScripts && !_set.Contains(member) ? $"{name} has no {member}"
            : null;
    }

    // Comments, texts, and words that name no value: goto next, <const>
    [GeneratedRegex("""(?:--)?\[(=*)\[[\s\S]*?\]\1\]|--.*|"(?:[^"\\\n]|\\.)*"|'(?:[^'\\\n]|\\.)*'|\bgoto\s+\w+|<(?:const|close)>""")]
    private static partial Regex NoCode();

    // a = 1, and both of: a, b.c = 1, 2
    [GeneratedRegex(@"\w+(?=\s*(?:,[^=\n]*)?=[^=])")]
    private static partial Regex Set();

    // a = 1 on a line of its own; with a comma behind it "a" is a key of a table.
    [GeneratedRegex(@"^[ \t]*(?<name>[A-Za-z_]\w*)[ \t]*=[^=\n].*(?<![,\s])[ \t]*$", RegexOptions.Multiline)]
    private static partial Regex SetGlobal();

    [GeneratedRegex(@"\blocal\s+(?:function\s+)?(?<names>\w+(?:\s*,\s*\w+)*)|(?<=\bfunction\b[^(\n]*)\((?<names>[^)]*)\)|\bfor\s+(?<names>\w+(?:\s*,\s*\w+)*)")]
    private static partial Regex Local();

    // Misc.max, Misc._.max, max; not what is set, nor a key of a table.
    [GeneratedRegex("""
        (?<![\w.:])(?!(?:and|break|do|else|elseif|end|false|for|function|goto|if|in|local|nil|not|or|repeat|return|self|then|true|until|while)\b)
        (?<name>[A-Za-z_]\w*\b)(?!\s*=[^=])(?:[.:](?<member>(?:_\.)?[A-Za-z_]\w*\b)(?!\s*=[^=]))?
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Use();
}
