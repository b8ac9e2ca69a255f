using System.Xml.Serialization;

/// <summary>Something that the player collects, such as a blueprint.</summary>
[XmlRoot("PlayerCollection")]
public partial class InfoPlayerCollection : WildcardInfo<InfoPlayerCollection>
{
    /// <summary>-1 for that of the thing that is collected.</summary>
    [XmlAttribute] public int quality = -1;

    [XmlAttribute] public float sort;
    [XmlAttribute] public int maxCount = 99999;
    [XmlAttribute, HasForm("^Resolve$", "Resolve")] public string? usage;

    /// <summary>The item for which it can be taken apart.</summary>
    [XmlAttribute, RefersTo(typeof(InfoPlayerItem)), IsNeeded(when = nameof(usage), value = "Resolve")] public string? usageParam;

    [XmlAttribute, IsInScript("login/Login", "stores")] public string storage = "";
    [XmlAttribute] public string category = "", frameIcon = "", icon = "", refActivityName = "";
    [XmlAttribute] public float volume = 1;
    [XmlAttribute] public bool showWithPoint;
    [XmlIgnore] public DateTime refTime = VaelDateTime.NO_INIT_DATETIME;
    [XmlIgnore] public string mainType = "", popupType = "Info";

    public static bool Init() =>
        Tables.Load<InfoPlayerCollectionList>("Data/Define", "PlayerCollection", list => Fill(list.playerCollections), nameof(InfoPlayerCollection));

    /// <summary>Never null: everything can be collected, defined or not.</summary>
    public static InfoPlayerCollection Get(string name) => Find(name) ?? new InfoPlayerCollection { name = name };

    protected override void OnLoaded() => mainType = kind;
}

[XmlRoot("PlayerCollectionList")]
public class InfoPlayerCollectionList
{
    [XmlElement("PlayerCollection")] public InfoPlayerCollection[] playerCollections = [];
}
