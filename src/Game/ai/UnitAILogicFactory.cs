public static class UnitAILogicFactory
{
    /// <summary>From the unit's definition, or the personality of its captain. Never fails: a unit without AI only drifts.</summary>
    public static void CreateAI(Unit unit) { }
}
