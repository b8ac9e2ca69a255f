/// <summary>Which parts a characteristic reaches.</summary>
public enum CharScope
{
    /// <summary>Only the part that has it.</summary>
    Self,

    /// <summary>Every part of the unit that takes this type.</summary>
    Global,

    DirectedChild,
    _SimpleUnit_Light,
    _SimpleUnit_Heavy,
}
