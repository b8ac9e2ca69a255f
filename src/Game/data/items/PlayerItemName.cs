/// <summary>Items that the game itself gives and takes.</summary>
public static class PlayerItemName
{
    public const string FuelBox = "FuelBox";
    public const string MoneyToken = "MoneyToken";
    public const string PartChest = "PartChest";
    public const string P5v5WinPoint = "P5v5WinPoint";
    public const string MaterialMetal = "MaterialMetal";
}
