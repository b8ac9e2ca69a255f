using System.Xml.Serialization;

/// <summary>Rewards for whatever a script runs, with free values that say when they are due.</summary>
[XmlRoot("CommonReward")]
public class InfoCommonReward
{
    [XmlAttribute] public int id, id2, number, number2, paramInt, paramFloat;
    [XmlAttribute] public string name = "", target = "";
    [XmlAttribute] public string? type, paramStr, data, data2;
    [XmlAttribute] public float sort, value, value2;
    [XmlAttribute] public bool enable = true;
    [XmlElement("Reward"), IsNeeded] public InfoReward[] rewards = [];
}

[XmlRoot("CommonRewardList")]
public class InfoCommonRewardList : List<InfoCommonReward>
{
    public int GetCount() => Count;
}
