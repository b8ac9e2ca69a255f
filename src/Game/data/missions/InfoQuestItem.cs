using System.Xml.Serialization;

/// <summary>How long an errand can wait.</summary>
public static class QuestPeriod
{
    public const string Day = "Day", Week = "Week";
}

/// <summary>A task that the player is given, with what it costs and brings. Scripts decide what its free values mean.</summary>
[XmlRoot("Quest")]
public class InfoQuestItem
{
    [XmlAttribute, IsName, AtLeast(1)] public int id;
    [XmlAttribute] public int id2, number, number2, paramFloat, paramStr;
    [XmlAttribute, HasNoEffect("openCondition names the mission that has to be won before")] public int preConditionId = -1;
    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = ""), HasForm(@"^\d+$", "4")] public string openCondition = "";
    [XmlAttribute] public string name = "", lang = "", target = "";

    [XmlAttribute, HasText("Quest"), IsInScript("lobby/QuestsPage", "icons"), RefersTo(typeof(Deed), when = nameof(isCounted))]
    public string quest;

    [XmlAttribute, RefersTo(typeof(QuestPeriod)), IsNeeded] public string? type;
    [XmlAttribute] public string? data, data2;
    [XmlAttribute, AtLeast(1)] public float value;
    [XmlAttribute] public float value2, sort;
    [XmlAttribute] public bool enable = true;
    [XmlElement("Loot")] public InfoReward? loot;
    [XmlElement("Reward")] public List<InfoReward>? rewards;
    [XmlElement("Consume")] public List<InfoConsume>? consumes;

    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = "")] public int missionId { get; set; }
    [XmlAttribute, AtLeast(1)] public int count { get; set; } = 1;
    [XmlAttribute] public int paramInt { get; set; }

    /// <summary>It asks for deeds. Others ask for things that the player hands over.</summary>
    public bool isCounted => consumes is null;

    public bool isRandomReward => rewards?.Exists(r => r.isRandom) == true;
    public bool isRandomConsume => consumes?.Exists(c => c.isRandom) == true;

    /// <summary>The quest for one player, whose rewards can change without those of the table.</summary>
    public InfoQuestItem Instantiate()
    {
        var copy = (InfoQuestItem)MemberwiseClone();
        copy.loot = loot?.Clone();
        copy.rewards = rewards?.ConvertAll(r => r.Clone());
        return copy;
    }

    public override string ToString() => $"id={id},quest={quest},target={target},";
}

[XmlRoot("QuestList")]
public class InfoQuestList : List<InfoQuestItem>
{
    public int GetCount() => Count;

    /// <summary>What players may be asked to do. Nobody keeps it: the page and the server read it when they need it.</summary>
    public static bool Init(Action<InfoQuestList> use) => Tables.Load("Data/Define", "Quest", use);
}
