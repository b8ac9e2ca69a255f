using System.Xml.Serialization;

public interface IVaelXmlProb
{
    /// <summary>Percent; what lies outside of 0 to 100 marks the entry that takes the rest.</summary>
    float prob { get; }
}

public interface IVaelXmlProb<T> : IVaelXmlProb
{
    T probType { get; }
}

/// <summary>One percentage of a definition table: <c>&lt;Quality type="2" prob="30" /&gt;</c>.</summary>
public class VaelXmlProb<T> : IVaelXmlProb<T>
{
    private const float Least = 0.000001f;

    [XmlAttribute] public T type = default!;
    [XmlAttribute] public virtual float prob { get; set; }

    public T probType => type;

    public static VaelWeightEvent<T> CreateWeightEvent(VaelXmlProb<T>[] probs) => CreateWeightEvent((IVaelXmlProb<T>[])probs);
    public static VaelWeightEvent<T> CreateWeightEvent(IVaelXmlProb<T>[] probs) => Create(probs, p => p.probType);
    public static VaelWeightEvent<IVaelXmlProb> CreateWeightEvent(IVaelXmlProb[] probs) => Create(probs, p => p);

    private static VaelWeightEvent<I> Create<P, I>(P[] probs, Func<P, I> idOf) where P : IVaelXmlProb
    {
        var table = new VaelWeightEvent<I>();
        var rest = 100f;
        foreach (var entry in probs)
            if (!IsRemainder(entry) && entry.prob > Least)
            {
                table.AddEvent(idOf(entry), entry.prob);
                rest -= entry.prob;
            }

        // Where the others exceed 100 the rest is negative, and this entry becomes the default.
        if (Array.FindLast(probs, IsRemainder) is { } remainder)
            table.AddEvent(idOf(remainder), rest);
        return table;
    }

    private static bool IsRemainder<P>(P entry) where P : IVaelXmlProb => entry.prob is < 0 or > 100;
}

/// <summary>Percentages in two levels: a category, and items inside it.</summary>
public class VaelXmlProb2L<T, C> where T : IVaelXmlProb<T>
{
    [XmlAttribute] public C catagory = default!;
    [XmlAttribute] public float prob;
    [XmlElement("Item")] public T[] items = [];

    public static VaelWeightEvent2L<T, C> CreateWeightEvent2L(VaelXmlProb2L<T, C>[] probs)
    {
        var table = new VaelWeightEvent2L<T, C>();
        foreach (var entry in probs)
        {
            var category = table.AddCatagory(entry.catagory, entry.prob);
            foreach (var item in entry.items)
                category.AddEvent(item.probType, item.prob);
        }

        return table;
    }
}
