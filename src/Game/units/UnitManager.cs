public delegate void UnitStateCallfunc(Unit unit);

/// <summary>Knows all units, makes them, finds them, and keeps the spare ones.</summary>
[UpdateOrder(BattleOrder.UnitManager)]
public class UnitManager : EngineComponent, IBattleManager
{
    /// <summary>One listener each: the driver.</summary>
    public static UnitStateCallfunc? onUnitCreate, onUnitValid, onUnitLeave, onUnitWreckage, onUnitFree;

    // In order of registration. A unit may leave while its list is walked: take the next node before you act on this one.
    public static LinkedList<Unit> allUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerLargeUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerSmallUnits { get; } = [];
    public static LinkedList<Unit> mineUnits { get; } = [];

    public static LinkedList<Unit> GetUnits(int playerId) => [];
    public static LinkedList<Unit> GetSmallUnits(int playerId) => [];
    public static LinkedList<Unit> GetLargeUnits(int playerId) => [];

    // Living units only. The radius reaches to a unit's outer radius; 0 is no limit. A mask with large and small kinds finds only
    // the large ones. Ignored units are passed over, though not by ForEachUnit and searches for a value (hull, min, max). Those in
    // turn never find a unit that stands exactly at the place: the one who asks. The list is reused by the next search.
    public static List<Unit> SearchNearestUnits(Vector3 pos, int playerId, float radius, UnitType unitType) => [];
    public static List<Unit> SearchNearestMineUnits(Vector3 pos, float radius) => [];
    public static Unit? SearchNearestUnit(Vector3 position, int playerId, float radius, UnitType unitType) => null;
    public static Unit? SearchNearestMineUnit(Vector3 pos, float radius) => null;
    public static bool ExistUnit(Vector3 pos, int playerId, float radius, int unitType) => false;
    public static bool ExistUnit(Vector3 pos, int playerId, float radius, UnitType unitType) => false;
    public static Unit? SearchUnitCurHpLowest(Vector3 position, int playerId, float radius, UnitType unitType) => null;

    // For scripts and rare questions. In what runs often, pass static lambdas: a captured variable is an object per call.
    public static Unit? SearchNearestUnitWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, bool> checkFunc) => null;
    public static void ForEachUnit(Vector3 position, int playerId, float radius, UnitType unitType, Action<Unit> action) { }
    public static Unit? SearchUnitMinValue(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue) => null;
    public static Unit? SearchUnitMaxValue(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue) => null;
    public static Unit? SearchUnitMinValueWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue, Func<Unit, bool> checkFunc) => null;
    public static Unit? SearchUnitMaxValueWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue, Func<Unit, bool> checkFunc) => null;
    public static Unit? SearchUnitCurHpLowestWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, bool> checkFunc) => null;

    // Into the battle. Null after an error in the log: every caller must be able to go on without the unit.
    public static CustomUnit? CreateCustomUnit(PlayerData player, int id) => null;
    public static PrefabUnit? CreatePrefabUnit(PlayerData player, string name, int level, int star, string? style = null) => null;
    public static PrefabUnit? CreatePrefabUnitByCreator(PlayerData player, string name, int level, int star, Unit creator) => null;
    public static SimpleUnit? CreateSimpleUnit(PlayerData player, string name, int level, int star, string? style = null) => null;
    public static SimpleUnit? CreateSimpleUnitByCreator(PlayerData player, string name, int level, int star, Unit creator, Part? partCreator = null) => null;

    // The towers of a fortress: on a new object, or on one that its model already has. Never pooled.
    public static SimpleUnit? CreateSubUnit(PlayerData player, string name, int level, int star, string? style, BattleUnitContainer container) => null;
    public static SimpleUnit? CreateEmbedSubUnit(SceneObject go, PlayerData player, string name, int level, int star, string? style, BattleUnitContainer container) => null;

    // For screens of the lobby: no search ever finds them.
    public static CustomUnit? CreateCustomUnitNoReg(PlayerData player, int id, UnitHideFlag unitHideFlag = UnitHideFlag.Hide) => null;
    public static PrefabUnit? CreatePrefabUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag = UnitHideFlag.Hide) => null;
    public static SimpleUnit? CreateSimpleUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag = UnitHideFlag.DataOnly, Part? partCreator = null) => null;

    /// <summary>The next id. The driver watches it where nothing may be made.</summary>
    public static int unitIdCounter { get; private set; }

    /// <summary>Which ship is drawn over which.</summary>
    public static int GetUnitSortId(int unitId) => 0;

    public static Skill[] GetFriendSkills(int playerId) => [];
    public static void Clear(bool keepPlayer0) { }
    public static string Debug() => "";
    public static string DebugMsg(Unit unit) => "";

    public void BattleBegin() { }
    public void BattleEnd() => Clear(keepPlayer0: false);
}
