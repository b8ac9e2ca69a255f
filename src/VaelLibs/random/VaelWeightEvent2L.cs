/// <summary>Draws first a category by weight, then an entry inside it.</summary>
public class VaelWeightEvent2L<T, C>
{
    public readonly VaelWeightEvent<VaelWeightEventCataInfo> weCatagory = new();

    public class VaelWeightEventCataInfo(C catagory)
    {
        public readonly C catagory = catagory;
        public readonly VaelWeightEvent<T> events = new();

        public VaelWeightEventCataInfo AddEvent(T eventId, float weight)
        {
            events.AddEvent(eventId, weight);
            return this;
        }
    }

    public static VaelWeightEvent2L<T, C> New() => new();

    public VaelWeightEventCataInfo AddCatagory(C catagory, float catagoryWeight)
    {
        var info = new VaelWeightEventCataInfo(catagory);
        // Each call adds an info of its own, even for an equal category. A negative weight makes
        // it the default; if a default with a smaller or equal weight is there already, the new
        // info is returned but stays out of the table.
        weCatagory.AddEvent(info, catagoryWeight);
        return info;
    }

    public VaelWeightEventCataInfo? GetCataInfo() => weCatagory.Get();

    public C? GetCatagory() => GetCataInfo() is { } info ? info.catagory : default;

    /// <summary>
    /// Takes the first match in the table's order and draws inside it; an unknown category gives
    /// the default value.
    /// </summary>
    public T? GetInCatagory(C catagory) =>
        weCatagory.Find_(info => EqualityComparer<C>.Default.Equals(info.catagory, catagory)) is { } found ? found.events.Get() : default;

    public void Clear() => weCatagory.Clear();
}
