/// <summary>The physics layers of one side.</summary>
public class FactionLayer
{
    public int unitHugeLayer, unitLargeLayer, unitSmallLayer, flyerLayer, shieldLayer;

    public int allUnitMask => 0;
    public int allUnitWithoutShieldMask => 0;
    public int shieldMask => 0;
    public int unitLvLargeMask => 0;
    public int unitLvLargeWithoutShieldMask => 0;
    public int unitLvSmallMask => 0;
    public int flyerMask => 0;
    public int allMask => 0;
    public int oppUnitLvLargeMask => 0;
    public int oppUnitLvSmallMask => 0;
    public int oppUnitMask => 0;
    public int oppFlyerMask => 0;
    public int oppUnitSmallAndFlyerMask => 0;
    public int oppAllMask => 0;
}

/// <summary>What a ray of one side can hit. Side -1 hits nothing.</summary>
public class LayerManager
{
    public const int LAYER_COUNT = 3;
    public const int ALL_UNIT_HUGE_LAYER_MASH = 1792;
    public const int ALL_UNIT_LARGE_LAYER_MASH = 14336;
    public const int ALL_UNIT_SMALL_LAYER_MASH = 114688;
    public const int ALL_FLYER_LAYER_MASH = 917504;
    public const int ALL_SHIELD_LAYER_MASH = 7340032;
    public const int ALL_UNIT_ALL_LAYER_MASH = 7470848;

    public static void Init() { }
    public static FactionLayer GetLayer(int playerId) => new();
    public static FactionLayer GetLayer(Unit unit) => GetLayer(unit.playerId);
    public static int GetMask(int playerId, UnitType unitTypeMask) => 0;
    public static int GetMask(int playerId, bool lvLargeUnit, bool smallUnit, bool missile) => 0;
    public static int GetMaskIgonreShield(int playerId, UnitType unitTypeMask) => 0;
    public static int GetOppMask(int playerId, UnitType unitTypeMask) => 0;
    public static int GetOppMask(int playerId, bool largeUnit, bool smallUnit, bool missile) => 0;
}
