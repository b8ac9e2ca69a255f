/// <summary>One of the player's units as the lobby shows it, built or not.</summary>
public class ZT2GenericSource
{
    public GenericType type;
    public string name = "";

    /// <summary>The kind of unit: that of a simple unit, or the hull of one that is built of parts.</summary>
    public string genericName => name;
}
