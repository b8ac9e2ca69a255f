/*
 * Loads the tables with hooks in XmlMapper that hand over the values read, each with the member it
 * belongs to, then follows the marks on these members to see whether the named things exist. Run
 * holds the order: XML that cannot be parsed ends it at once, ReadTables fills both the list of
 * values and Tables.names, and Follow then asks KnownNames about each name and ToCome about what
 * is missing. While it loads, ReadTables takes over static hooks and the engine's log handler, so
 * two runs must not overlap.
 */
using System.Reflection;
using System.Xml;

/// <summary>
/// Reads all templates, scenes and tables and follows every name in them. What is still to be made may stand in
/// content/ToCome.txt.
/// </summary>
public static class ContentCheck
{
    /// <param name="folder">The top folder of the content.</param>
    public static List<Mistake> Run(string folder)
    {
        // Later steps load the same files with XDocument.Load, which throws on broken XML, so one
        // broken file ends the check here with only such mistakes.
        var mistakes = BrokenFiles(folder).ToList();
        if (mistakes.Count > 0)
            return mistakes;
        mistakes.AddRange(TemplateCheck.Run(folder));
        var values = ReadTables(folder, mistakes);
        // Has to come before OwnNames: its entries carry file names as well and would make those
        // files count as read.
        mistakes.AddRange(UnreadFiles(folder, values));
        values.AddRange(OwnNames(values));

        var known = new KnownNames(folder);
        var toCome = new ToCome(folder);
        foreach (var value in values)
            foreach (var mark in MarksOf(value))
                if (Applies(mark, value.record))
                    Follow(value, mark, known, toCome, mistakes);

        mistakes.AddRange(LanguageCheck.Run(folder, toCome.Has));
        foreach (var (file, line, name) in NamedClasses.In(folder))
            if (!known.HasClass(name) && !toCome.Has($"Class {name}"))
                mistakes.Add(new Mistake(file, line, $"there is no class {name}"));

        // Must stay last: a line counts as needed only once Has has matched it, so an earlier look
        // would report lines that are still in use.
        mistakes.AddRange(toCome.unneeded);
        return mistakes;
    }

    /// <summary>Some readers pass over files that are no XML at all.</summary>
    private static IEnumerable<Mistake> BrokenFiles(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
        {
            // C# allows no yield return in a try block with a catch, so the catch only stores the
            // mistake, which is returned below; a file read to its end skips that by continue.
            Mistake mistake;
            try
            {
                using var reader = XmlReader.Create(file);
                while (reader.Read()) { }
                continue;
            }
            catch (XmlException e)
            {
                mistake = new Mistake(Path.GetRelativePath(folder, file), e.LineNumber, $"is no valid XML: {e.Message}");
            }

            yield return mistake;
        }
    }

    /// <summary>A table with a wrong name would only be missing in the game.</summary>
    private static IEnumerable<Mistake> UnreadFiles(string folder, List<XmlValue> values)
    {
        // A file counts as read when at least one value came from it. Both sides are compared as
        // paths below the content folder, with "/" and with their extension.
        var read = values.Select(v => FileOf(v.file)).ToHashSet();
        return from kind in new[] { "Config", "Define", "Info" }
               from file in Directory.EnumerateFiles(Path.Combine(folder, "Data", kind), "*.xml", SearchOption.AllDirectories)
               let name = Path.GetRelativePath(folder, file).Replace('\\', '/')
               where !read.Contains(name)
               select new Mistake(name, 1, "nothing reads this file");
    }

    private static List<XmlValue> ReadTables(string folder, List<Mistake> mistakes)
    {
        var values = new List<XmlValue>();
        var log = new ErrorList();
        var handler = EngineLog.handler;
        // TemplateCheck may have added mistakes already, so only a higher count than this shows
        // that the mapper found some.
        var before = mistakes.Count;
        (XmlMapper.onValue, XmlMapper.onMistake, EngineLog.handler) = (values.Add, m => mistakes.Add(m with { file = FileOf(m.file) }), log);
        try
        {
            ConfigLoader.configLoaded = false;
            for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
            LoadWhatScriptsLoad();
            LoadStories(Path.Combine(folder, "Data", "Lang"));
        }
        finally
        {
            (XmlMapper.onValue, XmlMapper.onMistake, EngineLog.handler) = (null, null, handler);
        }

        // A table with mistakes is not loaded, which its own lines in the log only repeat.
        if (mistakes.Count == before)
            mistakes.AddRange(log.errors.Select(e => new Mistake("Data", 0, e)));
        return values;
    }

    private static void LoadWhatScriptsLoad()
    {
        InfoTask.taskList = null; // or it would not read them again
        InfoTask.Init();
        InfoIncident.Init();
        InfoIncidentList.Init();
        InfoGenericEventList.Init();
        InfoStarMapPointListBase.Init(_ => { });
    }

    /// <summary>The game reads only those of the player's language.</summary>
    private static void LoadStories(string languages)
    {
        if (!Directory.Exists(languages))
            return;
        foreach (var language in Directory.EnumerateDirectories(languages).Select(d => "Data/Lang/" + Path.GetFileName(d)))
        {
            VaelResourceManager.instance.LoadXmlData<ZTDialog>(language, "Dialog");
            VaelResourceManager.instance.LoadXmlData<InfoHeroWordLangDict>(language, "HeroWord");
        }
    }

    /// <summary>Records that are named by their files have their own names nowhere in them.</summary>
    private static List<XmlValue> OwnNames(List<XmlValue> values)
    {
        // Members that loading has already reported are left out, or their names would be followed
        // twice. A place ending in "/" is a folder with one file for each name:
        // "Data/Info/Bullet/" and "Laser" give "Data/Info/Bullet/Laser".
        var read = values.Select(v => v.member).ToHashSet();
        return
        [
            .. from table in Tables.names
               let member = table.Key.GetMember("name").FirstOrDefault()
               where member is not null && member.IsDefined(typeof(ReferenceAttribute)) && !read.Contains(member)
               from name in table.Value.names
               select new XmlValue(table.Value.place.EndsWith('/') ? table.Value.place + name : table.Value.place, 1, null, member, null, name),
        ];
    }

    private static IEnumerable<ReferenceAttribute> MarksOf(XmlValue value)
    {
        var own = value.member?.GetCustomAttributes<ReferenceAttribute>() ?? [];
        return own.Any() ? own : value.outer?.GetCustomAttributes<ReferenceAttribute>() ?? [];
    }

    /// <summary>
    /// A mark with a condition counts only if the member named by when equals its value; without a
    /// record that member is taken as null.
    /// </summary>
    private static bool Applies(ReferenceAttribute mark, object? record) =>
        mark.when is null || Equals(mark.value, KnownNames.MemberOf(record, mark.when));

    private static void Follow(XmlValue value, ReferenceAttribute mark, KnownNames known, ToCome toCome, List<Mistake> mistakes)
    {
        if (!value.text.StartsWith(mark.prefix))
            return;
        // Has is asked only after Complain found something missing, so a line in ToCome.txt for a
        // thing that exists stays unmarked and gets reported. With within, "Gun" becomes
        // "Ship1@Gun" if that member of the record holds "Ship1".
        foreach (var name in value.text[mark.prefix.Length..].Split(mark.separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            if (known.Complain(mark, value.record, mark.within is null ? name : $"{KnownNames.MemberOf(value.record, mark.within)}@{name}") is var (what, problem) && !toCome.Has(what))
                mistakes.Add(new Mistake(FileOf(value.file), value.line, $"{(value.member ?? value.outer)!.Name}=\"{value.text}\" {problem}"));
    }

    private static string FileOf(string name) => Path.HasExtension(name) ? name : name + ".xml";

    private sealed class ErrorList : ILogHandler
    {
        public readonly List<string> errors = [];

        public void Entry(LogEntryType type, string text, EngineObject? context)
        {
            if (type is LogEntryType.Error or LogEntryType.Assert)
                errors.Add(text);
        }

        public void Exception(Exception exception, EngineObject? context) => errors.Add(exception.Message);
    }
}
