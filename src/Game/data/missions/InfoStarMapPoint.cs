using System.Text.RegularExpressions;
using System.Xml.Serialization;

/// <summary>What a place of the star map can be.</summary>
public static class StarMapPointType
{
    public const string Mission = "Mission", Harbour = "Harbour", Arena = "Arena", Place = "Place";
}

/// <summary>A place on the star map of the lobby, with what can happen there.</summary>
[XmlRoot("Point")]
public class InfoStarMapPoint
{
    private const string PositionForm = @"^-?\d+,-?\d+$";

    [XmlAttribute, IsName, AtLeast(1)] public int id;
    [XmlAttribute] public int frame, zone, frameGroup;

    /// <summary>The level of ships that are strong enough for it.</summary>
    [XmlAttribute] public int recommend;

    /// <summary>The script that opens it, where it is no mission.</summary>
    [XmlAttribute, HasAsset(typeof(TextAsset), "_URBase/cfg/dbx/windows"), IsNeeded(when = nameof(isMission), value = false)]
    public string openModule = "";

    [XmlAttribute] public string randomType = "";

    /// <summary>Says below its name what it is.</summary>
    [XmlAttribute, HasText("MapLabel")] public string label = "";

    [XmlAttribute, HasAsset(typeof(Sprite), "hulls"), IsNeeded] public string icon = "";
    [XmlAttribute, HasText("Mission"), IsNeeded]
    [HasText("MissionStory", when = nameof(type), value = StarMapPointType.Mission)]
    [HasText("MissionStory", when = nameof(type), value = StarMapPointType.Harbour)]
    public string title = "";

    [XmlAttribute, RefersTo(typeof(StarMapPointType)), IsNeeded] public string? type;
    [XmlAttribute, IsInScript("lobby/Missions", "signs"), IsNeeded] public string? category;

    /// <summary>From the lower edge of the map, in its middle.</summary>
    [XmlAttribute, HasForm(PositionForm, "-300,510"), IsNeeded] public string? position;

    /// <summary>What the map has to remember before the place is there: "Lamp=Lit".</summary>
    [XmlAttribute, HasNoEffect("a mission opens with the victory in the one before it", when = nameof(type), value = StarMapPointType.Mission)]
    public string? flag;

    /// <summary>The mission that has to be won before.</summary>
    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = ""), HasForm(@"^\d+$", "4")]
    [HasNoEffect("a mission opens with the victory in the one before it", when = nameof(type), value = StarMapPointType.Mission)]
    public string? condition;

    [XmlElement("Event"), IsNeeded(when = nameof(isMission))] public InfoStarMapEvent[] events = [];

    public bool isMission => type == StarMapPointType.Mission;

    /// <summary>Without a position it is not on the map, and a mission there is passed over.</summary>
    public bool isOnMap => Regex.IsMatch(position ?? "", PositionForm);

    /// <summary>Whether the map remembers its flag.</summary>
    /// <param name="memory">The state "Places", such as {"201": 2, "Lamp": "Lit"}.</param>
    public bool IsRemembered(string memory) =>
        flag is null || memory != "" && flag.Split('=') is [var name, var value] && JsonNode.Parse(memory)[name]?.asString == value;
}

/// <summary>What an event does: a battle, the life of a harbour, or a question with its answers.</summary>
public static class StarMapEventMode
{
    public const string Mission = "Mission", Harbour = "Harbour", Ask = "Ask";
}

/// <summary>Something that happens at a place of the star map.</summary>
[XmlRoot("Event")]
public class InfoStarMapEvent
{
    [XmlAttribute, HasText("PlaceName", "PlaceWords", after = nameof(InfoStarMapPoint.title), when = nameof(execMode), value = StarMapEventMode.Ask), IsAlone]
    public int id = 1;

    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = ""), HasForm(@"^\d+$", "4")]
    [HasNoEffect("a mission opens with the victory in the one before it", when = nameof(execMode), value = StarMapEventMode.Mission)]
    [HasNoEffect("its <Point> has the condition of a harbour", when = nameof(execMode), value = StarMapEventMode.Harbour)]
    public string condition = "";

    [XmlAttribute, RefersTo(typeof(StarMapEventMode)), IsNeeded] public string execMode = "";

    [XmlAttribute, IsNeeded(when = nameof(execMode), value = StarMapEventMode.Harbour)]
    [RefersTo(typeof(InfoMissionList.Mission), group = "", when = nameof(execMode), value = StarMapEventMode.Mission)]
    [Repeats(nameof(InfoStarMapPoint.id), when = nameof(execMode), value = StarMapEventMode.Mission)]
    [RefersTo(typeof(InfoPlayerRenown), when = nameof(execMode), value = StarMapEventMode.Harbour)]
    [IsInScript("windows/Harbour", "colors", when = nameof(execMode), value = StarMapEventMode.Harbour)]
    public string execParam = "";

    [XmlAttribute] public string execParam2 = "", completeMode = "";

    [XmlAttribute, RefersTo(typeof(ZTDialogStage))]
    [HasNoEffect("scenes before a mission have condition=\"MissionPrepare\"", when = nameof(execMode), value = StarMapEventMode.Mission)]
    [HasNoEffect("nobody speaks before a harbour", when = nameof(execMode), value = StarMapEventMode.Harbour)]
    public string preDialog = "";

    /// <summary>A scene. The first victory in a mission tells a story instead, which types itself.</summary>
    [XmlAttribute]
    [RefersTo(typeof(ZTDialogStage), when = nameof(execMode), value = StarMapEventMode.Ask)]
    [HasText("Default", when = nameof(execMode), value = StarMapEventMode.Mission)]
    public string completeDialog = "";

    [XmlElement("Result"), IsNeeded(when = nameof(execMode), value = StarMapEventMode.Ask), AtMost(2, when = nameof(execMode), value = StarMapEventMode.Ask)]
    public InfoStarMapEventResult[] results = [];

    public InfoStarMapEventResult? GetResult(string name) => Array.Find(results, r => r.name == name);

    public InfoStarMapEventResult? GetDefaultResult() => results.FirstOrDefault();
}

/// <summary>One way in which an event of the star map can end, and what the map remembers of it.</summary>
[XmlRoot("Result")]
public class InfoStarMapEventResult
{
    [XmlAttribute, IsAlone, IsNeeded] public string name = "";

    [XmlAttribute, HasNoEffect("a place that waits for a victory has the mission as its condition", when = nameof(InfoStarMapEvent.execMode), value = StarMapEventMode.Mission)]
    public string saveName = "", saveValue = "";

    [XmlAttribute] public string stateChange = "";

    [XmlAttribute, HasText("PlaceAnswer"), IsNeeded(when = nameof(InfoStarMapEvent.execMode), value = StarMapEventMode.Ask)]
    public string langText = "";

    [XmlAttribute, RefersTo(typeof(VaelUIGuideStage))] public string guideStage = "";

    /// <summary>Where a victory leads; of a story, the event that comes then.</summary>
    [XmlAttribute, RefersTo(typeof(InfoStarMapPoint), when = nameof(InfoStarMapEvent.execMode), value = StarMapEventMode.Mission)]
    [IsBeside(nameof(InfoStarMapPoint.events), nameof(InfoStarMapEvent.id), when = nameof(InfoStarMapEvent.execMode), value = StarMapEventMode.Ask)]
    public int next;

    [XmlElement("Reward")] public InfoReward[] rewards = [];
    [XmlElement("Consume"), AtMost(2)] public InfoConsume[] consumes = [];
}

/// <summary>The places of one file of the star map.</summary>
[XmlRoot("PointList")]
public class InfoStarMapPointListBase
{
    [XmlElement("Point")] public InfoStarMapPoint[] points = [];

    /// <summary>Reads the whole map and hands over its places file by file.</summary>
    public static void Init(Action<InfoStarMapPoint[]> onPointListLoaded) =>
        Tables.LoadAll<InfoStarMapPointListBase>("Data/Define/StarMapPoint", (_, list) => onPointListLoaded(list.points), "InfoStarMapPointListBase.Load: ");
}
