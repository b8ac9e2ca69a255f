/// <summary>Where one asset lies.</summary>
public class VaelAssetIndex(string pathInBundle, string virFullPath, VaelAssetBundleInfo abInfo)
{
    /// <summary>Its name in the bundle, with ending.</summary>
    public string pathInBundle = pathInBundle;

    /// <summary>The bundle's folder and the name, without ending.</summary>
    public string virFullPath = virFullPath;

    public VaelAssetBundleInfo abInfo = abInfo;

    /// <summary>How often it was loaded and not given back.</summary>
    public uint refCount;
}

/// <summary>A loaded bundle of scenes.</summary>
public class VaelSceneBundleInfo
{
    public ResourceBundle? assetBundle;
    public string name = "";
}
