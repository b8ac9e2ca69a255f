/// <summary>Takes the colour of the ship or effect that it is part of.</summary>
public interface ISetColor
{
    void SetColor(Color color);
}

/// <summary>Colours of sides on particles, lines and lamps.</summary>
internal static class FactionTint
{
    /// <summary>The colour, this far on its way to white, as see-through as the old one.</summary>
    public static Color Over(this Color color, Color old, float whiteLerp) => Color.Lerp(color, Color.white, whiteLerp) with { a = old.a };
}
