using LanguageTable = System.Collections.Generic.Dictionary<string, System.Collections.Generic.Dictionary<string, string>>;

/// <summary>
/// All texts that players see, in the language of their choice. A text is found by type and name, in one of the files
/// or in all of them together.
/// </summary>
public partial class VaelLocalization
{
    public const int Common = 0;
    public const int UI = 1;
    public const int Core = 2;
    public const int Scene = 3;

    /// <summary>The first file that the game names itself.</summary>
    public const int UseDefineStart = 4;

    public static VaelBadWordMask badWordMask = new();

    /// <summary>The choices of the player; the first one is "Default", the language of the device.</summary>
    public static List<LanguageSupport> languageSupports = [];

    private static LanguageSupport _chosen = new();
    private static bool _useAssetBundle;

    static VaelLocalization()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    /// <summary>The type in which the texts of the present scene are looked up; the scene's own name, unless somebody has set another.</summary>
    public static string sceneName { get => string.IsNullOrEmpty(field) ? Scenes.current.name : field; set; } = "";

    public static SystemLanguage language => _chosen.language;
    public static string languageName => $"{_chosen.language}";
    public static string langFileDirName => _chosen.file;
    public static string langResPathName => _chosen.resPath;
    public static string langEigen => _chosen.eigen;
    public static string langRootDir { get; private set; } = "";
    public static string badWordFileName { get; private set; } = "";

    /// <summary>The files by number.</summary>
    public static List<string> langIndexNames { get; private set; } = [];

    /// <summary>What each file consists of, in the order of loading: a later text takes the place of an earlier one.</summary>
    public static List<List<string>> langIndexFilesubs { get; private set; } = [];

    /// <summary>The texts of each file: by type, then by name.</summary>
    public static List<LanguageTable> langIndexDicts { get; private set; } = [];

    /// <summary>The texts of all files together.</summary>
    public static LanguageTable allDicts { get; private set; } = [];

    public static bool initFromResources { get; private set; }
    public static bool initFromAssetBundle { get; private set; }

    /// <summary>Whether the texts that were asked for have been loaded, as far as that was possible.</summary>
    public static bool initialize => initFromResources && (!_useAssetBundle || initFromAssetBundle);

    public static bool initializeAndNoError => initialize && !error;

    /// <summary>Whether the bundle of the language was missing.</summary>
    public static bool error { get; private set; }

    /// <summary>Chooses the language, before any text is loaded.</summary>
    /// <param name="languageChoice">The player's choice. What the list does not have means the language of the device.</param>
    /// <param name="userDefineLangFileNames">Further files.</param>
    /// <param name="subFileName">Further parts of files, by the file's number.</param>
    public static void InitEnv(string languageChoice = "Default", string[]? userDefineLangFileNames = null, Dictionary<int, string[]>? subFileName = null,
        string langRootDir = "Data/Lang", string langListFile = "List", string badWordFileName = "BadWord")
    {
        VaelLocalization.langRootDir = langRootDir;
        VaelLocalization.badWordFileName = badWordFileName;

        languageSupports = ReadLanguages($"{langRootDir}/{langListFile}");
        var own = languageSupports.Find(l => l.language == GetSystemLanguage())
            ?? languageSupports.Find(l => IsChinese(l.language) && IsChinese(Device.language))
            ?? languageSupports.FirstOrDefault()
            ?? new LanguageSupport { language = SystemLanguage.English };
        languageSupports.Insert(0, new LanguageSupport
        {
            languageChoice = "Default", language = own.language, desc = own.defaultDesc, file = own.file, resPath = own.resPath, eigen = own.eigen,
        });
        _chosen = languageSupports.Find(l => l.languageChoice == languageChoice) ?? languageSupports[0];
        VaelLog.Info2($"VaelLocalization: choice={languageChoice}, language={languageName}"
            + $", system={GetSystemLanguage()} ({Device.language}), default={own.language}");

        SetFiles(userDefineLangFileNames, subFileName);
    }

    /// <summary>The language of the device. Chinese alone means the simplified signs.</summary>
    public static SystemLanguage GetSystemLanguage() =>
        Device.language == SystemLanguage.Chinese ? SystemLanguage.ChineseSimplified : Device.language;

    /// <summary>Whoever reads one of the two scripts reads the other one rather than English.</summary>
    private static bool IsChinese(SystemLanguage language) =>
        language is SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional;

    /// <summary>The folder of a choice, or that of the device's language.</summary>
    public static string GetLanguageSupportFile(string languageChoice) =>
        languageSupports.Find(l => l.languageChoice == languageChoice)?.file ?? GetDefaultLanguageSupportFile();

    public static string GetDefaultLanguageSupportFile() => languageSupports.Count > 1 ? languageSupports[0].file : "";

    private static void Reset()
    {
        badWordMask = new VaelBadWordMask();
        languageSupports = [];
        _chosen = new LanguageSupport { language = SystemLanguage.English };
        _useAssetBundle = initFromResources = initFromAssetBundle = error = false;
        sceneName = "";
        langRootDir = "Data/Lang";
        badWordFileName = "";

        // Empty at first: whoever asks too early sees the key of a text, not an error.
        SetFiles();
    }

    private static void SetFiles(string[]? own = null, Dictionary<int, string[]>? parts = null)
    {
        langIndexNames = ["Common", "UI", "Core", "Scene", .. own ?? []];
        langIndexFilesubs = [.. langIndexNames.Select((name, i) => (List<string>)[name, .. parts?.GetValueOrDefault(i) ?? []])];
        langIndexDicts = [.. langIndexNames.Select(_ => new LanguageTable())];
        allDicts = [];
    }
}
