/// <summary>The pictures of players.</summary>
internal static class UserAvatar
{
    private const string Folder = "GUI/UserAvatar";

    /// <param name="name">Empty for newcomers, who have not chosen one.</param>
    public static Sprite? Find(string name) =>
        IconCacheManager.GetIcon(Folder, name == "" ? "Default" : name).Live() ?? IconCacheManager.GetIcon(Folder, "Unknown");
}
