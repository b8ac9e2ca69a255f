// What is known of a unit. The first group never builds it, the second one does.
public partial class ZT2GenericSource
{
    private DataCustomUnit? customData => player?.customUnits?.Get(id);

    /// <summary>The enemy has all that are defined.</summary>
    private DataPrefabUnit? prefabData => player?.playerType == PlayerType.Computer
        ? player.prefabUnits.GetOrCreate(player, name, prefabLevel, prefabStar) : player?.prefabUnits.Get(name);

    public DataGenericUnitEx? genericUnitData => type == GenericType.SimpleUnit ? player?.units?.Get(name) : null;
    public InfoGenericUnitResearch? research => type == GenericType.SimpleUnit ? InfoGenericUnitResearch.Get(name, false) : null;

    private DataAssembleUnit? design => type switch
    {
        GenericType.CustomUnit => customData,
        GenericType.PrefabUnit => prefabData,
        _ => null,
    };

    /// <summary>Its kind: that of a craft, or the hull of a ship.</summary>
    public string genericName => type switch
    {
        GenericType.SimpleUnit => name,
        GenericType.CustomUnit => customData?.GetMainFrameName() ?? "",
        GenericType.PrefabUnit => prefabData?.GetMainFrameName() ?? PrefabUnitDefine.GetMainFrameName(name),
        _ => "",
    };

    public string unitNameText => genericName == "" ? ""
        : type == GenericType.SimpleUnit ? SimpleUnitDefine.GetNameText(name) : PartDefine.GetAssembleUnitNameText(genericName);

    /// <summary>Its own name, where it has one.</summary>
    public string unitAgentNameText => type switch
    {
        GenericType.SimpleUnit => First(Core("UnitAgent", name), unitNameText),
        GenericType.CustomUnit => ShipNames.Of(genericName, customData?.nickName ?? ""),
        GenericType.PrefabUnit =>
            First(Core("PrefabUnit", name),
                First(PartDefine.GetPrefabUnitAgentNameText(genericName), PartDefine.GetCustomUnitDefaultAgentNameText(genericName))),
        _ => "",
    };

    public string positionCategory => type == GenericType.SimpleUnit ? SimpleUnitDefine.GetPositionCategory(name) : PartDefine.GetPositionCategory(genericName);
    public int levelBase => type == GenericType.SimpleUnit ? genericUnitData?.level ?? 1 : design?.GetLevel() ?? 1;
    public int score => type == GenericType.SimpleUnit ? genericUnitData?.GetScore() ?? 0 : design?.GetScore() ?? 0;

    /// <summary>-1 for ships, which need none.</summary>
    public int blueprintCount => type == GenericType.SimpleUnit ? genericUnitData?.blueprint ?? 0 : -1;

    public int levelUpMoneyCost => GetLevelUpMoneyCost(levelBase);

    // These build it.
    public int level => mainPart.Live()?.level ?? 0;
    public int levelAdd => mainPart.Live()?.levelAdd ?? 0;
    public int starBase => type == GenericType.SimpleUnit ? genericUnitData?.star ?? 0 : mainPart.Live()?.star ?? 0;
    public string levelWithAddInfo => mainPart.Live() is { } part ? AttributeValueFmt.Int(part.level, part.levelAdd) : "";

    private Part? mainPart => _isBroken || unit.Live() is not { } built ? null : built is AssembleUnit ship ? ship.rootPart : built.Get<Part>();

    public int GetLevelUpMoneyCost(int level) => research is { } kind ? ConfigPrice.GetUnitLevelUpMoneyCost(level, kind.levelCostFactor) : 0;

    /// <summary>The strongest first.</summary>
    public static int SortOp(ZT2GenericSource a, ZT2GenericSource b) =>
        a.score != b.score ? b.score.CompareTo(a.score) : Sort(a).CompareTo(Sort(b));

    /// <summary>What is special about a hull, as its own word; may be empty.</summary>
    public static string AssembleUnitSubMark(string mfName) => Core("MainFrameSubMark", mfName);

    public static string AssembleUnitSubMarkTextDesc(string mfName) =>
        AssembleUnitSubMark(mfName) is { Length: > 0 } mark ? VaelLocalization.FormatDefault("DefinitionHelpTextFormat", mark) : "";

    public static string AssembleUnitDesc(string mfName) =>
        string.Join('\n', new[] { AssembleUnitSubMarkTextDesc(mfName), Core("MainFrameDesc", mfName) }.Where(line => line != ""));

    private static float Sort(ZT2GenericSource source) => InfoGenericUnitResearch.Get(source.name)?.sort ?? 0;
    private static string Core(string type, string key) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, type, key);
    private static string First(string text, string otherwise) => text != "" ? text : otherwise;
}
