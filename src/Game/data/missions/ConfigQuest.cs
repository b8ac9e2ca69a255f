using System.Xml.Serialization;

/// <summary>The quests that each day and week bring, and their rewards.</summary>
[XmlRoot("Quest")]
public class ConfigQuest : ConfigTable<ConfigQuest>
{
    public VaelXmlField<int> RandomQuestCount, WeekQuestCount;
    public VaelXmlValueGrowthRangeInt RandomQuestPlayerBaseExpReward, RandomQuestMoneyReward;

    [XmlArrayItem("Quality")] public VaelXmlProb<int>[] RandomQuestBlueprintRewardQualityProb, RandomQuestPartRewardQualityProb;

    [XmlIgnore] public VaelWeightEvent<int> weRandomPartRewardQuality = new(), weRandomBlueprintRewardQuality = new();

    public static int RandomGet_PartDropQuality() => _.weRandomPartRewardQuality.Get();
    public static int RandomGet_BlueprintDropQuality() => _.weRandomBlueprintRewardQuality.Get();

    protected override void OnLoaded()
    {
        weRandomPartRewardQuality = VaelXmlProb<int>.CreateWeightEvent(RandomQuestPartRewardQualityProb);
        weRandomBlueprintRewardQuality = VaelXmlProb<int>.CreateWeightEvent(RandomQuestBlueprintRewardQualityProb);
    }
}
