using System.Xml.Serialization;

/// <summary>What makes a mission worth another battle when the campaign is won: the steps of difficulty above the first time.</summary>
[XmlRoot("Difficulty")]
public class ConfigDifficulty : ConfigTable<ConfigDifficulty>
{
    /// <summary>The first one is difficulty 1.</summary>
    [XmlElement("Step")] public Step[] steps = [];

    /// <summary>Those with few or weak enemies.</summary>
    [XmlElement("Mission")] public Extra[] extras = [];

    /// <summary>What makes one mission as hard as the others of its level.</summary>
    public struct Extra
    {
        [XmlAttribute, IsName, AtLeast(1)] public int id;

        /// <summary>Levels that its enemies have more at difficulty 1, and again with each further one.</summary>
        [XmlAttribute, AtMost(30)] public int levels, growth;
    }

    /// <summary>One difficulty, the same for all missions.</summary>
    public class Step
    {
        /// <summary>Every mission has this level then. Ships that are weaker or stronger than their mission stay so.</summary>
        [XmlAttribute] public int level;

        /// <summary>What each victory brings on top of what the mission gives.</summary>
        [XmlElement("Reward")] public InfoReward[] rewards = [];

        /// <summary>What the first victory in each mission brings besides.</summary>
        [XmlElement("First")] public InfoReward[] first = [];
    }

    public int GetExtra(int mission, int difficulty)
    {
        var extra = Array.Find(extras, extra => extra.id == mission);
        return extra.levels + extra.growth * (difficulty - 1);
    }

    public static int GetCount() => _.steps.Length;

    /// <summary>What the first victory in a mission brings besides.</summary>
    public static InfoReward[] GetFirst(int difficulty) => _.steps[difficulty - 1].first;

    /// <summary>What a victory brings. The same may stand there twice.</summary>
    /// <param name="mission">What the mission gives the first time.</param>
    /// <param name="isFirst">It was never won at this difficulty.</param>
    public static InfoReward[] GetRewards(InfoReward[] mission, int difficulty, bool isFirst)
    {
        if (difficulty == 0)
            return mission;
        var step = _.steps[difficulty - 1];
        return [.. mission, .. step.rewards, .. isFirst ? step.first : []];
    }
}
