/*
 * Reads assets, texts and XML by file name out of bundles that are already loaded.
 * VaelAssetBundleLoader works on an index entry and takes the text encryption from it, while the
 * static VaelAssetBundleLoad works on a bare bundle and reads its texts as clear. Both text paths
 * meet in VaelAssetBundleLoad.Take, which wraps the text asset in a StoredText; that in turn
 * unloads, decrypts and parses it. Nothing here loads a bundle, so that must come first.
 */
using System.Xml;

/// <summary>Reads a bundle that somebody loaded by its name. What is not in it is null.</summary>
public interface IVaelAssetBundleLoader
{
    T? LoadAsset<T>(VaelAssetBundleInfo bundle, string fileName) where T : EngineObject;
    EngineObject? LoadAsset(VaelAssetBundleInfo bundle, string fileName, Type type);
    string? LoadText(VaelAssetBundleInfo bundle, string fileName);
    T? LoadXmlData<T>(VaelAssetBundleInfo bundle, string fileName);
    XmlDocument? LoadXmlDoc(VaelAssetBundleInfo bundle, string fileName);
}

public class VaelAssetBundleLoader : IVaelAssetBundleLoader
{
    public T? LoadAsset<T>(VaelAssetBundleInfo bundle, string fileName) where T : EngineObject => (T?)LoadAsset(bundle, fileName, typeof(T));
    /// <summary>
    /// A bundle that is not loaded gives null, the same as a missing asset.
    /// </summary>
    public EngineObject? LoadAsset(VaelAssetBundleInfo bundle, string fileName, Type type) => bundle.assetBundle?.Load(fileName, type);

    /// <summary>
    /// Null also when the text is there but cannot be decrypted.
    /// </summary>
    public string? LoadText(VaelAssetBundleInfo bundle, string fileName) => Take(bundle, fileName)?.Read();
    public T? LoadXmlData<T>(VaelAssetBundleInfo bundle, string fileName) => (T?)Take(bundle, fileName)?.ReadRecord(fileName, typeof(T));
    public XmlDocument? LoadXmlDoc(VaelAssetBundleInfo bundle, string fileName) => Take(bundle, fileName)?.ReadDocument();

    private static StoredText? Take(VaelAssetBundleInfo bundle, string fileName) =>
        bundle.assetBundle is { } file ? VaelAssetBundleLoad.Take(file, fileName, bundle.textMode) : null;
}

/// <summary>Reads a bundle whose texts are stored in the clear.</summary>
public static class VaelAssetBundleLoad
{
    public static T? LoadAsset<T>(ResourceBundle bundle, string fileName) where T : EngineObject => bundle.Load<T>(fileName);
    public static EngineObject? LoadAsset(ResourceBundle bundle, string fileName, Type type) => bundle.Load(fileName, type);

    public static string? LoadText(ResourceBundle bundle, string fileName) => Take(bundle, fileName)?.Read();
    public static T? LoadXmlData<T>(ResourceBundle bundle, string fileName) => (T?)Take(bundle, fileName)?.ReadRecord(fileName, typeof(T));
    public static XmlDocument? LoadXmlDoc(ResourceBundle bundle, string fileName) => Take(bundle, fileName)?.ReadDocument();

    internal static StoredText? Take(ResourceBundle bundle, string fileName, VaelFile.EncryptionMode mode = VaelFile.EncryptionMode.None)
    {
        var asset = bundle.Load<TextAsset>(fileName);
        // The bundle goes along as the source, because StoredText unloads the asset through it
        // when the bytes are taken.
        return asset == null ? null : new StoredText(asset, mode, bundle);
    }
}
