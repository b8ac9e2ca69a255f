using System.Xml.Serialization;

/// <summary>A side that can think well of the player.</summary>
[XmlRoot("PlayerRenown")]
public class InfoPlayerRenown
{
    public static InfoPlayerRenownList playerRenownDic = [];
    public static List<InfoPlayerRenown> infoPlayerRenownList = [];

    [XmlAttribute, IsAlone, AtLeast(1)] public int id;
    [XmlAttribute, HasText("PlayerRenown"), HasAsset(typeof(Sprite), "GUI/PlayerRenownIcon")] public string name = "";

    public string nameText => VaelLocalization.Get("PlayerRenown", name);
    public string desc => VaelLocalization.GetUI("PlayerRenown", "PlayerRenownDesc");
    public Sprite? icon => TableIcons.First("GUI/PlayerRenownIcon", name);
    public int maxCount => 99999;

    /// <summary>Always 0. How far the player has come with this side is in his <see cref="DataPlayerRenown"/>.</summary>
    public int RenownLevel => 0;

    public static bool Init() => Tables.Load<InfoPlayerRenownList>("Data/Define", "PlayerRenown", all =>
    {
        playerRenownDic = all;
        infoPlayerRenownList = [.. all.Values];
    });

    public static InfoPlayerRenown? Get(string name) => playerRenownDic.GetValueOrDefault(name);
    public static InfoPlayerRenown? Get(int id) => Tables.First(infoPlayerRenownList, id, static (r, id) => r.id == id);

    /// <summary>Always 0, or -1 for a side that does not exist.</summary>
    public static int GetRenownLevel(string name) => Get(name)?.RenownLevel ?? -1;
}

[XmlRoot("PlayerRenownList")]
public class InfoPlayerRenownList : VaelXmlDictionary_Item<InfoPlayerRenown>;
