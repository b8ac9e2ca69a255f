using System.Xml.Serialization;

/// <summary>The seats of pilots on each type of unit, and what pilots cost.</summary>
[XmlRoot("Driver")]
public class ConfigDriver : ConfigTable<ConfigDriver>
{
    public int InstallSlotCount;

    // By quality.
    [XmlArrayItem("Quality")] public float[] ValueFactor;

    [XmlArrayItem("Quality")] public VaelXmlProb<int>[] QualityProb;

    /// <summary>A seat of level n multiplies its pilot's value by 1 + (n - 1) x this.</summary>
    public float SlotLevelUpAttrAdd;

    // By seat.
    [XmlArrayItem("Slot")] public AmountChange[] SlotUnlockCost;
    [XmlArrayItem("Slot")] public int[] SlotUnlockLevelRequire;

    public AmountChangeList CreateRandomCost;
    public AmountGrowthList LevelUpCost;
    public AmountChange UninstallCost;

    [XmlIgnore] public VaelWeightEvent<int> weQualityProb = new();

    public static int RandomGet_Quality() => _.weQualityProb.Get();

    /// <summary>The level of the player's base from which a seat can be had.</summary>
    public static int OpensAt(int seat) => Math.Max(_.SlotUnlockLevelRequire.ElementAtOrDefault(seat), ConfigMisc._.DriverUpOpenLevelCondition);

    protected override void OnLoaded() => weQualityProb = VaelXmlProb<int>.CreateWeightEvent(QualityProb);
}
