public static class UnitAICmdType
{
    public const int Invalid = 0;
    public const int Stop = 1;
    public const int Idle = 2;
    public const int Leave = 3;
    public const int FreeAttack = 4;
    public const int MoveUp = 5;
    public const int Mine = 6;
    public const int CarrierBack = 101;
    public const int CarrierFree = 102;
    public const int CarrierAttack = 103;

    public static string GetCmdTypeName(int cmdType) => cmdType switch
    {
        Stop => nameof(Stop),
        Idle => nameof(Idle),
        Leave => nameof(Leave),
        FreeAttack => nameof(FreeAttack),
        MoveUp => nameof(MoveUp),
        Mine => nameof(Mine),
        CarrierBack => nameof(CarrierBack),
        CarrierFree => nameof(CarrierFree),
        CarrierAttack => nameof(CarrierAttack),
        _ => "Unknown",
    };
}
