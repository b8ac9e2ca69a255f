using System.Xml;

/// <summary>The words of the server's letters and notices, in one of the languages of the game: the file Mail of its folder.</summary>
internal sealed class MailTexts(XmlElement texts)
{
    private const string Standard = "English";

    private static readonly Dictionary<string, MailTexts> _byFolder = [];

    static MailTexts() => GameLoop.onReset += _byFolder.Clear;

    public string sender => Word("Sender", "Home");

    /// <param name="folder">The game calls a language by the folder of its texts. One that does not exist means English.</param>
    public static MailTexts In(string folder)
    {
        // Whoever asks may have written anything: only letters lead nowhere else.
        if (!folder.All(char.IsAsciiLetter))
            folder = Standard;
        if (_byFolder.TryGetValue(folder, out var known))
            return known;
        var file = Resources.Load<TextAsset>($"Data/Lang/{folder}/Mail");
        if (file == null)
            return _byFolder[folder] = In(Standard);

        var document = new XmlDocument();
        document.LoadXml(file.text);
        return _byFolder[folder] = new MailTexts(document.DocumentElement!);
    }

    public string Title(string mail) => Word("Title", mail);
    public string Text(string mail) => Word("Text", mail);

    /// <summary>What is new, the newest first.</summary>
    public IEnumerable<(string id, string title)> notices => texts["Notice"]!.ChildNodes.OfType<XmlElement>().Select(notice => (notice.Name, notice.InnerText));

    /// <summary>Empty when there is no such notice. Whoever asks may have written anything, so that it is only compared.</summary>
    public string Notice(string id) => texts["NoticeText"]!.ChildNodes.OfType<XmlElement>().FirstOrDefault(text => text.Name == id)?.InnerText ?? "";

    private string Word(string kind, string mail) => texts[kind]![mail]!.InnerText;
}
