using System.Xml.Serialization;

/// <summary>When contracts can be signed again, and what each VIP level takes.</summary>
[XmlRoot("TopUp")]
public class ConfigTopUp : ConfigTable<ConfigTopUp>
{
    /// <summary>So many days before its end a contract can be signed again.</summary>
    public int ContractExtensionAdvanceDay;

    [XmlArrayItem("Level")] public int[] VipLevelRequire;
}
