/// <summary>How a place in a fleet is filled.</summary>
public enum GenericType
{
    SimpleUnit,
    CustomUnit,
    PrefabUnit,
    _Erorr,
}
