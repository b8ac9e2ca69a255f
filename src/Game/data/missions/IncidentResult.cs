using System.Xml.Serialization;

/// <summary>One way in which an incident can end.</summary>
[XmlRoot("Result")]
public class IncidentResult
{
    [XmlAttribute, HasText("SignalAnswer", after = nameof(InfoIncident.name), when = nameof(InfoIncident.isCall)), IsAlone, IsNeeded] public string value = "";
    [XmlElement("Reward")] public List<InfoReward> rewards = [];
    [XmlElement("Consume"), AtMost(2)] public List<InfoConsume> consumes = [];
}
