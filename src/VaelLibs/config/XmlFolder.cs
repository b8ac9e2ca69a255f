using System.Xml;

/// <summary>Named XML files in one folder, with a readable copy of each where that is asked for.</summary>
internal sealed class XmlFolder(Func<string> folder, Func<bool> wantsClearCopy)
{
    public string postfix => VaelPersistentFile.encryption ? ".xd" : ".xml";

    private static VaelFile.EncryptionMode mode => VaelPersistentFile.defaultMode;
    private bool hasClearCopy => VaelPersistentFile.encryption && wantsClearCopy();

    public bool Exists(string name) => File.Exists(PathOf(name));
    public bool ExistsDir(string name) => Directory.Exists(VaelPath.Inside(folder(), name));

    public void Delete(string name)
    {
        File.Delete(PathOf(name));
        if (hasClearCopy)
            File.Delete(ClearPathOf(name));
    }

    public string[] Names(string dirName) => [.. Files(dirName).Select(file => Path.GetFileNameWithoutExtension(file))];

    public XmlDocument? LoadDoc(string name, string rootName) => VaelXmlRead.ReadFile(PathOf(name), rootName, mode);

    public void SaveDoc(XmlDocument doc, string name)
    {
        VaelXmlRead.WriteFile(doc, PathOf(name), mode);
        if (hasClearCopy)
            VaelXmlRead.WriteFile(doc, ClearPathOf(name), VaelFile.EncryptionMode.None);
    }

    public Dictionary<string, XmlDocument> LoadAllDoc(string dirName)
    {
        var documents = new Dictionary<string, XmlDocument>();
        foreach (var file in Files(dirName))
            if (VaelXmlRead.ReadFile(file, null, mode) is { } document)
                documents.Add(Path.GetFileNameWithoutExtension(file), document);
        return documents;
    }

    public object? LoadData(string name, Type type) => VaelXmlSerialize.Deserialize(PathOf(name), mode, type);

    /// <summary>Hands over null for a file that cannot be read.</summary>
    public void LoadAllData(string dirName, Action<string, object?> action, Type type)
    {
        foreach (var file in Files(dirName))
            action(Path.GetFileNameWithoutExtension(file), VaelXmlSerialize.Deserialize(file, mode, type));
    }

    public void SaveData(object data, string name, Type type)
    {
        VaelXmlSerialize.Serialize(data, PathOf(name), mode, type);
        if (hasClearCopy)
            VaelXmlSerialize.Serialize(data, ClearPathOf(name), VaelFile.EncryptionMode.None, type);
    }

    private string PathOf(string name) => VaelPath.Inside(folder(), name + postfix);
    private string ClearPathOf(string name) => VaelPath.Inside(folder(), name + VaelXmlFile.clearTextPostfix);
    private string[] Files(string dirName) => Directory.GetFiles(VaelPath.Inside(folder(), dirName), "*" + postfix);
}
