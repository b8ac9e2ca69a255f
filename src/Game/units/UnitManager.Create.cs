/// <summary>How units are made. Null after an error in the log: every caller must be able to go on without the unit.</summary>
public partial class UnitManager
{
    private const int UnitIdMax = 10000, SortIdMax = 1000;

    /// <summary>The next id. The driver watches it where nothing may be made.</summary>
    public static int unitIdCounter { get; private set; } = 1;

    /// <summary>Which ship is drawn over which.</summary>
    public static int GetUnitSortId(int unitId) => unitId % SortIdMax;

    public static CustomUnit? CreateCustomUnit(PlayerData player, int id) =>
        Guard(nameof(CreateCustomUnit), player, $"id={id}", () => Enter(CreateCustomUnitNoReg(player, id, UnitHideFlag.Normal)));

    /// <param name="style">Without effect: a ready-made ship has the style of its side.</param>
    public static PrefabUnit? CreatePrefabUnit(PlayerData player, string name, int level, int star, string? style = null) =>
        Guard(nameof(CreatePrefabUnit), player, $"name={name}", () => Manned(Enter(NewPrefab(player, name, level, star, null, UnitHideFlag.Normal))));

    public static PrefabUnit? CreatePrefabUnitByCreator(PlayerData player, string name, int level, int star, Unit creator) =>
        Guard(nameof(CreatePrefabUnitByCreator), player, $"name={name}", () =>
            Manned(Enter(NewPrefab(player, name, level, star, creator, UnitHideFlag.Normal))));

    public static SimpleUnit? CreateSimpleUnit(PlayerData player, string name, int level, int star, string? style = null) =>
        Guard(nameof(CreateSimpleUnit), player, $"name={name}", () => Enter(SpareOrNew(player, name, level, star, style, null, null)));

    public static SimpleUnit? CreateSimpleUnitByCreator(PlayerData player, string name, int level, int star, Unit creator, Part? partCreator = null) =>
        Guard(nameof(CreateSimpleUnitByCreator), player, $"name={name}",
            () => Enter(SpareOrNew(player, name, level, star, creator.style, creator, partCreator)));

    // The towers of a fortress: on a new object, or on one that its model already has. Never pooled.
    public static SimpleUnit? CreateSubUnit(PlayerData player, string name, int level, int star, string? style, BattleUnitContainer? container) =>
        Guard(nameof(CreateSubUnit), player, $"name={name}", () =>
        {
            var made = NewSimple(name, player, style, OrderOn(container));
            return Enter(Whole(made, unit => unit.Init(player, name, level, star, UnitHideFlag.Normal, null, null, container)));
        });

    public static SimpleUnit? CreateEmbedSubUnit(SceneObject go, PlayerData player, string name, int level, int star, string? style,
        BattleUnitContainer? container) =>
        Guard("CreateEmbedSimpleUnit", player, $"name={name}", () =>
        {
            SimpleUnitDefine.GetModelRef(name, out var modelName, out _, out _);
            var model = go.Need<Model>();
            model.New(InfoModel.GetIfHas(modelName), player.faction, StyleOf(player, style), Color.clear, 0, 0, OrderOn(container), null);
            var made = Made(model);
            made.Init(player, name, level, star, UnitHideFlag.Normal, null, null, container);
            return Enter(made);
        });

    // For screens of the lobby: no search ever finds them.
    public static CustomUnit? CreateCustomUnitNoReg(PlayerData player, int id, UnitHideFlag unitHideFlag = UnitHideFlag.Hide)
    {
        var made = NewAssembled<CustomUnit>($"{id}");
        return Whole(made, unit => unit.Init(player, id, unitHideFlag));
    }

    public static PrefabUnit? CreatePrefabUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag = UnitHideFlag.Hide) =>
        NewPrefab(player, name, level, star, null, unitHideFlag);

    public static SimpleUnit? CreateSimpleUnitNoReg(PlayerData player, string name, int level, int star,
        UnitHideFlag unitHideFlag = UnitHideFlag.DataOnly, Part? partCreator = null)
    {
        SimpleUnit made;
        if (unitHideFlag == UnitHideFlag.DataOnly)
        {
            made = new SceneObject(name, Create()._units).Add<SimpleUnit>();
            made.New(null);
        }
        else
        {
            made = NewSimple(name, player, null, SortOffset(unitIdCounter));
        }

        made.unmanager = true;
        return Whole(made, unit => unit.Init(player, name, level, star, unitHideFlag, partCreator == null ? null : partCreator.unit, partCreator, null));
    }

    private static T? Enter<T>(T? unit) where T : Unit
    {
        if (unit == null)
            return null;
        try
        {
            OnCreate(unit);
            return unit;
        }
        catch
        {
            // Somebody who was told of it failed. The caller gets no unit, so none may stay in the battle.
            unit.Delete();
            throw;
        }
    }

    /// <summary>With the towers on its hull.</summary>
    private static PrefabUnit? Manned(PrefabUnit? ship)
    {
        if (ship != null)
            PrefabUnitSubUnitSlot.FillAll(ship, ship.player.prefabUnits.Get(ship.prefabUnitName)?.subUnits ?? []);
        return ship;
    }

    private static SimpleUnit SpareOrNew(PlayerData player, string name, int level, int star, string? style, Unit? creator, Part? partCreator)
    {
        var spare = TakeSpare(new PoolKey(name, player.playerId, StyleOf(player, style), partCreator == null ? 0 : partCreator.id));
        if (spare != null)
        {
            spare.creator = creator;
            spare.unitContainer = null;
            spare.SetLevel(level, star, partCreator);
            spare.Reinit();
            return spare;
        }

        var made = NewSimple(name, player, style, SortOffset(unitIdCounter));
        return Whole(made, unit => unit.Init(player, name, level, star, UnitHideFlag.Normal, creator, partCreator, null));
    }

    private static SimpleUnit NewSimple(string name, PlayerData player, string? style, int orderOffset)
    {
        SimpleUnitDefine.GetModelRef(name, out var modelName, out var scale, out var color);
        if (modelName == "")
            throw new InvalidDataException($"cannot found modelRefName:{name}");
        var model = Model.CreateModel(modelName, player.faction, StyleOf(player, style), color, scale, 0, orderOffset, null).Live()
            ?? throw new InvalidDataException($"cannot create model:{modelName}");
        model.transform.SetParent(Create()._units);
        return Made(model);
    }

    private static SimpleUnit Made(Model model)
    {
        model.sceneObject.tag = Const.Tag_Unit;
        if (model.mainCollider != null)
            model.mainCollider.sceneObject.tag = Const.Tag_Unit;
        var unit = model.sceneObject.Need<SimpleUnit>();
        unit.New(model);
        unit.id = NextId();
        return unit;
    }

    private static PrefabUnit NewPrefab(PlayerData player, string name, int level, int star, Unit? creator, UnitHideFlag unitHideFlag)
    {
        var made = NewAssembled<PrefabUnit>(name);
        return Whole(made, unit => unit.Init(player, name, level, star, creator, unitHideFlag));
    }

    private static T NewAssembled<T>(string name) where T : AssembleUnit, new()
    {
        var made = new SceneObject($"Loading_{name}", Create()._units) { tag = Const.Tag_Unit }.Add<T>();
        made.id = NextId();
        made.unmanager = true;
        return made;
    }

    /// <summary>Half a ship must not stay on the field.</summary>
    private static T Whole<T>(T made, Action<T> init) where T : Unit
    {
        try
        {
            init(made);
            return made;
        }
        catch
        {
            made.sceneObject.Destroy();
            throw;
        }
    }

    private static int NextId()
    {
        var id = unitIdCounter;
        unitIdCounter = (id + 1) % UnitIdMax;
        return id;
    }

    private static int SortOffset(int unitId) => GetUnitSortId(unitId) * Const.SortingOrder_UnitRange;

    /// <summary>The towers of a ship are newer than it, and so are drawn over its hull.</summary>
    private static int OrderOn(BattleUnitContainer? container) => container == null ? SortOffset(unitIdCounter) : 0;

    private static string StyleOf(PlayerData player, string? style) => style ?? InfoFaction.GetDefaultStyle(player.faction);

    /// <summary>One ship that cannot be made must not stop a battle.</summary>
    private static T? Guard<T>(string what, PlayerData player, string which, Func<T?> make) where T : Unit
    {
        try
        {
            return make();
        }
        catch (Exception e)
        {
            VaelLog.Error($"UnitManager.{what}: [playerId={player.playerId}][{which}] error:", e);
            return null;
        }
    }
}
