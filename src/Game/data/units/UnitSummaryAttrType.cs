/// <summary>The values that sum up what a ship can do.</summary>
public enum UnitSummaryAttrType
{
    Dps, DpsHeavy, DpsHeavyMax, DpsHeavyAverage, DpsLight, DpsLightMax, DpsLightAverage,
    Dph, DphHeavy, DphHeavyMax, DphHeavyAverage, DphLight, DphLightMax, DphLightAverage,
    HitStrength, HitStrengthHeavy, HitStrengthHeavyMax, HitStrengthLight, HitStrengthLightMax,
    ShieldHp, ShieldRps, ShieldDefence, Hp, Defence,
    _Count,
}
