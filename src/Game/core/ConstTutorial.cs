public static class ConstTutorial
{
    /// <summary>The gun that the first lesson in the yard lets the player fit, unless the lesson names another.</summary>
    public const string tutorial1HeavyWeaponName = "WH_S_MExNR";
}
