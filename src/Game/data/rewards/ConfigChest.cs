using System.Xml.Serialization;

/// <summary>One kind of chest and what it may hold.</summary>
[XmlRoot("Chest")]
public class ConfigChest
{
    [XmlAttribute] public string name = "";

    /// <summary>The rule of good luck that opening this chest counts for, and the chest that good luck opens.</summary>
    [XmlAttribute, RefersTo(typeof(ConfigGoodLuckOpenChest))] public string goodLuckUse = "";

    [XmlAttribute, RefersTo(typeof(ConfigChest), isOther = true), RefersTo(typeof(InfoPlayerItem), isOther = true)] public string goodLuckChest = "";

    [XmlElement("Item")] public ConfigChestItem[] items = [];
}

/// <summary>One thing that a chest may hold.</summary>
[XmlRoot("Item")]
public class ConfigChestItem
{
    /// <summary>"Part", "Blueprint", "Money", "Bill", "Reward", or a kind and a name such as "PlayerItem.FuelBox".</summary>
    [XmlAttribute]
    [RefersTo(typeof(InfoPlayerItem), prefix = "PlayerItem."), RefersTo(typeof(InfoPlayerItem), prefix = "ScPlayerItem.")]
    [RefersTo(typeof(InfoPlayerRenown), prefix = "PlayerRenown."), RefersTo(typeof(ConfigPlayerCollectionRandomWildcardKind), prefix = "PlayerCollection.")]
    public string type = "";

    [XmlAttribute] public float prob;

    /// <summary>Only for scripts of one's own.</summary>
    [XmlAttribute] public int showMax = 1, showMin;

    [XmlAttribute] public UnitRarity rarity;
    [XmlAttribute] public int quality = 1;
    [XmlAttribute] public int min, max;

    /// <summary>More money for each level of the player's base.</summary>
    [XmlAttribute] public float addition;

    [XmlAttribute] public int CLevelReq, CLevelMax = -1;

    /// <summary>Kinds of parts with "|" between them; "!" in front means all others.</summary>
    [XmlAttribute] public string partSub = "";

    /// <summary>"Auto", "Random" or "Fix".</summary>
    [XmlAttribute] public string partGen = "Auto";

    [XmlAttribute] public SimMode simMode;
    [XmlAttribute] public string subclass = "";
    [XmlAttribute] public int playerBaseLevelReq;
    [XmlAttribute] public int align = 1;

    [XmlElement("Reward"), IsNeeded(when = nameof(isReward))] public InfoReward? reward;
    [XmlElement("Pool")] public ConfigChestPool? pool;

    public bool isReward => type == "Reward" && pool is null;

    /// <summary>For a player of this level.</summary>
    public bool IsOpenAt(int level) => level >= CLevelReq && (CLevelMax < 0 || level <= CLevelMax) && level >= playerBaseLevelReq;

    /// <summary>An amount by chance, cut down to the item's own step or else to the given one.</summary>
    public int RandomValue(int alignDefault = 0) =>
        VaelGrowthFormulaCalc.Align(VaelRandom.Range(min, max + 1), align >= 1 ? align : alignDefault);
}

/// <summary>Rewards of which a chest item picks some.</summary>
[XmlRoot("Pool")]
public class ConfigChestPool
{
    [XmlElement("Weight")] public VaelXmlParam[] param = [];
    [XmlElement("Reward")] public InfoReward[] rewards = [];
}

/// <summary>A rule by which many opened chests lead to a better one.</summary>
[XmlRoot("ChestGoodLuck")]
public class ConfigGoodLuckOpenChest
{
    [XmlAttribute] public string name = "";

    /// <summary>From so many points on there is a chance, in percent, which grows by the step with each further one.</summary>
    [XmlAttribute] public int point;

    [XmlAttribute] public float prob;
    [XmlAttribute] public int step;

    /// <summary>What is left of the points after good luck.</summary>
    [XmlAttribute] public float reduceScale = 0.5f;

    /// <summary>Only for scripts of one's own.</summary>
    [XmlAttribute] public float cdHourMin = 12, cdHourMax = 14;

    /// <summary>Where the points of a player are kept. Only the server sets it.</summary>
    [XmlAttribute, RefersTo(typeof(InfoPlayerState)), IsNeeded] public string playerState = "";

    /// <summary>That the next chest is a better one, in percent.</summary>
    public float GetChance(int points) => points < point ? 0 : Math.Min(100, prob + step * (points - point));
}
