/// <summary>What players do by playing, as errands and tasks ask for it.</summary>
public static class Deed
{
    public const string Errand = "Errand", Win = "Win", Level = "Level", Chest = "Chest", Call = "Call",
        Harbour = "Harbour", Scrap = "Scrap", Star = "Star", Income = "Income";

    // These only the game sees, in its battles.
    public const string Whole = "Whole", Card = "Card", Ship = "Ship", Craft = "Craft", Tower = "Tower", Ore = "Ore";

    public static readonly string[] seenInBattle = [Whole, Card, Ship, Craft, Tower, Ore];
}
