/// <summary>The ship whose cards lie before the player and which the camera follows.</summary>
public static class BattleHumanMainUnitSelect
{
    public static Unit? mainUnit;

    public static void Init() { }
    public static void AutoSelectMainUnit() { }
    public static void OnUnitLeave(Unit unit) { }
    public static void ChangeMainUnit(Unit unit) { }
    public static void MainUnitChangeAutoControl(bool autoBattle) { }
    public static bool MainUnitAIIsInAutoControl() => false;
}
