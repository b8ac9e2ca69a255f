using System.Xml.Serialization;

/// <summary>One advantage that a contract or a VIP level gives.</summary>
[XmlRoot("Privilege")]
public class InfoPrivilege
{
    [XmlAttribute] public PrivilegeType type;
    [XmlAttribute] public int value;
    [XmlAttribute] public string? valueRemark;
    [XmlAttribute] public int quality = 6;
}
