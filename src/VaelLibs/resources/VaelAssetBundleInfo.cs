/// <summary>One bundle of the index, loaded or not.</summary>
public class VaelAssetBundleInfo
{
    public Type type;
    public State state;

    /// <summary>Null unless loaded.</summary>
    public ResourceBundle? assetBundle;

    /// <summary>The file's name as in the index.</summary>
    public string name = "";

    /// <summary>Loads that no unload has answered yet.</summary>
    public uint refCount;

    public float unloadTimer;

    /// <summary>Its texts are stored in the clear.</summary>
    public bool disableEncrypt;

    /// <summary>Bundles that must be loaded before this one.</summary>
    public string[]? dependencies;

    public enum State
    {
        NoLoad = 0,
        Loading = 1,
        Loaded = 2,
    }

    public enum Type
    {
        _None = 0,

        /// <summary>Loaded at the start.</summary>
        Basic = 1,

        /// <summary>Known from the start by a list of its assets, loaded when one of them is needed.</summary>
        Dynamic = 2,

        Extend = 3,

        /// <summary>Loaded and read by whoever knows its name.</summary>
        Manual = 4,

        SceneBasic = 5,
        SceneManual = 6,

        /// <summary>Holds what several bundles share.</summary>
        CommonResRef = 7,
    }

    /// <summary>How its texts are stored.</summary>
    internal VaelFile.EncryptionMode textMode => disableEncrypt ? VaelFile.EncryptionMode.None : VaelURConfig.textFileEncMode;
}
