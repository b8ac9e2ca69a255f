/// <summary>Orders from an AI to the controllers of a unit. The first vector is a way or a place, the second a place.</summary>
public static class UnitCtrlCmd
{
    public const int Stop = 0;
    public const int Move = 1;
    public const int MoveTo = 2;
    public const int FaceTo = 3;
    public const int Carrier_MoveTo_Straigt = 101;
    public const int Carrier_MoveTo_Around = 102;
    public const int Carrier_MoveTo_Return = 103;
    public const int Carrier_MoveTo_Circle = 104;

    // The place's z is no height: it says from how far away the ship begins to turn in.
    public const int Large_Forward = 1001;
    public const int Large_Backward = 1002;
    public const int Large_Hover = 1003;
    public const int Large_ForwardForceSlow = 1004;
    public const int Middle_Idle = 2001;
}

/// <summary>
/// For <see cref="UnitCtrlCmd.Move"/>: what to look at meanwhile.
/// Whoever commands keeps one and fills it anew; scripts may send a plain vector.
/// </summary>
public sealed class FacePoint
{
    public Vector3 position;
}
