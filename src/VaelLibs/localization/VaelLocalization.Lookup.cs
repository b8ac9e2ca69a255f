using System.Diagnostics.CodeAnalysis;
using LanguageTable = System.Collections.Generic.Dictionary<string, System.Collections.Generic.Dictionary<string, string>>;

/// <summary>Texts by type and name. A missing one shows as its key between percent signs, so that somebody will tell us.</summary>
public partial class VaelLocalization
{
    private const string Default = "Default";

    public static string Get(string name) => Get(Default, name);

    /// <summary>From all files together; types without the name are helped out by the type "Default".</summary>
    public static string Get(string type, string name)
    {
        if (TryFind(allDicts, type, name, out var text) || TryFind(allDicts, Default, name, out text))
            return text;
        EngineLog.Warning($"<{type}><{name}> lang-dict no found");
        return Key(type, name);
    }

    /// <summary>From one file; its type "Default" helps out, and then that of the file "Common".</summary>
    public static string Get(int langFileId, string type, string name)
    {
        var file = langIndexDicts[langFileId];
        if (TryFind(file, type, name, out var text) || TryFind(file, Default, name, out text) || TryFind(langIndexDicts[Common], Default, name, out text))
            return text;
        EngineLog.Warning($"<{langIndexNames[langFileId]}><{type}><{name}> lang-index-dict no found");
        return $"%{langIndexNames[langFileId]}.{type}.{name}%";
    }

    public static string GetCommon(string type, string name) => Get(Common, type, name);
    public static string GetUI(string name) => Get(UI, Default, name);
    public static string GetUI(string type, string name) => Get(UI, type, name);
    public static string GetCore(string type, string name) => Get(Core, type, name);
    public static string GetScene(string type, string name) => Get(Scene, type, name);
    public static string GetSceneCurrent(string name) => Get(Scene, sceneName, name);

    /// <summary>Exactly this text; null when it is missing.</summary>
    public static string? GetNullIfNull(string type, string name) => TryFind(allDicts, type, name, out var text) ? text : null;

    /// <inheritdoc cref="GetNullIfNull(string, string)"/>
    public static string? GetNullIfNull(int langFileIndex, string type, string name) =>
        TryFind(langIndexDicts[langFileIndex], type, name, out var text) ? text : null;

    public static string GetEmptyIfNull(string type, string name) => GetNullIfNull(type, name) ?? "";
    public static string GetEmptyIfNull(int langFileIndex, string type, string name) => GetNullIfNull(langFileIndex, type, name) ?? "";

    /// <summary>By "name", "type.name" or "file.type.name"; anything longer is empty.</summary>
    public static string GetWithFullKey(string? fullKey) => (fullKey ?? "").Split('.') switch
    {
        [var name] => Get(name),
        [var type, var name] => Get(type, name),
        [var file, var type, var name] => Get(langIndexNames.IndexOf(file), type, name),
        _ => "",
    };

    /// <summary>Scripts may ask for nothing at all, which is missing like any other text.</summary>
    private static bool TryFind(LanguageTable table, string? type, string? name, [NotNullWhen(true)] out string? text)
    {
        text = null;
        return type is not null && name is not null && table.TryGetValue(type, out var texts) && texts.TryGetValue(name, out text);
    }

    private static string Key(string type, string name) => $"%{type}.{name}%";

    /// <summary>Says that a text could not be filled in. Its file stands there as a number.</summary>
    private static string Key(int file, string type, string name) => $"%{file}.{type}.{name}%";
}
