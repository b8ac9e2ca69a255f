using System.Xml.Serialization;

/// <summary>Something that is remembered of a player: a number, a text and a time under one name.</summary>
[XmlRoot("PlayerState")]
public class InfoPlayerState : PlayerValueInfo
{
    public static InfoPlayerStateList stateDict = [];
    public static Dictionary<int, InfoPlayerState> stateDictById = [], scStateDictById = [];

    [XmlAttribute] public string name = "";
    [XmlAttribute] public int defaultInt;
    [XmlAttribute] public string defaultStr = "";
    [XmlAttribute] public bool playerDataRequire;

    public static bool Init() => Load<InfoPlayerStateList, InfoPlayerState>("PlayerState", (all, normal, sc) =>
    {
        stateDict = all;
        stateDictById = normal;
        scStateDictById = sc;
    });

    public static InfoPlayerState? Get(string name) => stateDict.GetValueOrDefault(name);
    public static InfoPlayerState? Get(int id) => stateDictById.GetValueOrDefault(id);
    public static InfoPlayerState? ScGet(int id) => scStateDictById.GetValueOrDefault(id);
}

[XmlRoot("PlayerStateList")]
public class InfoPlayerStateList : VaelXmlDictionary_Item<InfoPlayerState>
{
    // The rules ask for each of them: without "MissionPass" a veteran would be sent to his first mission.
    public InfoPlayerStateList() => allOrNone = true;
}
