using System.Xml;

/// <summary>XML files in the player's data folder, as documents or as records.</summary>
public class VaelXmlFile
{
    public static string clearTextPostfix = ".xml";

    private static readonly XmlFolder _files = new(() => VaelPersistentFile.dataPath, () => VaelPersistentFile.saveClearTextWhenUseEncryption);

    public static string postfix => _files.postfix;

    public static bool Exists(string fileName) => _files.Exists(fileName);
    public static bool ExistsDir(string dirName) => _files.ExistsDir(dirName);
    public static void Delete(string fileName) => _files.Delete(fileName);
    public static string[] GetFileName(string dirName) => _files.Names(dirName);

    public static XmlDocument? LoadDoc(string fileName, string createRootName = "") => _files.LoadDoc(fileName, createRootName);
    public static Dictionary<string, XmlDocument> LoadAllDoc(string path) => _files.LoadAllDoc(path);
    public static void SaveDoc(XmlDocument doc, string fileName) => _files.SaveDoc(doc, fileName);

    public static T? LoadData<T>(string fileName) => (T?)_files.LoadData(fileName, typeof(T));
    public static object? LoadData(string fileName, Type type) => _files.LoadData(fileName, type);
    public static void LoadAllData<T>(string dirPath, Action<string, T?> action) =>
        _files.LoadAllData(dirPath, (name, data) => action(name, (T?)data), typeof(T));
    public static void LoadAllData(string dirPath, Action<string, object?> action, Type type) => _files.LoadAllData(dirPath, action, type);
    public static void SaveData<T>(T data, string fileName) where T : notnull => _files.SaveData(data, fileName, typeof(T));
    public static void SaveData(object data, string fileName, Type type) => _files.SaveData(data, fileName, type);
}
