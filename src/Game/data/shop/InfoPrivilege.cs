using System.Xml.Serialization;

/// <summary>One advantage that a contract or a VIP level gives.</summary>
[XmlRoot("Privilege")]
public class InfoPrivilege
{
    [XmlAttribute, HasAsset(typeof(Sprite), "GUI/CommonIcon/PrivilegeType"), HasText("PrivilegeTypeName"), HasText("PrivilegeTypeDesc")]
    public PrivilegeType type;
    [XmlAttribute] public int value;

    /// <summary>"Quality" where the value is one, "Hide" where it means nothing to players.</summary>
    [XmlAttribute] public string? valueRemark;

    [XmlAttribute] public int quality = 6;

    public string descText => Fill(VaelLocalization.GetNullIfNull(VaelLocalization.Common, "PrivilegeTypeDesc", $"{type}_{value}")
        ?? VaelLocalization.GetCommon("PrivilegeTypeDesc", $"{type}"));

    public string nameText => Fill(VaelLocalization.GetCommon("PrivilegeTypeName", $"{type}"));
    public Sprite? image => TableIcons.First("GUI/CommonIcon/PrivilegeType", $"{type}");
    public string amountStr => value < 1 || valueRemark is not (null or "" or "Number") ? "" : $"{value}";

    private string Fill(string text) => VaelStringFormat.FormatOrPlain(text, valueRemark == "Quality" ? ZTUtils.QualityTextColor(value) : value);
}
