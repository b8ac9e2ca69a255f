// What the card explains when it is touched.
public partial class PartInfoPanel
{
    public Button? buttonHeroTitle, buttonTypeInfo, buttonGenericScore;

    private string category => PartDefine.GetPositionCategory(partData!.name);

    private void AwakeTips()
    {
        buttonHeroTitle.Live()?.onClick += () => Explain.Show(buttonHeroTitle!.rect!, HeroText());
        buttonTypeInfo.Live()?.onClick += () => Explain.Show(buttonTypeInfo!.rect!, KindText());
        buttonGenericScore.Live()?.onClick += () => Explain.ShowAttribute(buttonGenericScore!.rect!, "GenericScore",
            ZTUtils.QualityColor(partData!.genericScoreLevel, partData.quality), ZTUtils.QualityColor($"{partData.genericScore}", partData.quality));
    }

    private string HeroTitle() => VaelLocalization.Format("HeroTitle", "HeroTitleLabel", PartDefine.GetHeroTitleText(partData!.name));

    private string HeroText() => $"""
        {AttributeValueFmt.Highlight2(HeroTitle())}
        {VaelLocalization.Get("HeroTitle", "HeroTitleDesc")}

        {VaelLocalization.Format("HeroTitle", "HeroTitleDesc2", AttributeValueFmt.Highlight2(PartDefine.GetHeroTitleText(partData!.name)),
            AttributeValueFmt.Highlight2(VaelLocalization.Get("PositionCategory", category)), VaelLocalization.Get("PositionCategoryDesc", category))}
        """;

    private string KindText()
    {
        List<string> lines = [$"{Label("Quality")} {ZTUtils.QualityTextColor(partData!.quality)}", $"{Label("PartSub")} {partData.partSubAdvanceText}"];
        if (partData.partPositionFlagText is { Length: > 0 } flags)
            lines.Add($"{Label("PartCategory")} {flags}");
        if (partData.descText is { Length: > 0 } story)
            lines.Add($"\n{Label("Backstory")}\n{story}");
        return string.Join('\n', lines).Trim();

        static string Label(string key) => AttributeValueFmt.Highlight2(VaelLocalization.Get(key));
    }
}
