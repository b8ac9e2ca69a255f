using System.Globalization;
using System.Xml.Serialization;

/// <summary>One value of a configuration, in an element of its own: <c>&lt;Speed value="3" /&gt;</c>.</summary>
public class VaelXmlField<T>
{
    [XmlAttribute] public T value;

    public VaelXmlField() => value = default!;
    public VaelXmlField(T value) => this.value = value;

    public static implicit operator T(VaelXmlField<T> field) => field.value;

    public override string ToString() => $"{value}";
}

public class VaelXmlFieldInt : VaelXmlField<int>;
public class VaelXmlFieldFloat : VaelXmlField<float>;
public class VaelXmlFieldString : VaelXmlField<string>;

/// <summary>One value as text, read in the form that its user needs. A text that does not fit gives 0 or the unset date.</summary>
public class VaelXmlField
{
    [XmlAttribute] public string? value;

    [XmlIgnore]
    public DateTime dateTime
    {
        get => VaelDateTime.StringToDateTime(value);
        set => this.value = VaelDateTime.DateTimeToString(value);
    }

    [XmlIgnore]
    public int integer
    {
        get => int.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : 0;
        set => this.value = value.ToString(CultureInfo.InvariantCulture);
    }

    [XmlIgnore]
    public float number
    {
        get => TextValue.TryFloat(value, out var number) ? number : 0;
        set => this.value = value.ToString(CultureInfo.InvariantCulture);
    }
}
