/// <summary>What a ship can do away from battle, summed up from its parts.</summary>
public class SimMainInfo
{
    private const int Most = 64000000;

    // The characteristics and what heroes give stand in this order too; parts have only the first seven.
    private static readonly string[] _keys = ["Mine", "Prospect", "Trade", "Storage", "Negotiate", "Maraud", "Garrison", "Manage", "Product", "Personnel"];

    private readonly PartAttributeInt[] _sum = [.. _keys.Select(key => new PartAttributeInt("", key, Most))];

    public void Clear() => Array.ForEach(_sum, static v => v.Clear());

    public void LoadChar(Part part)
    {
        for (var i = 0; i < _sum.Length; i++)
            _sum[i].LoadChar(part, CharType.MineAdd + i);
    }

    public void Add(SimSubInfo part, bool isMainPart)
    {
        for (var i = 0; i < part.all.Length; i++)
            _sum[i].Add(part.all[i], isMainPart);
    }

    public void Apply(Unit unit)
    {
        for (var i = 0; i < _sum.Length; i++)
        {
            if (unit.statPoint is { } heroes)
                _sum[i].LoadSp(heroes, StatGainType.Mine + i);
            _sum[i].SumChar();
        }

        var attr = unit.simAttr ??= new UnitSimAttr();
        attr.mine = _sum[0].total;
        attr.prospect = _sum[1].total;
        attr.trade = _sum[2].total;
        attr.storage = _sum[3].total;
        attr.negotiate = _sum[4].total;
        attr.maraud = _sum[5].total;
        attr.garrison = _sum[6].total;
        attr.manage = _sum[7].total;
        attr.product = _sum[8].total;
        attr.personnel = _sum[9].total;
    }

    public void ToInfoText(PartShowContentCollector collector)
    {
        foreach (var value in _sum.Where(static v => v.isWorthShowing))
            if (value.descKey is "Manage" or "Product" or "Personnel")
                collector.AddScene(value, PartShowContentCollector.ShowScene_SimBaseManage, PartShowContentCollector.ShowLevel_Low_AllAttr);
            else
                collector.Add(value, value.descKey == "Storage"
                    ? PartShowContentCollector.ShowLevel_High_MinAttr
                    : PartShowContentCollector.ShowLevel_Low_AllAttr);
        if (collector.partOrSimpleUnit && collector.part.Live() is { } hull && PartDefine.GetMilitarySupplyCost(hull.name, hull.level) is > 0 and var cost)
        {
            var tons = VaelLocalization.FormatUI("Arena", "Tons", AttributeValueFmt.Float(cost / 100f));
            collector.Add(new PartAttributeText("MilitarySupplyCost", tons), PartShowContentCollector.ShowLevel_Low_AllAttr);
        }
    }
}

/// <summary>What one part gives to the work of its ship away from battle.</summary>
public class SimSubInfo
{
    private const int Most = 64000000;

    [Value] public readonly PartAttributeInt mine = new("mine", "Mine", Most), prospect = new("prospect", "Prospect", Most);

    /// <summary>Traders smelt what they buy.</summary>
    [Value] public readonly PartAttributeInt trade = new("smelt", "Smelt", Most);

    [Value] public readonly PartAttributeInt storage = new("storage", "Storage", Most), negotiate = new("negotiate", "Negotiate", Most);
    [Value] public readonly PartAttributeInt maraud = new("maraud", "Maraud", Most), garrison = new("garrison", "Garrison", Most);

    /// <summary>Of the part alone.</summary>
    public void ToInfoText(PartShowContentCollector collector)
    {
        foreach (var value in (PartAttributeInt[])[mine, trade, storage, maraud])
            if (value.isWorthShowing)
                collector.Add(value, PartShowContentCollector.ShowLevel_Middle_LessAttr);
    }

    internal PartAttributeInt[] all => field ??= [mine, prospect, trade, storage, negotiate, maraud, garrison];
}
