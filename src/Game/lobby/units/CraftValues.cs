/// <summary>What a craft can do: a child for each value, named after it. Craft that lack one leave it out.</summary>
public class ZT2GenericInfo_CharInfoPanel : EngineComponent
{
    private readonly List<ZT2GenericInfo_CharInfoItem> _items = [];

    public override void Awake() =>
        _items.AddRange(transform.GetChildren().Select(child => child.Get<ZT2GenericInfo_CharInfoItem>()).OfType<ZT2GenericInfo_CharInfoItem>());

    public void MC_Show(ZT2GenericSource? source)
    {
        if (source?.unit is SimpleUnit craft)
            Show(craft);
    }

    public void Show(SimpleUnit unit) => _items.ForEach(item => item.Show(unit));
}

/// <summary>What few craft have: skills of their own.</summary>
public class CraftSkills : EngineComponent
{
    public PartSkillListPanel list;

    public void MC_Show(ZT2GenericSource? source)
    {
        if (source?.unit is SimpleUnit craft)
            list.Show(craft.Get<Part>()!);
        else
            list.Hide();
    }
}

/// <summary>One of these values. A touch tells all that belongs to it.</summary>
public class ZT2GenericInfo_CharInfoItem : EngineComponent
{
    public Text textValue;

    private readonly PartInfoCollector _words = new(partOrSimpleUnit: false);

    public override void Awake() => Get<Button>()?.onClick += () =>
    {
        if (name == "Score")
            Explain.Show(rect!, VaelLocalization.FormatUI("Lobby", "Score", textValue.text));
        else if (_words.ToString() is { Length: > 0 } words)
            Explain.Show(rect!, words);
        else
            Explain.ShowAttribute(rect!, name);
    };

    public void Show(SimpleUnit unit)
    {
        _words.Clear();
        _words.simpleUnit = unit;
        var value = Read(unit);
        sceneObject.isActive = value is not null;
        textValue.text = value is { } number ? new VaelAmount((int)number).ThousandSeparate().ToString() : "";
    }

    private float? Read(SimpleUnit unit)
    {
        var isArmed = unit.weapon != null && unit.weapon.attackInfoOrgin.attack != 0;
        switch (name)
        {
            case "Score":
                return unit.score;
            case "HP":
                unit.mainInfo.ToInfoText(_words);
                return unit.hp;
            // Turrets stand below the shield of somebody else.
            case "ShieldHP" when unit.shieldInfo.shieldEnable && !unit.name.Contains("Turret", StringComparison.Ordinal):
                unit.shieldInfo.ToInfoText(_words);
                return unit.summaryAttr[(int)UnitSummaryAttrType.ShieldHp];
            case "MoveSpeed" when unit.moveSpeed > 1:
                return unit.moveSpeed;
            case "Attack" when isArmed:
                unit.weapon!.weaponInfo.ToInfoText(unit.weapon, _words);
                return unit.weapon.weaponInfo.dps;
            case "FireDistance" when isArmed:
                return unit.fireDistance;
            default:
                return null;
        }
    }
}
