/// <summary>What a unit is good for, as a sign. A touch explains it, and what its makers had in mind.</summary>
public class ZT2GenericInfo_CategoryIcon : EngineComponent
{
    public Image icon;

    private ZT2GenericSource? _source;

    private string category => _source is null or { isEmpty: true } ? "" : _source.positionCategory;

    public override void Awake() => Get<Button>()?.onClick += () => Explain.Show(rect!, Words());

    public void MC_Show(ZT2GenericSource? source)
    {
        _source = source;
        icon.sprite = category == "" ? null : IconCacheManager.GetIcon("GUI/CommonIcon", "CategoryPositionIcon/" + category);
        icon.enabled = icon.sprite != null;
    }

    internal static string Describe(string category) => category == "" ? ""
        : $"{TextUtils.TextColor(VaelLocalization.Get("PositionCategory", category), ConstCommon.GetCategoryColor(category))}\n{VaelLocalization.Get("PositionCategoryDesc", category)}";

    private string Words()
    {
        var story = _source is null or { type: GenericType.SimpleUnit } ? "" : ZT2GenericSource.AssembleUnitDesc(_source.genericName);
        return $"{Describe(category)}\n\n{story}".Trim();
    }
}

/// <summary>What a unit is good for, in words, with what is special about the unit.</summary>
public class ZT2GenericInfo_CategoryText : EngineComponent
{
    public void MC_Show(ZT2GenericSource? source)
    {
        if (source is null or { isEmpty: true })
            Get<Text>()!.text = "";
        else
            Write(source.positionCategory, VaelLocalization.Get("UnitCategoryMain", source.positionCategory), source.type == GenericType.SimpleUnit
                ? VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "UnitSubMark", source.name)
                : ZT2GenericSource.AssembleUnitSubMark(source.genericName));
    }

    public void MC_Show(AssembleUnit ship)
    {
        var hull = ship.rootPart!.dataPart!;
        Write(PartDefine.GetPositionCategory(hull.name), hull.partPositionCategoryText, hull.partPositionFlagText);
    }

    private void Write(string category, string words, string mark)
    {
        var text = Get<Text>()!;
        text.text = $"{words} {mark}".TrimEnd();
        text.color = ConstCommon.GetCategoryColor(category);
    }
}

/// <summary>How great a unit is, as a sign: some weapons hurt one class more than another.</summary>
public class ZT2GenericInfo_TypeIcon : EngineComponent
{
    public Image icon;

    /// <summary>Where it is needless to say that ships are great.</summary>
    public bool isOnlyForCraft;

    private string _type = "";

    public override void Awake() => Get<Button>()?.onClick += () => Explain.Show(rect!, VaelLocalization.GetCore("DefenceType", _type));

    public void MC_Show(ZT2GenericSource? source)
    {
        icon.enabled = source is { isEmpty: false } && (source.type == GenericType.SimpleUnit || !isOnlyForCraft);
        if (!icon.enabled)
            return;
        _type = $"{(source!.type == GenericType.SimpleUnit ? SimpleUnitDefine.GetDefenceType(source.name) : DefenceType.Super)}";
        icon.sprite = Icons.Common("UnitType/" + _type);
    }
}
