/// <summary>How numbers are rounded and written wherever a part, a skill or a unit shows its values.</summary>
public static class AttributeValueFmt
{
    public static float F(float v) => Round(v, 1);
    public static float F2(float v) => Round(v, 2);
    public static float F3(float v) => Round(v, 3);
    public static int I(float v) => (int)v;

    private static float Round(float v, int digits) => (float)Math.Round((double)v, digits);
}
