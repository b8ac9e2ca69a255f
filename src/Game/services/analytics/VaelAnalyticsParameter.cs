/*
 * Carries a name and one value, which is a text, a whole number or a fraction. The constructor
 * chosen by the argument's type fills the matching field and records it in type, which the two
 * text methods then go by.
 */
using System.Globalization;

/// <summary>One value of an analytics event.</summary>
public class VaelAnalyticsParameter
{
    public string name;
    public string valueString = "";
    public double valueDouble;
    public long valueLong;
    /// <summary>
    /// Tells which value field counts; the other two keep "" or 0.
    /// </summary>
    public ValueType type;

    public VaelAnalyticsParameter(string parameterName, string parameterValue) => (name, valueString, type) = (parameterName, parameterValue, ValueType.String);
    /// <summary>
    /// An int argument ends up here too, as C# prefers long to double for it; a float goes to
    /// double.
    /// </summary>
    public VaelAnalyticsParameter(string parameterName, long parameterValue) => (name, valueLong, type) = (parameterName, parameterValue, ValueType.Long);
    public VaelAnalyticsParameter(string parameterName, double parameterValue) => (name, valueDouble, type) = (parameterName, parameterValue, ValueType.Double);

    public enum ValueType { String = 0, Long = 1, Double = 2 }

    /// <summary>
    /// Doubles are written in full here, while ToValueString rounds them to two places: 2.34567
    /// against "2.35".
    /// </summary>
    public override string ToString() =>
        $"{name}({type})={(type == ValueType.Double ? valueDouble.ToString(CultureInfo.InvariantCulture) : ToValueString())}";

    /// <summary>For services that take texts only.</summary>
    public string ToValueString() => type switch
    {
        ValueType.Long => valueLong.ToString(CultureInfo.InvariantCulture),
        ValueType.Double => valueDouble.ToString("F2", CultureInfo.InvariantCulture),
        _ => valueString,
    };
}
