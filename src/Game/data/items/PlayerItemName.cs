/// <summary>Items that the game itself asks for by name.</summary>
public static class PlayerItemName
{
    public const string FuelBox = "FuelBox";
    public const string MoneyToken = "MoneyToken";
    public const string HeroChest = "HeroChest";
    public const string PartChest = "PartChest";
    public const string CruiseWinPoint = "CruiseWinPoint";
    public const string EndlessWinPoint = "EndlessWinPoint";
    public const string P5v5WinPoint = "P5v5WinPoint";
    public const string GuildShopToken = "GuildShopToken";
    public const string HeroGoldenChest = "HeroGoldenChest";
    public const string PartGoldenChest = "PartGoldenChest";
    public const string STSFleetSupply = "STSFleetSupply";
    public const string MaterialMetal = "MaterialMetal";
    public const string MaterialGlass = "MaterialGlass";
    public const string MaterialBattery = "MaterialBattery";
    public const string ChatWorldHorn = "ChatWorldHorn";
}
