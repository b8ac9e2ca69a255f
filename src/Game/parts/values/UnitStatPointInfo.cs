/// <summary>The points of all heroes on a ship, and what they are worth.</summary>
public class UnitStatPointInfo
{
    public const int StatCount = 6;

    public int[] statPoints = new int[StatCount];

    /// <summary>The points again, times the levels of their heroes above the first.</summary>
    public float[] spLevels = new float[StatCount];

    public void Add(int stat, int points, int heroLevel)
    {
        statPoints[stat] += points;
        spLevels[stat] += (heroLevel - 1) * points;
    }

    public float GetGainPercent(StatGainType type)
    {
        GetGainValue(type, out _, out var percent);
        return percent;
    }

    public void GetGainValue(StatGainType type, out float fix, out float percent)
    {
        fix = 0;
        percent = 0;
        for (var i = 0; i < Math.Min(StatCount, InfoStatGain.gainList.Count); i++)
            foreach (var item in InfoStatGain.gainList[i].items)
                if (item.type == type)
                {
                    fix += item.fix * statPoints[i] + item.fixLevelUp * spLevels[i];
                    percent += item.percent * statPoints[i] + item.percentLevelUp * spLevels[i];
                }
    }

    public float GetGainFloat(float baseValue, StatGainType type)
    {
        GetGainValue(type, out var fix, out var percent);
        return AttributeValueFmt.F(fix + percent * baseValue * 0.01f);
    }

    /// <summary>Whole numbers gain a fixed amount only together with a percentage.</summary>
    public int GetGainInt(float baseValue, StatGainType type)
    {
        GetGainValue(type, out var fix, out var percent);
        return percent > 0 ? (int)(fix + percent * baseValue * 0.01f) : 0;
    }

    public int GetAttackGain(int baseValue, DamageType damageType) =>
        (int)(Math.Max(0, GetGainPercent(damageType.HasFlag(DamageType.Mine) ? StatGainType.AttackMine : StatGainType.Attack)) * baseValue * 0.01f);

    public static string GetGainTextPerPoint(int stat) => GetGainText(stat, 1, 0);

    public string GetGainTextTotal(int stat) => GetGainText(stat, statPoints[stat], spLevels[stat]);

    /// <summary>What so many points do, a line for each value: "Hull +12%".</summary>
    /// <param name="levels">See <see cref="spLevels"/>.</param>
    public static string GetGainText(int stat, int points, float levels) => string.Join('\n',
        (stat < InfoStatGain.gainList.Count ? InfoStatGain.gainList[stat].items : []).Select(item =>
        {
            var (percent, fix) = (item.percent * points + item.percentLevelUp * levels, item.fix * points + item.fixLevelUp * levels);
            return VaelLocalization.GetCore("StatGain", $"{item.type}")
                + (percent > 0 ? $" +{AttributeValueFmt.Percent(percent)}" : "")
                + (fix > 0 ? $" +{AttributeValueFmt.Float(fix)}" : "");
        }));
}
