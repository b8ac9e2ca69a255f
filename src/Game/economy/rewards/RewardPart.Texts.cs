public partial class RewardPart
{
    public override string nameText => !isValid ? VaelLocalization.Get("UnknownPartName")
        : name != "" || mode != RewardPartMode.Random ? PartDefine.GetNameText(name)
        : randomSub == PartSub._Error ? VaelLocalization.Get("Part")
        : VaelLocalization.Get("PartSub", $"{randomSub}");

    public override string nameWithAmount => nameText;
    public override string shortDesc => nameText;
    public override string descInlineIcon => nameText;
    public override string shortDescForDouble => nameText;

    public override string longDesc
    {
        get
        {
            if (!isValid)
                return VaelLocalization.Get("UnknownPartDesc");
            var head = TextUtils.TextColor(nameText, qualityColor) + "\n";
            return name == "" ? head : $"{head}{TextUtils.TextSize(PartDefine.GetSubNameText(name), TextUtils.SmallFontSize)}\n{PartDefine.GetDescText(name)}";
        }
    }

    public override string toSimpleString => mode switch
    {
        RewardPartMode.Random => $"{mode}|{quality}|{name}|{cLevel}",
        RewardPartMode.Fix => $"{mode}|{name}|{star}",
        RewardPartMode.Template => $"{mode}{name}",
        _ => $"{mode}",
    };

    public override JsonNode ToJsonObject(bool shortName = false)
    {
        var json = new JsonNode
        {
            [shortName ? "c" : "clazz"] = $"{clazz}",
            [shortName ? "q" : "quality"] = quality,
            [shortName ? "n" : "name"] = name,
            [shortName ? "pm" : "partMode"] = $"{mode}",
        };
        if (star > 0)
            json[shortName ? "ps" : "partStar"] = star;
        if (fromData is not null)
            json[shortName ? "pd" : "partData"] = ToJson(fromData, shortName);
        if (templateName != "")
            json[shortName ? "pt" : "partTemplate"] = templateName;
        if (mode == RewardPartMode.Random)
            json[shortName ? "pc" : "partCLevel"] = cLevel;
        return WithRandomIndex(json, shortName);
    }

    // Each affix has a field of its own here; in lists of parts they are one text.
    private static JsonNode ToJson(InfoPartData part, bool shortName)
    {
        var json = new JsonNode
        {
            [shortName ? "n" : "name"] = part.name,
            [shortName ? "q" : "quality"] = part.quality,
            [shortName ? "i" : "id"] = part.ilvl,
            [shortName ? "l" : "level"] = part.level,
            [shortName ? "s" : "star"] = part.star,
        };
        foreach (var (i, affix) in part.affixes.Index())
            if (!string.IsNullOrEmpty(affix))
                json[$"a{i + 1}"] = affix;
        return json;
    }
}
