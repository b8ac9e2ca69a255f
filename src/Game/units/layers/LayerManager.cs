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

    /// <summary>What is there, but not to be seen.</summary>
    public const int HiddenLayer = 31;

    /// <summary>What ships have to fly around although no shot meets it.</summary>
    public const int GroundLayer = 23;

    private const int Huge = 8, Large = 11, Small = 14, Flyer = 17, Shield = 20;

    /// <summary>One for each of the two main sides; all others share the third.</summary>
    private static readonly FactionLayer[] _layers = [.. Enumerable.Range(0, LAYER_COUNT).Select(i => new FactionLayer
    {
        unitHugeLayer = Huge + i, unitLargeLayer = Large + i, unitSmallLayer = Small + i, flyerLayer = Flyer + i, shieldLayer = Shield + i,
    })];

    /// <summary>
    /// Says what pushes what: large hulls push each other, and towers stand in their way. Bombers pass over them.
    /// Shields and missiles push nobody.
    /// </summary>
    public static void Init()
    {
        const int large = ALL_UNIT_HUGE_LAYER_MASH | ALL_UNIT_LARGE_LAYER_MASH;
        for (var layer = Huge; layer < Shield + LAYER_COUNT; layer++)
            Physics2D.SetCollisions(layer, Array.Find([large, ALL_UNIT_SMALL_LAYER_MASH], kind => (kind & 1 << layer) != 0));
        Physics2D.SetCollisions(GroundLayer, large);
        // Fighters are no walls, or each of them would shove the big ships about.
        Physics2D.wallLayers = large | 1 << GroundLayer;
    }

    public static FactionLayer GetLayer(int playerId) => _layers[Math.Clamp(playerId, 0, LAYER_COUNT - 1)];
    public static FactionLayer GetLayer(Unit unit) => GetLayer(unit.playerId);

    public static int GetMask(int playerId, UnitType unitTypeMask) =>
        GetMask(playerId, Has(unitTypeMask, UnitType.LvLarge), Has(unitTypeMask, UnitType.LvSmall), Has(unitTypeMask, UnitType.Flyer));

    public static int GetMask(int playerId, bool lvLargeUnit, bool smallUnit, bool missile)
    {
        var own = GetLayer(playerId);
        return playerId < 0 ? 0 : If(lvLargeUnit, own.unitLvLargeMask) | If(smallUnit, own.unitLvSmallMask) | If(missile, own.flyerMask);
    }

    public static int GetMaskIgonreShield(int playerId, UnitType unitTypeMask) => GetMask(playerId, unitTypeMask) & ~ALL_SHIELD_LAYER_MASH;

    public static int GetOppMask(int playerId, UnitType unitTypeMask) =>
        GetOppMask(playerId, Has(unitTypeMask, UnitType.LvLarge), Has(unitTypeMask, UnitType.LvSmall), Has(unitTypeMask, UnitType.Flyer));

    public static int GetOppMask(int playerId, bool largeUnit, bool smallUnit, bool missile)
    {
        var own = GetLayer(playerId);
        return playerId < 0 ? 0 : If(largeUnit, own.oppUnitLvLargeMask) | If(smallUnit, own.oppUnitLvSmallMask) | If(missile, own.oppFlyerMask);
    }

    /// <summary>Puts a unit where it can be hit, or only be seen, or neither.</summary>
    internal static void Place(Unit unit)
    {
        var own = GetLayer(unit);
        var layer = unit.unitHideFlag switch
        {
            UnitHideFlag.Normal when unit.IsTypeUnit(UnitType.Huge | UnitType.Building) => own.unitHugeLayer,
            UnitHideFlag.Normal when unit.isLvLarge || unit.isAssemblyUnit => own.unitLargeLayer,
            UnitHideFlag.Normal => own.unitSmallLayer,
            UnitHideFlag.ShowButNoBattle => 0,
            _ => HiddenLayer,
        };
        unit.sceneObject.layer = layer;
        var hull = unit.model.Live()?.mainCollider;
        if (hull != null)
            hull.sceneObject.layer = layer;
    }

    private static bool Has(UnitType mask, UnitType type) => (mask & type) != 0;
    private static int If(bool wanted, int mask) => wanted ? mask : 0;
}
