public partial class ConsumePart
{
    private const string CommonIcons = "GUI/CommonIcon";

    public override string nameText => desc;
    public override string shortDesc => desc;
    public override string descInlineIcon => desc;
    public override string longDesc => desc;

    public override string desc
    {
        get
        {
            var qualityName = quality < 0 ? "" : VaelLocalization.Get("Quality", $"i{quality}");
            var kindName = subType == PartSub._Error ? "" : VaelLocalization.Get("PartSub", $"{subType}");
            var text = name != "" ? PartDefine.GetNameText(name)
                : qualityName != "" && kindName != "" ? VaelLocalization.FormatDefault("KindAndQuality", kindName, qualityName)
                : kindName + qualityName;
            return TextUtils.TextColor(star > 0 ? $"{text} +{star}" : text, qualityColor);
        }
    }

    public override string stateText =>
        isPicked ? nameText : VaelLocalization.Get(hasPickable ? "ConsumePickable" : "ConsumeNoSuitable") + "\n" + nameText;

    public override string checkFailMsg => VaelLocalization.FormatScene("Msg", hasPickable ? "PartNotChosen" : "PartNoEnough", desc);

    /// <summary>Finds the picture: of the chosen part, or of what is asked for.</summary>
    public void _GenInfo() => image = (picked?.name ?? name) is { Length: > 0 } part
        ? TableIcons.First("GUI/PartIcon", PartDefine.GetIcon(part))
        : TableIcons.First(CommonIcons, subType == PartSub._Error ? "Part" : $"PartSubType/{subType}");

    public override JsonNode ToJsonObject(bool shortName = false)
    {
        var json = new JsonNode
        {
            [shortName ? "c" : "clazz"] = $"{clazz}",
            [shortName ? "q" : "quality"] = quality,
            [shortName ? "n" : "name"] = name,
        };
        if (star > 0)
            json[shortName ? "ps" : "partStar"] = star;
        return WithRandomIndex(json, shortName);
    }
}
