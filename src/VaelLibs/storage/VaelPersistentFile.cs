/// <summary>Named text files in the player's data folder. An encrypted file has a "d" behind its ending.</summary>
public class VaelPersistentFile : VaelFile
{
    /// <summary>The mode of files for which none is named; it also decides on the "d".</summary>
    public static EncryptionMode defaultMode = EncryptionMode.Normal;

    /// <summary>Keeps a readable copy beside each encrypted file, for those who look for faults.</summary>
    public static bool saveClearTextWhenUseEncryption;

    /// <summary>A folder inside the data folder that holds everything; empty for none.</summary>
    public static string rootDirName = "";

    static VaelPersistentFile() => GameLoop.onReset += () =>
    {
        defaultMode = EncryptionMode.Normal;
        saveClearTextWhenUseEncryption = false;
        rootDirName = "";
    };

    public static bool encryption => defaultMode != EncryptionMode.None;
    public static string postfixAdd => encryption ? "d" : "";
    public static string dataPath => VaelPath.Inside(DataFolder.persistent, rootDirName);

    public static void SetRootDir(string rootDir)
    {
        // Before the name is kept: with one that is refused, no file could be saved any more.
        var path = VaelPath.Inside(DataFolder.persistent, rootDir);
        rootDirName = rootDir;
        Directory.CreateDirectory(path);
    }

    /// <summary>Nothing to prepare; save files have their own.</summary>
    public static void Init()
    {
    }

    /// <summary>The name with its ending, as it stands in the folder.</summary>
    public static bool Exists(string fileName) => File.Exists(VaelPath.Inside(dataPath, fileName));
    public static bool Exists(string fileName, string postfix) => File.Exists(PathOf(dataPath, fileName, postfix));

    public static bool ExistsDir(string dirName) => Directory.Exists(VaelPath.Inside(dataPath, dirName));
    public static void CheckDir(string dirName) => Directory.CreateDirectory(VaelPath.Inside(dataPath, dirName));

    public static void Delete(string fileName, string postfix) => Delete(dataPath, fileName, postfix, saveClearTextWhenUseEncryption);

    public static void Save(string filePath, string postfix, string dataStr) => Save(filePath, postfix, dataStr, defaultMode);
    public static void Save(string filePath, string postfix, string dataStr, EncryptionMode encryptionMode) =>
        Save(dataPath, filePath, postfix, dataStr, encryptionMode, saveClearTextWhenUseEncryption);

    public static string? Load(string filePath, string postfix) => Load(filePath, postfix, defaultMode);
    public static string? Load(string filePath, string postfix, EncryptionMode encryptionMode) =>
        LoadTextFromFile(PathOf(dataPath, filePath, postfix), encryptionMode);

    /// <summary>The names, without ending, of the files of one kind in a folder.</summary>
    public static string[] GetFileName(string dirName, string postfix) =>
        [.. GetFileNames(VaelPath.Inside(dataPath, dirName), $"*{postfix}{postfixAdd}").Select(file => Path.GetFileNameWithoutExtension(file))];

    protected static string PathOf(string folder, string name, string postfix) => VaelPath.Inside(folder, $"{name}.{postfix}{postfixAdd}");

    protected static void Save(string folder, string name, string postfix, string text, EncryptionMode mode, bool withClearCopy)
    {
        SaveTextToFile(PathOf(folder, name, postfix), text, mode);
        if (encryption && withClearCopy)
            SaveTextToFile(ClearPathOf(folder, name, postfix), text, EncryptionMode.None);
    }

    protected static void Delete(string folder, string name, string postfix, bool withClearCopy)
    {
        File.Delete(PathOf(folder, name, postfix));
        if (encryption && withClearCopy)
            File.Delete(ClearPathOf(folder, name, postfix));
    }

    private static string ClearPathOf(string folder, string name, string postfix) => VaelPath.Inside(folder, $"{name}.{postfix}");
}
