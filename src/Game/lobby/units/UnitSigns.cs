/// <summary>What a unit is good for, as a sign. A touch explains it, and what its makers had in mind.</summary>
public class ZT2GenericInfo_CategoryIcon : EngineComponent
{
    internal const string OfUnits = "PositionCategoryMainDesc";

    /// <summary>That of this object where a template names none.</summary>
    public Image? icon { get => field.Live() ?? Get<Image>(); set; }

    private string _category = "";

    /// <summary>Of a ship.</summary>
    private string _hull = "";

    public override void Awake() => Get<Button>()?.onClick += () =>
        Explain.Show(rect!, $"{Describe(_category, OfUnits)}\n\n{(_hull == "" ? "" : ZT2GenericSource.AssembleUnitDesc(_hull))}".Trim());

    public void MC_Show(ZT2GenericSource? source)
    {
        if (source is null or { isEmpty: true })
            Show("", "");
        else
            Show(source.positionCategory, source.type == GenericType.SimpleUnit ? "" : source.genericName);
    }

    public void MC_Show(AssembleUnit ship) => Show(PartDefine.GetPositionCategory(ship.rootPart!.name), ship.rootPart.name);

    /// <param name="words">What is said of parts, or <see cref="OfUnits"/>.</param>
    internal static string Describe(string category, string words = "PositionCategoryDesc") => category == "" ? ""
        : TextUtils.TextColor(VaelLocalization.Get("PositionCategory", category), ConstCommon.GetCategoryColor(category))
            + $"\n{VaelLocalization.GetEmptyIfNull(words, category)}";

    private void Show(string category, string hull)
    {
        _category = category;
        _hull = hull;
        if (icon.Live() is not { } sign)
            return;
        sign.sprite = category == "" ? null : IconCacheManager.GetIcon("GUI/CommonIcon", "CategoryPositionIcon/" + category);
        sign.enabled = sign.sprite != null;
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
    /// <summary>That of this object where a template names none.</summary>
    public Image? icon { get => field.Live() ?? Get<Image>(); set; }

    /// <summary>Where it is needless to say that ships are great.</summary>
    public bool isOnlyForCraft;

    private string _type = "";

    public override void Awake() => Get<Button>()?.onClick += () => Explain.Show(rect!, VaelLocalization.GetCore("DefenceType", _type));

    public void MC_Show(ZT2GenericSource? source)
    {
        if (source is null or { isEmpty: true })
            icon.Live()?.enabled = false;
        else if (source.type == GenericType.SimpleUnit)
            Show(SimpleUnitDefine.GetDefenceType(source.name));
        else
            ShowShip();
    }

    public void MC_Show(AssembleUnit ship) => ShowShip();

    private void ShowShip()
    {
        Show(DefenceType.Super);
        icon.Live()?.enabled = !isOnlyForCraft;
    }

    private void Show(DefenceType type)
    {
        _type = $"{type}";
        icon.Live()?.enabled = true;
        icon.Live()?.sprite = Icons.Common("UnitType/" + _type);
    }
}
