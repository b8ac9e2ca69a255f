/// <summary>Something about a ship in a grid of values. While there is nothing to tell it leaves its place to the others.</summary>
public abstract class AssembleUnitInfo_Readout : EngineComponent
{
    public Text textLabel, textValue;

    protected void Tell(string value, bool isWorthTelling)
    {
        textValue.text = value;
        if (textValue.sceneObject.isActive == isWorthTelling)
            return;

        // It stays active itself: the next ship may have something here.
        textLabel.sceneObject.isActive = isWorthTelling;
        textValue.sceneObject.isActive = isWorthTelling;
        Get<LayoutElement>()?.isIgnored = !isWorthTelling;

        // Without a place of its own it lies over another one, which wants the touches.
        Get<Graphic>()?.isTarget = isWorthTelling;
        Layout.Mark(transform);
    }
}

/// <summary>A whole number that glides to its value. It is written only when another one is to be seen.</summary>
internal sealed class GlidingNumber(float speed, Action<int> write)
{
    private readonly VaelGradientNumber _shown = new(0, speed, 0.25f);
    private int _written = int.MinValue;

    /// <param name="from">Where it begins; without it, where it is now.</param>
    public void Show(float value, float? from)
    {
        if (from is { } begin)
            _shown.Init(begin);
        _shown.Set(value);
        Write();
    }

    public void Update()
    {
        _shown.Update(EngineTime.unscaledDeltaTime);
        Write();
    }

    private void Write()
    {
        var seen = (int)_shown.Get();
        if (seen != _written)
            write(_written = seen);
    }
}

/// <summary>
/// One value of a ship. The name of its object says which; it glides to a new one. Work away from battle is told where there is some. With any other
/// name it keeps the words of its template.
/// </summary>
public class AssembleUnitInfo_AttrItem2 : AssembleUnitInfo_Readout
{
    private GlidingNumber? _shown;
    private AssembleUnit? _unit;

    private bool isWork => name is "Mine" or "Trade" or "Maraud" or "Storage" or "Prospect" or "Negotiate" or "Garrison";

    public override void Awake() => Get<Button>()?.onClick += () =>
        Explain.ShowAttribute(rect!, name switch { "Attack" => "Dps", "Score" => "ShipScore", _ => name }, textValue.text);

    public void MC_Show(AssembleUnit unit)
    {
        if (Value(unit) is not { } value)
            return;
        textLabel.text = VaelLocalization.GetUI("AssembleUnitInfoAttrItem", name);
        _shown ??= new GlidingNumber(1, Write);
        _shown.Show(value, from: unit == _unit ? null : value);
        _unit = unit;
    }

    public override void Update() => _shown?.Update();

    private void Write(int value)
    {
        var words = name == "Star" && value > 0 ? TextUtils.Plus(value) : new VaelAmount(value).ThousandSeparate().ToString();
        Tell(words, value > 0 || !isWork);
    }

    private float? Value(AssembleUnit unit) => name switch
    {
        "Level" => unit.level,
        "Star" => unit.star,
        "Score" => unit.score,
        "Hp" => unit.hp,
        "Defence" => unit.defence,
        "HpRecover" => unit.hpRecover,
        "MoveSpeed" => unit.moveSpeed,
        "Attack" => unit.summaryAttr[(int)UnitSummaryAttrType.Dps],
        "ShieldHp" => unit.summaryAttr[(int)UnitSummaryAttrType.ShieldHp],
        "ShieldDefence" => unit.summaryAttr[(int)UnitSummaryAttrType.ShieldDefence],
        "Mine" => unit.simAttr?.mine ?? 0,
        "Trade" => unit.simAttr?.trade ?? 0,
        "Maraud" => unit.simAttr?.maraud ?? 0,
        "Storage" => unit.simAttr?.storage ?? 0,
        "Prospect" => unit.simAttr?.prospect ?? 0,
        "Negotiate" => unit.simAttr?.negotiate ?? 0,
        "Garrison" => unit.simAttr?.garrison ?? 0,
        _ => null,
    };
}

/// <summary>The power that the parts of a ship use, and how much its hull has for them.</summary>
public class AssembleUnitInfo_Power : AssembleUnitInfo_Readout
{
    public void MC_Show(AssembleUnit unit) => Tell($"{unit.curPowerUsed}/{unit.powerSupply}", unit.curPowerUsed > 0 || unit.powerSupply > 0);
}

/// <summary>Points of the crew that it has not learned anything with yet. A touch tells what it has learned. Young ships have none.</summary>
public class AssembleUnitInfo_StatPointLeft : AssembleUnitInfo_Readout
{
    private GlidingNumber? _shown;
    private AssembleUnit? _unit;
    private int _all;

    public int statPointLeft;

    public override void Awake()
    {
        textLabel.text = VaelLocalization.Get("StatPointMisc", "LeftPoint");
        Get<Button>()?.onClick += () => CrewWindow.Open((CustomUnit)_unit!);
    }

    public void MC_Show(AssembleUnit unit)
    {
        // A 0 is written anew for each ship: only those whose crews had points tell it.
        if (_shown is null || unit != _unit)
            _shown = new GlidingNumber(5, left => Tell(left > 0 ? TextUtils.Plus(left) : "0", _all > 0));
        _unit = unit;
        var ship = unit is CustomUnit own && unit.player == WorldData.player ? own.dataCustomUnit : null;
        _all = ship is null ? 0 : CrewPoints.CountAll(ship);
        statPointLeft = ship is null ? 0 : CrewPoints.CountLeft(ship);
    }

    public override void Update()
    {
        _shown?.Show(statPointLeft, from: null);
        _shown?.Update();
    }
}

/// <summary>The levels that a ship has from others than its own, as "(+2)".</summary>
public class AssembleUnitInfo_LevelAdd : EngineComponent
{
    public void MC_Show(AssembleUnit unit) => Get<Text>()!.text = AttributeValueFmt.IntAddOnly(unit.rootPart!.levelAdd);
}

/// <summary>What the captains of a ship are good at together.</summary>
public class AssembleUnitInfo_StatPoint : EngineComponent
{
    public int index;
    public Text textName, textValue;

    private GlidingNumber _shown = null!;
    private AssembleUnit? _unit;
    private string _gain = "";

    public override void Awake()
    {
        _shown = new GlidingNumber(5, points => textValue.text = $"{points}");
        Get<Button>()?.onClick += () =>
            Explain.Show(rect!, $"{TextUtils.SecondText(textName.text)}\n{VaelLocalization.Get("StatPointDesc", $"i{index}")}\n{_gain}".TrimEnd());
    }

    public void MC_Show(AssembleUnit unit)
    {
        var (points, total) = (unit.statPoint, unit.statPoint?.statPoints[index] ?? 0);
        textName.text = VaelLocalization.Get("StatPointName", $"i{index}");
        _gain = total > 0 ? points!.GetGainTextTotal(index) : "";
        _shown.Show(total, from: unit == _unit ? total : 0);
        _unit = unit;
    }

    public override void Update() => _shown.Update();
}

/// <summary>The name that the player gave the ship.</summary>
public class AssembleUnitInfo_NickName : EngineComponent
{
    public void MC_Show(AssembleUnit unit) => Get<Text>()!.text = unit.nameText;
}

/// <summary>What kind of ship it is, its level and its stars; and whose, if it is not the player's.</summary>
public class AssembleUnitInfo_UnitName : EngineComponent
{
    public bool showLevel = true, showStar = true;

    /// <summary>Stars as such; otherwise "+2".</summary>
    public bool showStarLabel = true;

    public void MC_Show(AssembleUnit unit)
    {
        var words = PartDefine.GetAssembleUnitNameText(unit.rootPart!.name);
        if (showLevel)
            words = VaelLocalization.FormatUIType("Lobby", "KindAndLevel", words, unit.level);
        if (unit.player.idInfo.userNickName is { Length: > 0 } owner)
            words = $"{CommanderNames.Of(owner)} · {words}";
        if (showStar && unit.star > 0)
            words += "  " + (showStarLabel ? TextUtils.Stars(unit.star) : TextUtils.Plus(unit.star));
        Get<Text>()!.text = words;
    }
}

/// <summary>What the hull is made for.</summary>
public class AssembleUnitInfo_DescText : EngineComponent
{
    public void MC_Show(AssembleUnit unit) => Get<Text>()!.text = ZT2GenericSource.AssembleUnitDesc(unit.rootPart!.name);
}

/// <summary>Who commands the ship, and how.</summary>
public class AssembleUnitInfo_Captain : EngineComponent
{
    public PartGridButton partGridButton;
    public Text textName;
    public Text? textTitle, textWords;

    public void MC_Show(AssembleUnit unit)
    {
        var built = unit.heroCaptain.Live()?.Get<Part>();
        var captain = built.Live()?.dataPart;
        if (captain is null)
        {
            partGridButton.ShowEmpty();
            textName.text = "";
            textTitle.Live()?.text = VaelLocalization.GetUI("Lobby", "NoCaptain");
            textWords.Live()?.text = "";
            return;
        }

        partGridButton.Show(captain, PartGridButtonClickMode.CallbackFunc, null, cell => PartInfoPopupWindow.Show(captain, cell.rect!).ShowBuilt(built!));
        textName.text = captain.nameText;
        textName.color = ConstCommon.partQualityColors[captain.quality];
        textTitle.Live()?.text = VaelLocalization.FormatUIType("Lobby", "TitleAndNature", PartDefine.GetHeroTitleText(captain.name),
            VaelLocalization.GetCore("Personality", unit.heroCaptain!.personality));
        var mates = unit.moduleHeros.Where(hero => hero != unit.heroCaptain).Select(static hero => PartDefine.GetNameText(hero.name)).ToArray();
        textWords.Live()?.text = mates.Length > 0 ? VaelLocalization.FormatUI("Lobby", "AlsoAboard", TextUtils.Listed(mates)) : captain.descText;
    }
}

/// <summary>What is mounted on the ship, beside its captain. A touch opens the card of a part.</summary>
public class AssembleUnitInfo_PartList : EngineComponent
{
    public SceneObject partTemplate;

    public void MC_Show(AssembleUnit unit)
    {
        transform.Clear();
        var captain = unit.heroCaptain.Live()?.Get<Part>();
        foreach (var part in unit.allParts)
            if (part != unit.rootPart && part != captain && part.dataPart is { } data)
                transform.Add<PartGridButton>(partTemplate).Show(data, PartGridButtonClickMode.CallbackFunc, null,
                    cell => PartInfoPopupWindow.Show(data, cell.rect!).ShowBuilt(part));
    }
}

/// <summary>The cards that the ship brings into battle.</summary>
public class AssembleUnitInfo_UnitSkillPanel : EngineComponent
{
    public SceneObject skillTemplate;
    public int most = 4;

    /// <summary>In which they lie when all are shown.</summary>
    public ScrollView? scroll;

    public void MC_Show(AssembleUnit unit)
    {
        transform.Clear();
        var cards = from part in unit.allParts
                    from skill in part.skillInfoList.skillInfos
                    where skill.infoSkill.isUseModeCard
                    orderby skill.isInstruction
                    select (part, skill);
        foreach (var (part, skill) in cards.Take(most))
            transform.Add<PartSkillIcon>(skillTemplate).Show(part, skill, false);
        scroll.Live()?.position = Vector2.Zero;
    }
}
