/// <summary>The physics layers of one side, and what a query has to look at.</summary>
public class FactionLayer
{
    public int unitHugeLayer, unitLargeLayer, unitSmallLayer, flyerLayer, shieldLayer;

    // Its own side.
    public int allUnitMask => unitLvLargeMask | unitLvSmallMask;
    public int allUnitWithoutShieldMask => unitLvLargeWithoutShieldMask | unitLvSmallMask;
    public int shieldMask => 1 << shieldLayer;
    public int unitLvLargeMask => unitLvLargeWithoutShieldMask | shieldMask;
    public int unitLvLargeWithoutShieldMask => 1 << unitLargeLayer | 1 << unitHugeLayer;
    public int unitLvSmallMask => 1 << unitSmallLayer;
    public int flyerMask => 1 << flyerLayer;
    public int allMask => allUnitMask | flyerMask;

    // All others.
    public int oppUnitLvLargeMask =>
        (LayerManager.ALL_UNIT_LARGE_LAYER_MASH | LayerManager.ALL_UNIT_HUGE_LAYER_MASH | LayerManager.ALL_SHIELD_LAYER_MASH) & ~unitLvLargeMask;
    public int oppUnitLvSmallMask => LayerManager.ALL_UNIT_SMALL_LAYER_MASH & ~unitLvSmallMask;
    public int oppUnitMask => oppUnitLvLargeMask | oppUnitLvSmallMask;
    public int oppFlyerMask => LayerManager.ALL_FLYER_LAYER_MASH & ~flyerMask;
    public int oppUnitSmallAndFlyerMask => oppUnitLvSmallMask | oppFlyerMask;
    public int oppAllMask => oppUnitMask | oppFlyerMask;
}
