/// <summary>The pictures of players.</summary>
internal static class UserAvatar
{
    private const string Folder = "GUI/UserAvatar";

    /// <summary>Newcomers, and players whose picture is gone, have a star.</summary>
    public static Sprite? Find(string name) => IconCacheManager.GetIcon(Folder, name).Live() ?? IconCacheManager.GetIcon(Folder, "Star");
}
