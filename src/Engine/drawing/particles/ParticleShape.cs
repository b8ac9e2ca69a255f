/// <summary>Where particles begin, and in which direction they fly.</summary>
public enum ParticleShape
{
    /// <summary>From the object, in all directions within the spread around its up direction.</summary>
    Point,
    /// <summary>From anywhere in a disc, outwards.</summary>
    Disc,
    /// <summary>From the rim of a circle, outwards.</summary>
    Circle,
    /// <summary>From anywhere in a box, upwards within the spread.</summary>
    Box,
    /// <summary>From a line across the object, upwards within the spread.</summary>
    Line,
}
