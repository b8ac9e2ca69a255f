/// <summary>How a value grows with a level and a grade.</summary>
public enum GrowthFormula
{
    Normal = 0,
    LevelUp = 1,
    LevelUpQuality = 2,
    ExpRequire = 3,
    Accumulation1 = 4,
    Accumulation2 = 5,
}

/// <summary>The growth formulas, for whole numbers and for fractions. Levels count from 1, so that most formulas use the level below.</summary>
public static class VaelGrowthFormulaCalc
{
    public static int Calc(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int align = 0) => formula switch
    {
        GrowthFormula.Normal => basic + addition * x + addition2 * y,
        GrowthFormula.LevelUp => basic + addition * (x - 1) + addition2 * y,
        GrowthFormula.LevelUpQuality => basic + addition * addition2 * (x - 1) * (y + 1),
        GrowthFormula.ExpRequire => (int)((basic + addition * (x - 1)) * MathF.Pow(addition2, x - 1)),
        GrowthFormula.Accumulation1 => basic + addition * (x * (x + 1) / 2),
        GrowthFormula.Accumulation2 => basic + addition2 * x + addition * (x * (x - 1) / 2),
        _ => 0,
    };

    // Not the same as above: quality adds to the growth here, and multiplies it there.
    public static float Calc(GrowthFormula formula, float basic, float addition, float addition2, float x, float y, float align = 0) => formula switch
    {
        GrowthFormula.Normal => basic + addition * x + addition2 * y,
        GrowthFormula.LevelUp => basic + addition * (x - 1) + addition2 * y,
        GrowthFormula.LevelUpQuality => basic + (x - 1) * (addition + addition2 * y),
        GrowthFormula.ExpRequire => (basic + addition * (x - 1)) * MathF.Pow(addition2, x - 1),
        GrowthFormula.Accumulation1 => basic + addition * x * (x + 1) * 0.5f,
        GrowthFormula.Accumulation2 => basic + addition2 * x + addition * x * (x - 1) * 0.5f,
        _ => 0,
    };

    public static int CalcAlign(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int align = 0) =>
        Align(Calc(formula, basic, addition, addition2, x, y), align);

    public static float CalcAlign(GrowthFormula formula, float basic, float addition, float addition2, float x, float y, float align = 0) =>
        Align(Calc(formula, basic, addition, addition2, x, y), align);

    /// <summary>Cuts a value down to a multiple of a step, towards zero.</summary>
    public static int Align(int v, int a) => a < 1 ? v : v / a * a;
    public static float Align(float v, float a) => a > 0 ? (int)(v / a) * a : v;
}
