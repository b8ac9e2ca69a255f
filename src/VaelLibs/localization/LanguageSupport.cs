public partial class VaelLocalization
{
    /// <summary>A language that the game has texts in.</summary>
    public class LanguageSupport
    {
        /// <summary>What the player's choice is kept as: the language's English name, or "Default" for that of the device.</summary>
        public string languageChoice = "";

        public SystemLanguage language;

        /// <summary>Its name in the language itself.</summary>
        public string desc = "";

        /// <summary>The folder of its texts.</summary>
        public string file = "";

        /// <summary>The folder of its voices and pictures.</summary>
        public string resPath = "";

        /// <summary>A short tag, by which fonts are chosen.</summary>
        public string eigen = "";

        /// <summary>What "Default" is called on a device of this language.</summary>
        public string defaultDesc = "";
    }

    /// <summary>Reads a list: a language in each line, its fields in the order above, separated by commas.</summary>
    private static List<LanguageSupport> ReadLanguages(string listName)
    {
        var languages = new List<LanguageSupport>();
        foreach (var raw in (VaelResourceLoad.LoadText(listName) ?? "").Split('\n'))
        {
            var line = raw.Trim();
            if (line is "" or ['#', ..])
                continue;
            if (line.Split(',') is [var choice, var desc, var file, var resPath, var eigen, var defaultDesc, ..]
                && Enum.TryParse<SystemLanguage>(choice, out var language))
                languages.Add(new LanguageSupport
                {
                    languageChoice = choice, language = language, desc = desc, file = file, resPath = resPath, eigen = eigen, defaultDesc = defaultDesc,
                });
            else
                VaelLog.Error($"VaelLocalization: {listName}: \"{line}\" is no language with its six fields");
        }

        if (languages.Count == 0)
            VaelLog.Error($"VaelLocalization: {listName} names no language");
        return languages;
    }
}
