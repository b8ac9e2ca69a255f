using System.Runtime.InteropServices;

/// <summary>The machine that the game runs on.</summary>
public static class Device
{
    private const string IdKey = "Device_id";

    static Device() => GameLoop.onReset += () => open = null;

    /// <summary>A number of this installation; accounts of guests are bound to it. Whoever has kept it elsewhere may set it again.</summary>
    public static string id
    {
        get
        {
            if (Preferences.GetString(IdKey, "") is { Length: > 0 } known)
                return known;
            var made = Guid.NewGuid().ToString("N");
            Preferences.SetString(IdKey, made);
            return made;
        }
        set
        {
            if (value != Preferences.GetString(IdKey, ""))
                Preferences.SetString(IdKey, value);
        }
    }

    public static string model => $"{RuntimeInformation.OSArchitecture} {Environment.ProcessorCount}";
    public static string name => Environment.MachineName;

    /// <summary>The language of the system; set by the window, which can ask for it.</summary>
    public static SystemLanguage language { get; set; } = SystemLanguage.English;

    /// <summary>Set by the window: shows an address in the player's browser.</summary>
    public static Func<string, bool>? open { get; set; }

    /// <summary>Shows a web page in the player's browser. Anything but an http or https address is refused.</summary>
    public static bool OpenUrl(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps)
        && open is { } browser && browser(page.AbsoluteUri);

    /// <summary>The language of a code such as "zh-TW" or "en_US".</summary>
    public static SystemLanguage LanguageOf(string code) => code.Replace('_', '-').Split('-') switch
    {
        ["zh", .. var region] => region.Any(r => r is "TW" or "HK" or "MO" or "Hant") ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        ["hr" or "bs" or "sr", ..] => SystemLanguage.SerboCroatian,
        ["nb" or "nn" or "no", ..] => SystemLanguage.Norwegian,
        [var language, ..] => _codes.GetValueOrDefault(language, SystemLanguage.Unknown),
        _ => SystemLanguage.Unknown,
    };

    private static readonly Dictionary<string, SystemLanguage> _codes = new()
    {
        ["af"] = SystemLanguage.Afrikaans, ["ar"] = SystemLanguage.Arabic, ["eu"] = SystemLanguage.Basque, ["be"] = SystemLanguage.Belarusian,
        ["bg"] = SystemLanguage.Bulgarian, ["ca"] = SystemLanguage.Catalan, ["cs"] = SystemLanguage.Czech, ["da"] = SystemLanguage.Danish,
        ["nl"] = SystemLanguage.Dutch, ["en"] = SystemLanguage.English, ["et"] = SystemLanguage.Estonian, ["fo"] = SystemLanguage.Faroese,
        ["fi"] = SystemLanguage.Finnish, ["fr"] = SystemLanguage.French, ["de"] = SystemLanguage.German, ["el"] = SystemLanguage.Greek,
        ["he"] = SystemLanguage.Hebrew, ["hu"] = SystemLanguage.Hungarian, ["is"] = SystemLanguage.Icelandic, ["id"] = SystemLanguage.Indonesian,
        ["it"] = SystemLanguage.Italian, ["ja"] = SystemLanguage.Japanese, ["ko"] = SystemLanguage.Korean, ["lv"] = SystemLanguage.Latvian,
        ["lt"] = SystemLanguage.Lithuanian, ["pl"] = SystemLanguage.Polish, ["pt"] = SystemLanguage.Portuguese, ["ro"] = SystemLanguage.Romanian,
        ["ru"] = SystemLanguage.Russian, ["sk"] = SystemLanguage.Slovak, ["sl"] = SystemLanguage.Slovenian, ["es"] = SystemLanguage.Spanish,
        ["sv"] = SystemLanguage.Swedish, ["th"] = SystemLanguage.Thai, ["tr"] = SystemLanguage.Turkish, ["uk"] = SystemLanguage.Ukrainian,
        ["vi"] = SystemLanguage.Vietnamese,
    };
}
