/// <summary>Which units of a kind the list of the fleet editor shows.</summary>
public enum FleetUnitFilter { Light, Middle, Heavy, SkillPoint, None }

/// <summary>
/// What the parts of the fleet editor tell each other. There is one editor at a time. All rules are those of the scripts: the functions of
/// ZTFleetUseEditorUIEventFunction say who sits where, and may refuse a change with a reason.
/// </summary>
public static class ZTFleetUseEditorUIEvent
{
    private const string Script = "ZTFleetUseEditorUIEventFunction.";

    public static event Action<GenericType>? onItemTypeChangePre, onItemTypeChange;
    public static event Action<FleetUnitFilter>? onUnitFilterChange;
    public static event Action<ZT2GenericSource>? onBeginDrag, onEndDrag;

    public static ZT2GenericSource? sourceDragging;
    public static GenericType curItemType = GenericType._Erorr;
    public static FleetUnitFilter curUnitFilter = FleetUnitFilter.None;
    public static string fleeType = "";
    public static int fleetId;

    /// <summary>Where the ships of the fleet stand.</summary>
    public static ShipStage? worldObject;

    static ZTFleetUseEditorUIEvent() => GameLoop.onReset += () =>
    {
        onItemTypeChangePre = null;
        onItemTypeChange = null;
        onUnitFilterChange = null;
        onBeginDrag = null;
        onEndDrag = null;
        sourceDragging = null;
        worldObject = null;
        curItemType = GenericType._Erorr;
        curUnitFilter = FleetUnitFilter.None;
    };

    public static bool inDragging => sourceDragging is not null;
    public static bool isValid => scripts.Invoke<bool>(Script + "IsValid");
    private static VaelLuaClient scripts => VaelLuaClient.instance;

    public static void Setup(ShipStage? worldObject) => ZTFleetUseEditorUIEvent.worldObject = worldObject;

    public static void Init(string fleetType, int fleetId)
    {
        fleeType = fleetType;
        ZTFleetUseEditorUIEvent.fleetId = fleetId;
        scripts.Call(Script + "Init", fleetType, fleetId);
    }

    public static void Free() => scripts.Call(Script + "Free");
    public static void FleetPush() => scripts.Call(Script + "FleetPush");

    /// <summary>Everybody shows himself anew, whatever kind was shown before.</summary>
    public static void InitItemType(GenericType type)
    {
        curItemType = type;
        onItemTypeChangePre?.Invoke(type);
        onItemTypeChange?.Invoke(type);
    }

    public static void ChangeItemType(GenericType type)
    {
        if (type != curItemType)
            InitItemType(type);
    }

    public static void ChangeUnitFilter(FleetUnitFilter filter)
    {
        if (filter == curUnitFilter)
            return;
        curUnitFilter = filter;
        onUnitFilterChange?.Invoke(filter);
    }

    public static void BeginDrag(ZT2GenericSource source)
    {
        sourceDragging = source;
        onBeginDrag?.Invoke(source);
    }

    public static void EndDrag(ZT2GenericSource source)
    {
        onEndDrag?.Invoke(source);
        sourceDragging = null;
    }

    public static void SetUse(GenericType type, int slotId, ZT2GenericSource source)
    {
        scripts.Call(Script + "SetUse", type, slotId, source);
        VaelFacade.instance.SendMessageCommand(new CoreMessage.FleetModifyMessage(fleeType, fleetId, type, slotId));
    }

    public static void SetUnuse(GenericType type, int slotId)
    {
        scripts.Call(Script + "SetUnuse", type, slotId);
        VaelFacade.instance.SendMessageCommand(new CoreMessage.FleetModifyMessage(fleeType, fleetId, type, slotId));
    }

    public static int[] GetCustomUnits() => scripts.Invoke<int[]>(Script + "GetCustomUnits") ?? [];

    /// <summary>The ships that fly now. While the lobby loads, some are not there yet.</summary>
    public static CustomUnit[] ships => [.. GetCustomUnits().Select(UnitSources.GetCustomUnit).Where(static ship => ship != null).Select(static ship => ship!)];

    public static bool IsInUse(ZT2GenericSource source) => scripts.Invoke<ZT2GenericSource, bool>(Script + "IsInUse", source);
    public static bool IsInOtherUse(ZT2GenericSource source) => scripts.Invoke<ZT2GenericSource, bool>(Script + "IsInOtherUse", source);

    public static ZT2GenericSource? GetInUseSource(GenericType type, int slotId) =>
        scripts.Invoke<GenericType, int, ZT2GenericSource>(Script + "GetInUseSource", type, slotId);

    /// <param name="msg">Why not.</param>
    public static bool DragCheck(ZT2GenericSource source, out string msg) =>
        (msg = scripts.Invoke<ZT2GenericSource, string>(Script + "DragCheck", source) ?? "") == "";

    /// <inheritdoc cref="DragCheck"/>
    public static bool DropCheck(bool returnToWarehouse, GenericType type, int slotId, ZT2GenericSource source, out string msg) =>
        (msg = scripts.Invoke<bool, GenericType, int, ZT2GenericSource, string>(Script + "DropCheck", returnToWarehouse, type, slotId, source) ?? "") == "";
}
