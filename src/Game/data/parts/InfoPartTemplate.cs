using System.Xml.Serialization;

/// <summary>A certain part under a name, for rewards and ships that come ready-made.</summary>
[XmlRoot("Item")]
public class InfoPartTemplate : InfoPartData
{
    private static Dictionary<string, InfoPartTemplate> _templates = [];

    [XmlAttribute("name")] public string templateName = "";
    [XmlAttribute] public float w;

    public static bool Init() =>
        Tables.Load<VaelXmlDictionary_Item<InfoPartTemplate>>("Data/Define", "PartTemplate", list => _templates = list, mayBeEmpty: false);

    /// <summary>Null for an unknown one.</summary>
    public static InfoPartTemplate? Get(string name) => _templates.GetValueOrDefault(name);

    public static DataPart? CreatePartData(string name) => Get(name)?.Create();
}
