/// <summary>The points of all heroes on a ship, and what they are worth.</summary>
public class UnitStatPointInfo
{
    public const int StatCount = 6;

    public int[] statPoints = new int[StatCount];
    public float[] spLevels = new float[StatCount];

    public float GetGainPercent(StatGainType type) => 0;
    public float GetGainFloat(float baseValue, StatGainType type) => 0;
    public int GetGainInt(float baseValue, StatGainType type) => 0;
    public int GetAttackGain(int baseValue, DamageType damageType) => 0;
}
