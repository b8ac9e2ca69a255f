using System.Xml.Serialization;

/// <summary>An event that the player decides, with its possible outcomes.</summary>
[XmlRoot("GenericEvent")]
public class InfoGenericEvent
{
    [XmlAttribute, IsName, HasText("HarbourOffer")] public string name = "";
    [XmlAttribute] public string execMode = "", execParam = "", completeMode = "";
    [XmlAttribute, HasNoEffect("scenes are for places of the star map")] public string preDialog = "", completeDialog = "";
    [XmlElement("Result"), AtMost(2)] public InfoGenericEventResult[] results = [];

    public InfoGenericEventResult? GetResult(string name) => Array.Find(results, r => r.name == name);

    public InfoGenericEventResult? GetDefaultResult() => results.FirstOrDefault();
}

/// <summary>One outcome of an event.</summary>
[XmlRoot("Result")]
public class InfoGenericEventResult
{
    [XmlAttribute, HasText("HarbourAnswer", after = nameof(InfoGenericEvent.name)), IsAlone, IsNeeded] public string name = "";
    [XmlAttribute] public string langText = "", paramString = "";
    [XmlAttribute] public int paramInt;
    [XmlAttribute] public float paramFloat;
    [XmlElement("Reward")] public InfoReward[] rewards = [];
    [XmlElement("Consume"), AtMost(2)] public InfoConsume[] consumes = [];
}

/// <summary>The events of one place. Each place has a file of its own.</summary>
[XmlRoot("GenericEventList")]
public class InfoGenericEventList
{
    public static Dictionary<string, InfoGenericEvent[]> all = [];

    [XmlElement("GenericEvent")] public InfoGenericEvent[] list = [];

    public static void Init()
    {
        all.Clear();
        Tables.LoadAll<InfoGenericEventList>("Data/Define/GenericEvent", (place, events) => all[place] = events.list, "InfoGenericEventList.Load: ");
    }

    public static InfoGenericEvent[]? GetEventList(string name) =>
        Tables.Find(all, name, "InfoGenericEventList.InfoGenericEvent: dict not contains key:");

    public static InfoGenericEvent? RandomEvent(string name) => GetEventList(name) is { Length: > 0 } events ? VaelRandom.OneInArray(events) : null;

    public static InfoGenericEvent? GetEvent(string name, string eventName) =>
        GetEventList(name) is { } events ? Array.Find(events, e => e.name == eventName) : null;
}
