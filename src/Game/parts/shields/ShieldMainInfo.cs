using System.Xml;

/// <summary>The shield of a ship, summed up from its parts.</summary>
public class ShieldMainInfo
{
    /// <summary>Some part raises one.</summary>
    public bool shieldEnable;

    // Where it stands.
    public float shieldRadiusX, shieldRadiusY, shieldOffsetX, shieldOffsetY;

    // As the definition has it; what that leaves out follows from the hull.
    [Value("shieldRadiusX")] public float givenRadiusX;
    [Value("shieldRadiusY")] public float givenRadiusY;
    [Value("shieldOffsetX")] public float givenOffsetX;
    [Value("shieldOffsetY")] public float givenOffsetY;

    private readonly ShieldSubInfo _sum = new();
    private Part? _generator;

    public int hp => shieldEnable ? _sum.shieldHp.total : 0;
    public int defence => shieldEnable ? _sum.shieldDefence.total : 0;
    public int rps => shieldEnable ? _sum.shieldRps.total : 0;

    public void LoadMainFrameInfo(XmlElement mainFrameInfo) => Values.Fill(this, mainFrameInfo);

    public void AdjustInfoFromMainFrameModel(Unit unit)
    {
        if (!unit.hideFlagMoveEnable || unit.model == null)
            return;
        var (hull, scale) = (unit.mainFrame, unit.model.transform.localScale.X);
        var radius = unit.boundRadius + scale * hull.shieldBoundExtend;
        var offset = hull.shieldCenterOffset * scale;
        (shieldRadiusX, shieldRadiusY) = (givenRadiusX > 0 ? givenRadiusX : radius, givenRadiusY > 0 ? givenRadiusY : radius);
        (shieldOffsetX, shieldOffsetY) = (givenOffsetX != 0 ? givenOffsetX : offset.X, givenOffsetY != 0 ? givenOffsetY : offset.Y);
    }

    public void Clear()
    {
        shieldEnable = false;
        _sum.Clear();
    }

    /// <summary>Of the part that raises the shield.</summary>
    public void LoadChar(Part? part)
    {
        _generator = part;
        if (part == null)
            return;
        _sum.shieldHp.LoadChar(part, CharType.ShieldHpAdd, CharType.ShieldHpAddPercent);
        _sum.shieldDefence.LoadChar(part, CharType.ShieldDefenceAdd, CharType.ShieldDefenceAddPercent);
        _sum.shieldRps.LoadChar(part, CharType.ShieldRpsAdd, ofMost: CharType.ShieldRpsAddMaxPercent);
    }

    public void Add(ShieldSubInfo part, bool isMainPart) => _sum.Add(part, isMainPart);

    /// <param name="unit">None for a generator that is only shown.</param>
    public void Apply(Shield? shield, Unit? unit)
    {
        if (unit.Live()?.statPoint is { } heroes)
            _sum.LoadSp(heroes);
        _sum.SumChar();
        if (shield == null)
            return;
        shield.hp = hp;
        shield.defence = defence;
        shield.rps = rps;
        shield.shieldRadiusX = shieldRadiusX;
        shield.shieldRadiusY = shieldRadiusY;
        shield.shieldOffsetX = shieldOffsetX;
        shield.shieldOffsetY = shieldOffsetY;
        if (!shieldEnable || _generator == null)
            return;
        shield.resistanceList.LoadShield(_generator.charList);
        _generator.charList.GetCharGain(CharType.ShieldExtraMedicAdd, out shield.extraMedicAdd);
        _generator.charList.GetCharGain(CharType.ShieldExtraMedicAddPercent, out shield.extraMedicAddPercent);
        _generator.charList.GetCharGain(CharType.ShieldExtraMedicAddDps, out shield.extraMedicAddDps);
    }

    // For whoever tells one value alone.
    public string ToHpText() => _sum.shieldHp.ToTextString();
    public string ToDefenceText() => _sum.shieldDefence.ToTextString();
    public string ToRpsText() => _sum.shieldRps.ToTextString();

    public void ToInfoText(PartShowContentCollector collector)
    {
        collector.Add(DamageLines.OfDefence("Shield"), PartShowContentCollector.ShowLevel_Low_AllAttr);
        foreach (var value in _sum.all)
            if (value.isWorthShowing)
                collector.Add(value, value == _sum.shieldRps
                    ? PartShowContentCollector.ShowLevel_Low_AllAttr
                    : PartShowContentCollector.ShowLevel_Middle_LessAttr);
        if (_generator == null)
            return;
        var strengths = new ResistanceList();
        strengths.LoadShield(_generator.charList);
        DamageLines.Add(collector, strengths);
        _generator.charList.ToInfoText(collector, CharType.ShieldExtraMedicAdd, CharType.ShieldExtraMedicAddDps, CharType.ShieldExtraMedicAddPercent);
    }
}
