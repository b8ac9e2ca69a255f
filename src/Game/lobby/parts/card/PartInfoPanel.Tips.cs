// What the card explains when it is touched.
public partial class PartInfoPanel
{
    public Button? buttonHeroTitle, buttonTypeInfo, buttonGenericScore;

    private string category => PartDefine.GetPositionCategory(partData!.name);
    private string categorySign => ConfigInlineIcon.Get("PositionCategory." + category);

    private void AwakeTips()
    {
        buttonHeroTitle.Live()?.onClick += () => Explain.Show(buttonHeroTitle!.rect!, HeroText());
        buttonTypeInfo.Live()?.onClick += () => Explain.Show(buttonTypeInfo!.rect!, KindText());
        buttonGenericScore.Live()?.onClick += () => Explain.ShowAttribute(buttonGenericScore!.rect!, "GenericScore",
            ZTUtils.QualityColor(partData!.genericScoreLevel, partData.quality), ZTUtils.QualityColor($"{partData.genericScore}", partData.quality));
    }

    private string HeroTitle() => VaelLocalization.Format("HeroTitle", "HeroTitleLabel", PartDefine.GetHeroTitleText(partData!.name));

    private string HeroText()
    {
        return $"""
            {InColor(HeroTitle())}
            {VaelLocalization.Get("HeroTitle", "HeroTitleDesc")}

            {VaelLocalization.Format("HeroTitle", "HeroTitleDesc2", InColor(PartDefine.GetHeroTitleText(partData!.name)),
                InColor(VaelLocalization.Get("PositionCategory", category)) + categorySign, VaelLocalization.Get("PositionCategoryDesc", category))}
            """;

        string InColor(string words) => TextUtils.TextColor(words, ConstCommon.GetCategoryColor(category));
    }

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
