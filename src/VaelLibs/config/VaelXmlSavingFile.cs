using System.Xml;

/// <summary>XML files in the folder of the current save slot.</summary>
public class VaelXmlSavingFile : VaelXmlFile
{
    private static readonly XmlFolder _files = new(() => VaelSavingFile.savePath, () => VaelSavingFile.saveSaveClearTextWhenUseEncryption);

    public static new string postfix => _files.postfix;

    public static new bool Exists(string fileName) => _files.Exists(fileName);
    public static new bool ExistsDir(string dirName) => _files.ExistsDir(dirName);
    public static new void Delete(string fileName) => _files.Delete(fileName);
    public static new string[] GetFileName(string dirName) => _files.Names(dirName);

    public static new XmlDocument? LoadDoc(string fileName, string createRootName = "") => _files.LoadDoc(fileName, createRootName);
    public static new Dictionary<string, XmlDocument> LoadAllDoc(string path) => _files.LoadAllDoc(path);
    public static new void SaveDoc(XmlDocument doc, string fileName) => _files.SaveDoc(doc, fileName);

    public static new T? LoadData<T>(string fileName) => (T?)_files.LoadData(fileName, typeof(T));
    public static new object? LoadData(string fileName, Type type) => _files.LoadData(fileName, type);

    public static new void LoadAllData<T>(string dirPath, Action<string, T?> action) =>
        _files.LoadAllData(dirPath, (name, data) => action(name, (T?)data), typeof(T));

    public static new void LoadAllData(string dirPath, Action<string, object?> action, Type type) => _files.LoadAllData(dirPath, action, type);
    public static new void SaveData<T>(T data, string fileName) where T : notnull => _files.SaveData(data, fileName, typeof(T));
    public static new void SaveData(object data, string fileName, Type type) => _files.SaveData(data, fileName, type);
}
