using System.Xml.Serialization;

/// <summary>What comes of an incident: words, words with a gain that nobody knows before, a battle, or a game of chance.</summary>
public static class IncidentMode
{
    public const string Dialog = "Dialog", Question = "Question", Battle = "Battle", Game = "Game";
}

/// <summary>Something that a fleet meets on its way: a talk, a request, a battle.</summary>
[XmlRoot("Incident")]
public class InfoIncident
{
    private static readonly string[] _kinds =
        ["Conversation", "Request", "Question", "AskItem", "EncounterBattle", "BossBattle", "ExtraReward", "MiniGame"];

    /// <summary>All incidents, and the same by name: one name can stand for several.</summary>
    public static List<InfoIncident> list = [];
    public static Dictionary<string, List<InfoIncident>> dict = [];

    [XmlAttribute, RefersTo(typeof(IncidentMode)), IsNeeded] public string exeMode = "";
    [XmlAttribute] public string exeParam = "";
    [XmlAttribute, HasText("SignalName", "SignalCaller", "SignalWords", when = nameof(isCall))]
    [RefersTo(typeof(InfoIncidentList)), IsNeeded]
    public string name = "";

    [XmlAttribute, HasAsset(typeof(Sprite), "GUI/NPCIcon"), IsNeeded(when = nameof(isCall))] public string NPC = "";
    [XmlAttribute, IsName, AtLeast(1)] public int id;

    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = "Signal", when = nameof(exeMode), value = IncidentMode.Battle)]
    [AtLeast(1, when = nameof(exeMode), value = IncidentMode.Battle)]
    public int missionId;

    /// <summary>How often somebody calls, beside all others.</summary>
    [XmlAttribute, AtLeast(1, when = nameof(isCall))] public int weight;

    [XmlAttribute] public int total, difficult;
    [XmlAttribute, HasNoEffect("each <Reward> says it: isRandom")] public bool isRandomReward, isRandomConsume;
    [XmlElement("Reward"), HasNoEffect("each <Result> has its own")] public List<InfoReward> rewards = [];
    [XmlElement("Consume"), HasNoEffect("each <Result> has its own")] public List<InfoConsume> consumes = [];
    [XmlElement("PlayController")] public InfoController? controller;
    [XmlElement("Result"), IsNeeded, AtMost(2)] public IncidentResult[] result = [];

    /// <summary>Somebody who says something, not a game of chance.</summary>
    public bool isCall => exeMode != IncidentMode.Game;

    public static bool Init()
    {
        list = [];
        dict = [];
        return Array.TrueForAll(_kinds, kind => Tables.Load<InfoIncidents>("Data/Define", "Incident/Incident" + kind, Add));
    }

    private static void Add(InfoIncidents incidents)
    {
        list.AddRange(incidents);
        foreach (var incident in incidents)
            if (!dict.TryAdd(incident.name, [incident]))
                dict[incident.name].Add(incident);
    }
}

/// <summary>The incidents of one kind.</summary>
[XmlRoot("IncidentList")]
public class InfoIncidents : List<InfoIncident>;
