/// <summary>Finds the pictures of what tables define.</summary>
public static class TableIcons
{
    /// <summary>The first of these pictures that exists, or else the one for unknown things.</summary>
    /// <param name="names">Names in the folder, or with a folder of their own. Empty ones are passed over.</param>
    public static Sprite? First(string folder, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Find(folder, name).Live() is { } found)
                return found;
        return VaelResourceManager.instance.LoadAsset_Sprite("GUI/CommonIcon", "Unknown");
    }

    public static Sprite? Find(string folder, string name)
    {
        if (name == "")
            return null;
        var own = VaelResourceManager.instance.LoadAsset_Sprite(folder, name).Live();
        return own is null && name.LastIndexOf('/') is > 0 and var at
            ? VaelResourceManager.instance.LoadAsset_Sprite(name[..at], name[(at + 1)..]).Live()
            : own;
    }
}
