/// <summary>Gives the machine its scripts: from the downloaded bundle that was checked, else from those that came with the game.</summary>
public class VaelLuaLoader
{
    private const string BuiltInScripts = "_URBase/cfg/dbx/";

    public static VaelLuaLoader Instance { get; set; } = new();

    public virtual byte[]? ReadFile(string name)
    {
        name = name.EndsWith(".lua") ? name[..^4] : name;
        if (VaelResourceManager.instance.Live() is VaelResourceManager_Updatable bundles)
            return bundles.LoadLua(VaelURConfig.luaAssetBundleName, name);
        var file = Resources.Load<TextAsset>(BuiltInScripts + name);
        return file == null ? null : file.bytes;
    }

    public bool HasFile(string name) => ReadFile(name) is { Length: > 0 };
}
