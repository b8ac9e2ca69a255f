using System.Xml.Serialization;

/// <summary>What a place in a ranking gives.</summary>
public class InfoRankReward
{
    [XmlAttribute, IsName, AtLeast(1)] public int rank;
    [XmlElement("Reward")] public InfoReward[]? rewards;
}

[XmlRoot("RankRewardList")]
public class InfoRankRewardList : List<InfoRankReward>
{
    public int GetCount() => Count;

    /// <summary>What the places of the arena are worth each week.</summary>
    public static bool Init(Action<InfoRankRewardList> use) => Tables.Load("Data/Define", "RankReward", use);
}
