// What this device keeps of its user. It holds a password: it is never written readable, whatever other files do.
public partial class DataUser
{
    // The account would be lost with the only file. A second one stands in for it.
    private static readonly string[] _copies = [filename, filename + "Copy"];

    // Earlier games wrote as all files are written.
    private static readonly VaelFile.EncryptionMode[] _modes = [VaelFile.EncryptionMode.Normal, VaelFile.EncryptionMode.XOr, VaelFile.EncryptionMode.None];

    /// <summary>The folder of the role's own files.</summary>
    /// <exception cref="ArgumentException">The server sent an id that leads elsewhere.</exception>
    internal static string saveSlotName
    {
        get
        {
            var name = $"{serverId}-{instance.id}";
            return name == Path.GetFileName(name) && !name.Contains('\\') ? name : throw new ArgumentException($"\"{instance.id}\" is no id");
        }
    }

    private static IEnumerable<string> paths => _copies.SelectMany(name => new[] { PathOf(name, ".xd"), PathOf(name, ".xml") });

    public static void LoadLocalData() => instance = Load();

    /// <summary>A new one when there is none.</summary>
    public static DataUser Load()
    {
        var user = paths.Select(Read).FirstOrDefault(found => found is not null) ?? new DataUser();
        if (user.deviceId != "")
            Device.id = user.deviceId;
        if (SessionLink.usesChannelLogin())
            user.loginMode = UserLoginMode.UserAgent;
        return user;
    }

    /// <summary>Where that cannot be done, the player goes on all the same: at the next start he may have to sign in anew.</summary>
    public void Save()
    {
        deviceId = Device.id;
        foreach (var name in _copies)
        {
            try
            {
                VaelXmlSerialize.Serialize(this, PathOf(name, ".xd"), VaelFile.EncryptionMode.Normal);
                File.Delete(PathOf(name, ".xml"));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                VaelLog.Error($"{name} cannot be saved: ", e);
            }
        }
    }

    /// <summary>Forgets the user and what his role kept here.</summary>
    public void DeleteLocalData()
    {
        DeleteFiles();
        var slot = id == "" ? "" : saveSlotName;

        // First out of the folder: paths begin in the current one.
        VaelSavingFile.SetSaveSlot("");
        if (slot != "" && VaelSavingFile.ExistsDir(slot))
            Directory.Delete(VaelPath.Inside(VaelSavingFile.savePath, slot), recursive: true);
        gid = "";
        id = "";
    }

    /// <summary>A guest's account goes for good.</summary>
    public void SignOutClear()
    {
        if (isGuest)
            SessionLink.removeGuest();
        DeleteFiles();
        VaelSavingFile.SetSaveSlot("");
        gid = "";
        id = "";
    }

    private static string PathOf(string name, string postfix) => VaelPath.Inside(VaelPersistentFile.dataPath, name + postfix);

    private static void DeleteFiles()
    {
        foreach (var path in paths)
            File.Delete(path);
    }

    private static DataUser? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        foreach (var mode in _modes)
        {
            try
            {
                return (DataUser)XmlMapper.Read(typeof(DataUser), VaelFile.Decryption(File.ReadAllBytes(path), mode), filename)!;
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                // Written in another way, or broken.
            }
        }

        VaelLog.Warning($"The file {Path.GetFileName(path)} cannot be read");
        return null;
    }
}
