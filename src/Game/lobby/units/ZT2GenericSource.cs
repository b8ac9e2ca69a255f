/// <summary>
/// One of a player's units as the lobby shows it: a craft, a ship of his own making, or a ready-made one. Names and scores come from what is
/// stored of it; the unit itself is built when somebody first wants to see it or know its values.
/// </summary>
public partial class ZT2GenericSource
{
    public static ZT2GenericSource EMPTY = new();

    /// <summary>Stands for no unit at all.</summary>
    public bool isEmpty;

    public GenericType type;

    /// <summary>The number of a ship that a player made.</summary>
    public int id;

    public string name = "";

    /// <summary>Whose unit it is. Only what stands for no unit has nobody.</summary>
    public PlayerData player = null!;

    // The part that makes this craft, and its skill that does.
    public SkillInfo? srcSkillInfo;
    public Part? srcPart;

    /// <summary>Some screen shows the ship, and only that one may hide it.</summary>
    public bool isShown;
    public object? showCaller;

    /// <summary>Of a ready-made ship that its side does not have yet.</summary>
    internal int prefabLevel = 1, prefabStar;

    private Unit? _unit;
    private bool _isBroken;

    public ZT2GenericSource() => isEmpty = true;

    public ZT2GenericSource(PlayerData player, int customUnitId) => (type, this.player, id) = (GenericType.CustomUnit, player, customUnitId);

    public ZT2GenericSource(PlayerData player, string prefabUnitName) => (type, this.player, name) = (GenericType.PrefabUnit, player, prefabUnitName);

    /// <summary>A craft as this part makes it.</summary>
    public ZT2GenericSource(Transform modelPos, PlayerData player, string unitName, Part part, SkillInfo skillInfo)
    {
        type = GenericType.SimpleUnit;
        this.player = player;
        name = unitName;
        srcPart = part;
        srcSkillInfo = skillInfo;
        _unit = UnitManager.CreateSimpleUnitNoReg(player, unitName, skillInfo.level, skillInfo.star, UnitHideFlag.DataOnly, part);
        _isBroken = _unit == null;
        if (_unit == null)
            return;
        Park(_unit, modelPos, $"{_unit.name}-{part.id}.{player.playerId}");
        UpdateCraft(part);
    }

    /// <summary>A kind of craft as the player can build it, or will be able to.</summary>
    public static ZT2GenericSource OfCraft(PlayerData player, string unitName) =>
        new() { isEmpty = false, type = GenericType.SimpleUnit, player = player, name = unitName };

    /// <summary>A ship that can be had, with all that comes with it. Whoever asks for it clears it.</summary>
    /// <param name="ship">A name in Data/Define/CustomUnitTemplate.</param>
    public static ZT2GenericSource OfOffer(string ship)
    {
        var (owner, own) = (new PlayerRecords(), ZTWorldData.player);

        // It shows what it will have in the fleet: harbours and crews do something for all ships.
        var side = new PlayerData
        {
            playerId = own.playerId, faction = own.faction, parts = owner.parts, customUnits = owner.customUnits,
            units = own.units, playerBase = own.playerBase, talentTech = own.talentTech, permissions = own.permissions, globalChars = own.globalChars,
        };
        return new(side, CustomUnitTemplateDefine.CreateUnit(ship, out _, owner)!.id);
    }

    /// <summary>The source is no longer in its list.</summary>
    public bool free { get; private set; }

    public bool isUnitCreated => _unit != null;

    /// <summary>Null when it cannot be built; that is tried only once.</summary>
    public Unit? unit
    {
        get
        {
            if (_unit == null && !_isBroken && player is not null)
                Build();
            return _unit;
        }
    }

    /// <summary>The craft as this part launches it.</summary>
    internal void UpdateCraft(Part part)
    {
        srcPart = part;
        UpdateCraft();
    }

    /// <summary>The player builds it better than before.</summary>
    internal void UpdateCraft()
    {
        if (_unit is not SimpleUnit craft)
            return;
        if (srcPart.Live() is { } part)
            craft.SetLevel(player.LevelOfCraft(name, part.level), part.star, part);
        else
            craft.SetLevel(Math.Max(1, levelBase), starBase);
    }

    public void Refresh() => _unit.Live()?.Recalc();
    public void Recalc() => Refresh();

    public void Clear()
    {
        free = true;
        _unit.Live()?.sceneObject.Destroy();
    }

    internal static void Park(Unit unit, Transform place, string name)
    {
        unit.sceneObject.name = name;
        unit.transform.SetParent(place, keepWorld: false);
        unit.transform.localPosition = Vector3.Zero;
    }

    private void Build()
    {
        _unit = type switch
        {
            GenericType.CustomUnit when customData is not null => UnitManager.CreateCustomUnitNoReg(player, id),
            GenericType.PrefabUnit when prefabData is not null => UnitManager.CreatePrefabUnitNoReg(player, name, prefabLevel, prefabStar),
            GenericType.SimpleUnit => UnitManager.CreateSimpleUnitNoReg(player, name, Math.Max(1, levelBase), starBase),
            _ => null,
        };
        _isBroken = _unit == null || _unit is AssembleUnit { isError: true };
        if (!_isBroken)
            Park(_unit!, ZT2GenericSourceExhibitNode.nodeExhibit, $"{_unit!.name}.{player.playerId}");
    }
}

/// <summary>Where units wait until a screen shows them: far away from all that is seen.</summary>
public class ZT2GenericSourceExhibitNode : Manager<ZT2GenericSourceExhibitNode>
{
    private static readonly Vector3 _farAway = new(20000, 20000, 0);

    public static Transform nodeExhibit => Create().transform;

    public override void Awake()
    {
        base.Awake();
        sceneObject.name = "GenericSourceExhibit";
        transform.position = _farAway;
    }

    public static void Clear()
    {
        if (instance != null)
            instance.sceneObject.DestroyImmediate();
    }
}
