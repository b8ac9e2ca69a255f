using System.Xml.Serialization;

/// <summary>Parts that belong together, and what a ship gains that carries enough of them.</summary>
[XmlRoot("PartSet")]
public class InfoPartSet
{
    private static InfoPartSetList _sets = [];

    [XmlAttribute, HasText("PartSet", "Build")] public string name = "";
    [XmlAttribute] public int totalCount = 1;

    [XmlArray("PartNameList"), XmlArrayItem("PartName"), RefersTo(typeof(PartDefine))] public VaelXmlField<string>[] partNameList = [];
    [XmlArray("PartSetCountCharList"), XmlArrayItem("Characteristic")] public PartSetCountChar[] charList = [];

    public static bool Init() => Tables.Load<InfoPartSetList>("Data/Define", "PartSet", list => _sets = list, mayBeEmpty: false);

    /// <summary>Null for an unknown one.</summary>
    public static InfoPartSet? Get(string name) => _sets.GetValueOrDefault(name);

    /// <summary>Null for a part that belongs to none.</summary>
    public static InfoPartSet? GetWithPartName(string partName) => Get(PartDefine.GetPartSetName(partName));
}

[XmlRoot("PartSetList")]
public class InfoPartSetList : VaelXmlDictionary_Item<InfoPartSet>
{
    public InfoPartSetList() => (itemName, checkItemName) = ("PartSet", true);
}
