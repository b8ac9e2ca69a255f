using System.Xml.Serialization;

/// <summary>The pictures that players choose for themselves.</summary>
[XmlRoot("UserAvatar")]
public class ConfigUserAvatar : ConfigTable<ConfigUserAvatar>
{
    public static float recycleRemoveTime = 900;

    [XmlElement("Avatar")] public SAvatarInfo[] Avatar = [];

    public struct SAvatarInfo
    {
        [XmlAttribute, IsName, HasAsset(typeof(Sprite), "GUI/UserAvatar")] public string name;
        [XmlAttribute] public string? group;
    }
}
