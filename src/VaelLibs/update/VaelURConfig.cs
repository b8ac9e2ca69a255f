/// <summary>
/// Settings of the updatable resources: the files that come with the game, are copied into the player's folder at the first
/// start, and are later replaced one by one from the resource server.
/// </summary>
public static class VaelURConfig
{
    public const string updatableResourceDirName = "URData";
    public const string updatableResourceIndexFileName = "index.list";

    /// <summary>Beside a bundle that is opened on first use: the names of its assets.</summary>
    public const string assetBundleAssetsListFilePostfix = ".assets";

    /// <summary>Beside each file: hash and signature of the index entry that it was written from.</summary>
    public const string assetBundleMD5FilePostfix = ".md5";

    /// <summary>A file as it travels, packed with gzip.</summary>
    public const string gzFilePostfix = ".za";

    public const int luaBitCodeMode_Text = 0;
    public const int luaBitCodeMode_BitCode32 = 1;
    public const int luaBitCodeMode_BitCode64 = 2;
    public const string luaBitCode32FilePostfix = ".32";
    public const string luaBitCode64FilePostfix = ".64";

    /// <summary>The folder of all scripts, and the bundle that holds them.</summary>
    public const string luaAssetBundleName = "cfg/dbx";

    /// <summary>What comes with the game and stands in for files that no bundle has.</summary>
    public const string baseResourceDirName = "_URBase";

    /// <summary>Reads plain folders: no bundles, no updates.</summary>
    public static bool devMode;

    /// <summary>Off: the server is never asked.</summary>
    public static bool updateMode;

    /// <summary>The loading screen tells of downloads only.</summary>
    public static bool hideURDataProcessInfo;

    public static bool assetBundleFileGZip;
    public static bool sceneFileGZip;

    public static bool luaEnableBitCode;

    /// <summary>Which form of the scripts is loaded: one of the <c>luaBitCodeMode_</c> numbers.</summary>
    public static int luaBitCodeMode;

    public static VaelFile.EncryptionMode luaFileEncMode, luaFileEncModeBaseResource;
    public static VaelFile.EncryptionMode textFileEncMode, textFileEncModeBaseResource;

    static VaelURConfig()
    {
        SetDefaults();
        GameLoop.onReset += SetDefaults;
    }

    /// <summary>The platform's folder among the shipped files and, in small letters, on the server.</summary>
    public static string runtimePlatform { get; private set; } = "";

    /// <summary>Its other half signs the files on the server.</summary>
    public static string rsaPublicKey => VaelKeys.Get("URData.PublicKey");

    public static string updatableResourcePath => $"{DataFolder.persistent}/{updatableResourceDirName}";
    public static string updatableResourceIndexPath => $"{updatableResourcePath}/{updatableResourceIndexFileName}";
    public static string urShippedDataRuntimePath => $"{DataFolder.shipped}/{runtimePlatform}/{updatableResourceDirName}";

    /// <summary>Servers and shipped files know every desktop by the name that it is given here.</summary>
    public static void SetTargetPlatfrom(string targetPlatform) => runtimePlatform = targetPlatform;

    /// <summary>Whether a file is packed while it travels. Scenes and plain texts are not.</summary>
    internal static bool TravelsPacked(string name)
    {
        var ext = VaelAssetBundleExt.Of(name);
        return (assetBundleFileGZip && VaelAssetBundleExt.IsAssetBundleExtension(ext)) || (sceneFileGZip && VaelAssetBundleExt.IsSceneExtension(ext));
    }

    private static void SetDefaults()
    {
        devMode = false;
        updateMode = true;
        hideURDataProcessInfo = false;
        assetBundleFileGZip = true;
        sceneFileGZip = false;
        luaEnableBitCode = true;
        luaBitCodeMode = luaBitCodeMode_Text;
        luaFileEncMode = luaFileEncModeBaseResource = textFileEncMode = textFileEncModeBaseResource = VaelFile.EncryptionMode.None;
        runtimePlatform = "";
    }
}
