using System.Xml;

/// <summary>The words of the server's letters and notices, in one of the languages of the game: the file Mail of its folder.</summary>
internal sealed class MailTexts(XmlElement texts)
{
    private const string Standard = "English";

    private static readonly Dictionary<string, MailTexts> _byFolder = [];

    static MailTexts() => VaelResourceManager.onContentChange += _byFolder.Clear;

    public string sender => Word("Sender", "Home");

    /// <param name="folder">The game calls a language by the folder of its texts. One that does not exist means English.</param>
    public static MailTexts In(string folder)
    {
        // Whoever asks may have written anything: only letters lead nowhere else.
        if (!folder.All(char.IsAsciiLetter))
            folder = Standard;
        if (_byFolder.TryGetValue(folder, out var known))
            return known;
        return _byFolder[folder] = Load($"Data/Lang/{folder}") is { } texts ? new MailTexts(texts.DocumentElement!)
            : folder != Standard ? In(Standard)
            : new MailTexts(new XmlDocument().CreateElement("Lang"));
    }

    public string Title(string mail) => Word("Title", mail);
    public string Text(string mail) => Word("Text", mail);

    /// <summary>What is new, the newest first.</summary>
    public IEnumerable<(string id, string title)> notices => Below("Notice").Select(notice => (notice.Name, notice.InnerText));

    /// <summary>Empty when there is no such notice. Whoever asks may have written anything, so that it is only compared.</summary>
    public string Notice(string id) => Below("NoticeText").FirstOrDefault(text => text.Name == id)?.InnerText ?? "";

    /// <summary>Updates bring the newest words in the bundle of the language.</summary>
    private static XmlDocument? Load(string folder)
    {
        const string file = "Mail";
        var resources = VaelResourceManager.instance;
        if (resources == null || resources.abLoader is not { } reader || resources.LoadAssetBundleManual(folder) is not { } bundle)
            return VaelResourceLoad.LoadXmlDoc($"{folder}/{file}");
        var texts = reader.LoadXmlDoc(bundle, file);
        resources.UnloadAssetBundleManual(bundle);
        return texts;
    }

    /// <summary>As everywhere in the game, its name stands in for words that are missing.</summary>
    private string Word(string kind, string mail) => texts[kind]?[mail]?.InnerText ?? mail;

    private IEnumerable<XmlElement> Below(string kind) => texts[kind]?.ChildNodes.OfType<XmlElement>() ?? [];
}
