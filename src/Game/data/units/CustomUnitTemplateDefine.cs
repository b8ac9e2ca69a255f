/// <summary>Ships that players are given: a file for each in Data/Define/CustomUnitTemplate.</summary>
public class CustomUnitTemplateDefine
{
    private static Dictionary<string, UnitPlan> _templates = [];

    public static bool Init()
    {
        _templates = [];
        return Tables.LoadAllDocs<CustomUnitTemplateDefine>("Data/Define/CustomUnitTemplate", (name, document) => _templates.Add(name, new UnitPlan(document) { isForPlayers = true }));
    }

    /// <summary>Null for an unknown ship, and for one without a hull that exists.</summary>
    public static UnitPlan? GetPlan(string name) =>
        _templates.GetValueOrDefault(name) is { } plan && PartDefine.Exists(plan.mainFrameName) ? plan : null;

    public static string GetMainFrameName(string name) => _templates.GetValueOrDefault(name)?.mainFrameName ?? "";

    public static string GetNameText(string name) =>
        GetMainFrameName(name) is { Length: > 0 } hull ? VaelLocalization.Format("Default", "RewardCustomUnitNameTextFormat", AgentOf(hull)) : "";

    /// <summary>The ship with all its parts, a line each.</summary>
    public static string GetDescText(string name)
    {
        if (GetMainFrameName(name) is not { Length: > 0 } hull)
            return "";
        var frame = QColor(VaelLocalization.GetCore("MainFrame", hull), PartDefine.GetQuality(hull, out _));
        var lines = _templates[name].places.Where(p => !p.isRoot).Select(TextOf).OfType<string>();
        return VaelLocalization.Format("Default", "RewardCustomUnitDescTextFormat", AgentOf(hull), frame, string.Join('\n', lines));
    }

    /// <summary>The hull alone, in no list. Null where there is none.</summary>
    public static DataPart? CreateMainFrameData(string name)
    {
        if (_templates.GetValueOrDefault(name)?.root is not { } root)
            return null;
        var part = root.fromTemplate ? InfoPartTemplate.CreatePartData(root.name) : PartCreate.CreatePart_Fix(root.name);
        if (part is null)
            Warn("part is invalid,create fail", root);
        else if (!root.fromTemplate)
            part.level = root.level;
        return part;
    }

    /// <summary>
    /// Gives the ship and its parts to a player, the signed-in one unless told otherwise,
    /// without the parts that do not exist. Null where <see cref="GetPlan"/> has none.
    /// </summary>
    public static DataCustomUnit? CreateUnit(string name, out List<DataPart>? newParts, IPlayerHoldings? player = null)
    {
        newParts = null;
        player ??= SignedInPlayer.inst;
        if (GetPlan(name) is not { } plan)
            return null;

        newParts = [];
        var unit = new DataCustomUnit(player.parts) { nickName = AgentOf(plan.mainFrameName) };
        player.customUnits.AddInList(unit);
        foreach (var place in plan.places)
            if (place.CreatePart(player) is { } part)
            {
                // Not by chance: the ship that comes is the one that was on sale.
                if (!place.fromTemplate && part.ilvl > 0)
                    part.ilvl = ConfigPartRandom.IlvlMiddle(part.quality);
                newParts.Add(part);
                place.Install(part, unit, unit.id);
            }
            else
                Warn("part is invalid,create fail", place);
        return unit;
    }

    /// <summary>In the colour of a quality.</summary>
    public static string QColor(string text, int quality)
    {
        var colors = ConstCommon.partQualityColors;
        // Parts that get their quality later are shown plain.
        return TextUtils.TextColor(text, quality >= 0 && quality < colors.Length ? colors[quality] : ConstCommon.normalQualityColor);
    }

    private static string AgentOf(string hull) => VaelLocalization.GetCore("MainFrameDefaultUnitAgent", hull);

    private static string? TextOf(UnitPlan.Place place)
    {
        var template = place.fromTemplate ? InfoPartTemplate.Get(place.name) : null;
        var part = PartDefine.GetItem(place.partName);
        if (part is null)
        {
            Warn(place.fromTemplate ? "part(design) is invalid,get info fail" : "part is invalid,get info fail", place);
            return null;
        }

        var text = $"{VaelLocalization.GetCore($"{part.partType}", part.name)}({VaelLocalization.Get("PartSub", $"{part.partSub}")})";
        return QColor(text, template?.quality ?? part.quality);
    }

    private static void Warn(string what, UnitPlan.Place place) => VaelLog.Warning($"CustomUnitTemplateDefine：{what}:{place.name}");
}
