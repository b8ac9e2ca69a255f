using System.Xml.Serialization;

/// <summary>What a place in a ranking gives.</summary>
public class InfoRankReward
{
    [XmlAttribute] public int rank;
    [XmlElement("Reward")] public InfoReward[]? rewards;
}

[XmlRoot("RankRewardList")]
public class InfoRankRewardList : List<InfoRankReward>
{
    public int GetCount() => Count;
}
