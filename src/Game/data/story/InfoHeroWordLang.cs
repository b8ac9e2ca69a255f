using System.Xml.Serialization;

/// <summary>What heroes say at one kind of moment in battle, in the chosen language.</summary>
[XmlRoot("Item")]
public class InfoHeroWordLang
{
    public static InfoHeroWordLangDict instance = [];

    static InfoHeroWordLang() => GameLoop.onReset += () => instance = [];

    [XmlAttribute] public string name = "";
    [XmlElement("d")] public InfoHeroWordItem[] items = [];

    /// <summary>Chance in percent that anything is said; 0 for always.</summary>
    [XmlAttribute] public float prob;

    /// <summary>Seconds on the screen.</summary>
    [XmlAttribute] public float showDuration = 4;

    /// <summary>What becomes of a line that is still shown: "Normal", "Replace" or "Queue".</summary>
    [XmlAttribute] public string mode = "Normal";

    /// <summary>Seconds after which a line that waits is too late.</summary>
    [XmlAttribute] public float queueTimeout = 1;

    public static bool Load(VaelAssetBundleInfo ab) => Keep(VaelResourceManager.instance.abLoader?.LoadXmlData<InfoHeroWordLangDict>(ab, "HeroWord"));
    public static bool Load(TextAsset? ta) =>
        Keep(ta == null ? null : VaelXmlSerialize.Deserialize<InfoHeroWordLangDict>("HeroWord", ta.bytes, VaelFile.EncryptionMode.None));

    /// <summary>A line for one of the speakers, or else one for everybody. Empty when nothing is said.</summary>
    /// <param name="probRandomTest">Leaves it to chance whether anything is said.</param>
    public static string Find(string heroWordTypeName, string[] who, bool probRandomTest,
        out string emoji, out float showDuration, out string mode, out float queueTimeout)
    {
        emoji = "";
        showDuration = 2;
        mode = "Normal";
        queueTimeout = 1;
        if (!instance.TryGetValue(heroWordTypeName, out var kind) || probRandomTest && !kind.IsSaid())
            return "";

        showDuration = kind.showDuration;
        mode = kind.mode;
        queueTimeout = kind.queueTimeout;
        var lines = kind.LinesOf(who) is { Length: > 0 } own ? own : kind.LinesOf("");
        if (lines.Length == 0)
            return "";
        var line = ViewRandom.OneOf(lines);
        emoji = line.emoji;
        return line.word;
    }

    /// <inheritdoc cref="Find(string, string[], bool, out string, out float, out string, out float)"/>
    public static string Find(string heroWordTypeName, string who, bool probRandomTest,
        out string emoji, out float showDuration, out string mode, out float queueTimeout) =>
        Find(heroWordTypeName, [who], probRandomTest, out emoji, out showDuration, out mode, out queueTimeout);

    /// <inheritdoc cref="Find(string, string[], bool, out string, out float, out string, out float)"/>
    public static string Find(string heroWordTypeName, string who1, string who2, bool probRandomTest,
        out string emoji, out float showDuration, out string mode, out float queueTimeout) =>
        Find(heroWordTypeName, [who1, who2], probRandomTest, out emoji, out showDuration, out mode, out queueTimeout);

    private static bool Keep(InfoHeroWordLangDict? lines)
    {
        if (lines is null)
            VaelLog.Error("InfoHeroWordLang Init fail(null)");
        else
            instance = lines;
        return lines is not null;
    }

    private bool IsSaid() => prob is <= 0 or >= 100 || ViewRandom.Range(0, 100) <= prob;

    private InfoHeroWordItem[] LinesOf(params string[] who) => Array.FindAll(items, line => who.Contains(line.character));
}

/// <summary>One line of a hero.</summary>
public class InfoHeroWordItem
{
    [XmlAttribute, RefersTo(typeof(BattleHeroWordEmoji))] public string emoji = "";

    /// <summary>Whose line it is; empty for everybody's.</summary>
    [XmlAttribute("char")] public string character = "";

    [XmlText] public string word = "";
}

[XmlRoot("HeroWordLang")]
public class InfoHeroWordLangDict : VaelXmlDictionary_Item<InfoHeroWordLang>
{
    public InfoHeroWordLangDict() => checkItemName = true;
}
