using System.Xml;

/// <summary>Loads what always comes with the game and never from bundles, by its full name. What is not there is null.</summary>
public static class VaelResourceLoad
{
    public static T? LoadAsset<T>(string fileName) where T : EngineObject => Resources.Load<T>(fileName);

    public static string? LoadText(string fileName) => Find(fileName)?.Read();
    public static T? LoadXmlData<T>(string fileName) => (T?)Find(fileName)?.ReadRecord(fileName, typeof(T));
    public static XmlDocument? LoadXmlDoc(string fileName) => Find(fileName)?.ReadDocument();

    /// <summary>Hands over each record of a folder under its file's name; null for a file with mistakes.</summary>
    public static void LoadAllXmlData<T>(string dirName, Action<string, T?> action)
    {
        foreach (var text in FindAll(dirName))
            action(text.name, (T?)text.ReadRecord($"{dirName}/{text.name}", typeof(T)));
    }

    /// <summary>The documents of a folder by name, without those that have mistakes.</summary>
    public static Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirName)
    {
        var documents = new Dictionary<string, XmlDocument>();
        foreach (var text in FindAll(dirName))
            if (text.ReadDocument() is { } document)
                documents.TryAdd(text.name, document);
        return documents;
    }

    internal static StoredText? Find(string fileName, VaelFile.EncryptionMode mode = VaelFile.EncryptionMode.None)
    {
        var asset = Resources.Load<TextAsset>(fileName);
        return asset == null ? null : new StoredText(asset, mode, Resources.source);
    }

    internal static IEnumerable<StoredText> FindAll(string dirName, VaelFile.EncryptionMode mode = VaelFile.EncryptionMode.None) =>
        Resources.LoadAll<TextAsset>(dirName).Select(asset => new StoredText(asset, mode, Resources.source));
}
