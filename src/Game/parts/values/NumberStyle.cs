/// <summary>How the numbers of a value are written.</summary>
/// <param name="write">One number.</param>
/// <param name="writeWithBonus">A total, with the share of it that others gave.</param>
/// <param name="writeBonus">That share alone.</param>
public sealed record NumberStyle(Func<float, string> write, Func<float, float, string> writeWithBonus, Func<float, string> writeBonus)
{
    public static readonly NumberStyle Plain = new(AttributeValueFmt.Float, AttributeValueFmt.Float, AttributeValueFmt.FloatAddOnly);
    public static readonly NumberStyle Percent = new(AttributeValueFmt.Percent, AttributeValueFmt.Percent, AttributeValueFmt.PercentAddOnly);

    /// <summary>Percent that may be a loss.</summary>
    public static readonly NumberStyle Signed =
        new(AttributeValueFmt.PercentWithSign, AttributeValueFmt.PercentWithSign, AttributeValueFmt.PercentAddOnly);

    /// <summary>Grows in fractions, but only whole ones count.</summary>
    public static readonly NumberStyle Whole = new(AttributeValueFmt.Int, AttributeValueFmt.Float_TotalInt, AttributeValueFmt.FloatAddOnly);

    public static readonly NumberStyle Seconds =
        new(v => InSeconds(AttributeValueFmt.Float(v)), (total, bonus) => InSeconds(AttributeValueFmt.Float(total, bonus)), AttributeValueFmt.FloatAddOnly);

    public static string InSeconds(string number) => VaelLocalization.Format(VaelLocalization.Common, "Default", "SecondShort", number);
}
