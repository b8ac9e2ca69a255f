// What a part is called, and what it costs.
public partial class DataPart
{
    public string nameText => isValid ? PartDefine.GetNameText(name) : VaelLocalization.Get("UnknownPartName");
    public string nameTextWithoutHeroTitle => nameText;
    public string descText => isValid ? PartDefine.GetDescText(name) : VaelLocalization.Get("UnknownPartDesc");

    public string partSubAdvanceText => PartDefine.GetSubNameText(name);
    public string partSubAdvanceShortText => VaelLocalization.Get("PartSubAdvanceShort", kindKey);

    public string partPositionFlagText => type == PartType.MainFrame
        ? VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "MainFrameSubMark", name)
        : string.Join(' ', PartDefine.GetPositionFlag(name)
            .Select(flag => VaelLocalization.GetEmptyIfNull(VaelLocalization.Common, "PartPositionFlag", flag)).Where(text => text != ""));

    public string partPositionCategoryText => VaelLocalization.Get("PartPositionCategory", PartDefine.GetPositionCategory(name));

    private string kindKey => PartDefine.GetSub2(name) is { Length: > 0 } sub2 ? $"{sub}.{sub2}" : $"{sub}";

    /// <summary>Empty for a part that belongs to no set.</summary>
    public string GetSetName() => InfoPartSet.GetWithPartName(name)?.name ?? "";

    /// <param name="level">The level to start from; the part's own when it is below 1.</param>
    public int GetLevelUpMoneyCost(int level = -1) => ConfigPartPrice.GetPartLevelUpMoneyCost(this, level);

    public int GetSellMoney() => ConfigPartPrice.GetPartSellMoney(this);
}
