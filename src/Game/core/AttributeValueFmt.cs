/// <summary>
/// How numbers are rounded and written wherever a part, a skill or a unit shows its values. Two numbers are a total and
/// the share of it that came from bonuses, which is highlighted: 7.5 (+2.5).
/// </summary>
public static class AttributeValueFmt
{
    /// <summary>
    /// Math.Round takes halves to the even digit, so 0.25 becomes 0.2 and 0.75 becomes 0.8.
    /// </summary>
    public static float F(float v) => (float)Math.Round((double)v, 1);
    public static float F2(float v) => (float)Math.Round((double)v, 2);
    public static float F3(float v) => (float)Math.Round((double)v, 3);
    /// <summary>
    /// Cuts toward zero instead of rounding: 7.9 gives 7 and -7.9 gives -7.
    /// </summary>
    public static int I(float v) => (int)v;

    public static string Int(int v) => $"{v:N0}";
    public static string Int(float v) => Int(I(v));
    public static string Float(float v) => $"{F(v)}";
    public static string Float2(float v) => $"{F2(v)}";
    public static string Float3(float v) => $"{F3(v)}";
    public static string Percent(float v) => $"{F(v)}%";
    /// <summary>
    /// A negative number brings its own minus; 0 counts as positive and reads +0.
    /// </summary>
    public static string IntWithSign(int v) => v >= 0 ? $"+{Int(v)}" : Int(v);
    public static string FloatWithSign(float v) => v >= 0 ? $"+{F(v)}" : Float(v);
    public static string PercentWithSign(float v) => v >= 0 ? $"+{F(v)}%" : Percent(v);

    // The share alone; nothing for 0.
    public static string IntAddOnly(int add) => Share(add, Int(Math.Abs(add)));
    public static string FloatAddOnly(float add) => Share(add, Float(Math.Abs(add)));
    public static string Float2AddOnly(float add) => Share(add, Float2(Math.Abs(add)));
    public static string Float3AddOnly(float add) => Share(add, Float3(Math.Abs(add)));
    public static string PercentAddOnly(float add) => Share(add, Percent(Math.Abs(add)));

    public static string Float(float total, float add) => IsAll(total, add) ? All(total, Float(add)) : With(Float(total), FloatAddOnly(add));
    public static string Float2(float total, float add) => IsAll(total, add) ? All(total, Float2(add)) : With(Float2(total), Float2AddOnly(add));
    public static string Float3(float total, float add) => IsAll(total, add) ? All(total, Float3(add)) : With(Float3(total), Float3AddOnly(add));
    /// <summary>
    /// The total is cut to a whole number but the share keeps a decimal: 7.5 with 2.5 reads 7
    /// (+2.5). If all of it is bonus the decimal stays, and 2.5 with 2.5 reads 2.5, highlighted.
    /// </summary>
    public static string Float_TotalInt(float total, float add) => IsAll(total, add) ? All(total, Float(add)) : With(Int(total), FloatAddOnly(add));
    public static string Percent(float total, float add) => IsAll(total, add) ? All(total, Percent(add), "0%") : With(Percent(total), PercentAddOnly(add));

    /// <summary>
    /// 10 with 5 reads +10% (+5%). A total of 0 with a bonus of 0 reads 0%, without a sign.
    /// </summary>
    public static string PercentWithSign(float total, float add) =>
        IsAll(total, add) ? All(total, PercentWithSign(add), "0%") : With(PercentWithSign(total), PercentAddOnly(add));

    public static string Int(int total, int add) => total == add ? All(total, Int(total)) : With(Int(total), IntAddOnly(add));

    /// <summary>A bonus below 1 is not shown, a loss always.</summary>
    public static string Int(float total, float add) =>
        IsAll(total, add) ? All(total, Int(add)) : With(Int(total), add is > 0 and < 1 ? "" : Share(add, Int(Math.Abs(add))));

    /// <param name="subject">Another bonus, shown apart in a colour of its own.</param>
    public static string Int(int total, int subject, int add)
    {
        if (subject == 0 || total == add)
            return Int(total, add);
        // Nothing but the subject: 20, 20, 0 reads 20 in the second colour.
        if (total == subject)
            return Highlight2(Int(subject));
        // Subject and bonus make up the whole, so no base is left: 30, 20, 10 reads 30 in the
        // second colour, then (+10).
        if (total == subject + add)
            return With(Highlight2(Int(total)), IntAddOnly(add));
        // The format gives add its own sign, so the two need no separator: 100, 20, 5 reads 100
        // (+20+5), and with -5 it reads 100 (+20-5).
        return With(Int(total), add == 0 ? "" : Highlight($"({Highlight2($"+{Int(subject)}")}{add:+#,0;-#,0})"));
    }

    // Bonuses that make a value smaller.
    public static string FloatSub(float total, float add) => With(Float(total), add > 0 ? FloatAddOnly(-add) : "");
    /// <summary>
    /// A positive add is the amount taken off, negated so that Share writes a minus: 8 with 2 reads
    /// 8 (-2). At 0 or below, the total stands alone.
    /// </summary>
    public static string IntSub(int total, int add) => With(Int(total), add > 0 ? IntAddOnly(-add) : "");

    public static string Highlight(string text) => TextUtils.Highlight(text);
    public static string Highlight2(string text) => TextUtils.Highlight2(text);
    public static string Highlight3(string text) => TextUtils.Highlight3(text);

    /// <summary>
    /// Sums of floats seldom meet exactly, hence the margin. Above 16, neighbouring floats lie
    /// further apart than that, so there only equal values pass.
    /// </summary>
    private static bool IsAll(float total, float add) => Math.Abs(total - add) < 1e-6f;

    private static string All(float total, string text, string zero = "0") => Math.Abs(total) < 1e-6f ? zero : Highlight(text);

    private static string With(string total, string share) => share == "" ? total : $"{total} {share}";
    private static string Share(float add, string text) => add == 0 ? "" : Highlight($"({(add > 0 ? '+' : '-')}{text})");
}
