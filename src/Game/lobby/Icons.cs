/// <summary>Small pictures, with another one where there is none.</summary>
internal static class Icons
{
    private const string Signs = "GUI/CommonIcon";

    public static Sprite? Common(string name, string otherwise = "Unknown") => Get(Signs, name, otherwise);

    /// <param name="otherwise">A common sign.</param>
    public static Sprite? Get(string folder, string name, string otherwise = "Unknown")
    {
        var found = IconCacheManager.GetIcon(folder, name);
        return found == null ? IconCacheManager.GetIcon(Signs, otherwise) : found;
    }

    /// <summary>Of a kind of unit, in the colour of its side.</summary>
    public static Sprite? OfUnit(PlayerData side, string name)
    {
        var theirs = side.playerType == PlayerType.Computer ? IconCacheManager.GetIcon("GUI/UnitIcon", "Enemy/" + name) : null;
        return theirs == null ? Get("GUI/UnitIcon", name) : theirs;
    }

    public static Sprite? OfPart(DataPart part) => OfPart(part.name);
    public static Sprite? OfPart(string name) => Get("GUI/PartIcon", PartDefine.GetIcon(name));

    /// <summary>A cell may lack the image, and a thing the sprite: then the one of the template stays.</summary>
    public static void Set(Image? image, Sprite? sprite, Color color)
    {
        if (image == null)
            return;
        image.color = color;
        if (sprite != null)
            image.sprite = sprite;
    }
}
