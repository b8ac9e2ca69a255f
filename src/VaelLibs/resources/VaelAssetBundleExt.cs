/// <summary>The kinds of bundles, told by the ending of their names.</summary>
public class VaelAssetBundleExt
{
    /// <summary>
    /// The endings include the dot, as Of returns them, and are compared with regard to case.
    /// </summary>
    public const string basic = ".abb";
    public const string dynamic = ".abd";
    public const string extend = ".abe";
    public const string manual = ".abm";
    public const string sceneBasic = ".sb";
    public const string sceneManual = ".sm";
    public const string commonResRef = ".abr";

    /// <summary>
    /// Null, an unknown ending or one in capital letters gives _None.
    /// </summary>
    public static VaelAssetBundleInfo.Type GetAssetBundleType(string? ext) => ext switch
    {
        basic => VaelAssetBundleInfo.Type.Basic,
        dynamic => VaelAssetBundleInfo.Type.Dynamic,
        extend => VaelAssetBundleInfo.Type.Extend,
        manual => VaelAssetBundleInfo.Type.Manual,
        sceneBasic => VaelAssetBundleInfo.Type.SceneBasic,
        sceneManual => VaelAssetBundleInfo.Type.SceneManual,
        commonResRef => VaelAssetBundleInfo.Type.CommonResRef,
        _ => VaelAssetBundleInfo.Type._None,
    };

    /// <summary>
    /// Not a full inverse of GetAssetBundleType: _None shares the ending of Basic, so it turns into
    /// .abb and comes back as Basic.
    /// </summary>
    public static string GetExt(VaelAssetBundleInfo.Type type) => type switch
    {
        VaelAssetBundleInfo.Type.Dynamic => dynamic,
        VaelAssetBundleInfo.Type.Extend => extend,
        VaelAssetBundleInfo.Type.Manual => manual,
        VaelAssetBundleInfo.Type.SceneBasic => sceneBasic,
        VaelAssetBundleInfo.Type.SceneManual => sceneManual,
        VaelAssetBundleInfo.Type.CommonResRef => commonResRef,
        _ => basic,
    };

    /// <summary>
    /// Leaves out the two scene endings and commonResRef, though GetAssetBundleType knows them. A
    /// new kind needs its place in both switches, and in these tests where it applies.
    /// </summary>
    public static bool IsAssetBundleExtension(string ext) => ext is basic or extend or manual || ext == dynamic;
    public static bool IsSceneExtension(string ext) => ext is sceneBasic or sceneManual;
    /// <summary>
    /// A dynamic ending also passes IsAssetBundleExtension and IsBuildVirtualPath, so code that
    /// treats it apart has to ask this first.
    /// </summary>
    public static bool IsAssetBundleDynamic(string ext) => ext == dynamic;

    /// <summary>Whether the game finds the assets by folder and name.</summary>
    public static bool IsBuildVirtualPath(string ext) => ext is extend or basic || ext == dynamic;

    /// <summary>A name's ending with its dot; empty without one.</summary>
    internal static string Of(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[dot..] : "";
}
